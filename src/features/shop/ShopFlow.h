#pragma once

#include "engine/tasks/Task.h"

// Lets a flow of the diamond shop run to its end. What the player has read about its failure is no fault of ours, and
// goes no further; that the store is out of reach is told here.
Task<> RunShopFlowAsync(Task<> flow);

// Shows what a purchase has brought, also when it ends with an error, which is then thrown.
Task<> ShowBoughtPopupAsync(Task<> purchase);
