#pragma once

#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"

// Popup::ShowOkCancelPopupAsync for a yes that quits, gives up or overwrites. Its button warns instead of inviting, and
// Enter does not press it.
Task<bool> ConfirmLossAsync(PopupText title, PopupText message, PopupText cancelButtonText = "取消",
                            PopupText okButtonText = "OK");
