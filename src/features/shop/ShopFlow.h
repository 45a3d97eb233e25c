#pragma once

#include "engine/tasks/Task.h"

// Runs a flow of the diamond shop, such as a purchase. If it fails, the player is told why. Only errors that come
// neither from the store nor from the server are thrown.
Task<> RunShopFlowAsync(Task<> flow);

// Waits for the purchase, and shows the player what it has brought. If the purchase fails halfway, this still shows
// what has arrived, and then throws the error.
Task<> ShowBoughtPopupAsync(Task<> purchase);
