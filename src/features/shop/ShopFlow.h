#pragma once

#include "engine/tasks/Task.h"

// Runs a flow of the diamond shop, such as a purchase. When it fails, makes sure that the player has read why. Only
// errors that are neither the store's nor a refusal of the server are thrown.
Task<> RunShopFlowAsync(Task<> flow);

// Waits for the purchase, and shows the player what it has brought. This includes a purchase that fails halfway: its
// error is thrown afterwards.
Task<> ShowBoughtPopupAsync(Task<> purchase);
