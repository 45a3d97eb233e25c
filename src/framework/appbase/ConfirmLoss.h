#pragma once

#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"

// Like Popup::ShowOkCancelPopupAsync(), but for questions where OK quits, gives up or overwrites something. The OK
// button looks like a warning, and Enter does not press it.
Task<bool> ConfirmLossAsync(PopupText title, PopupText message, PopupText cancelButtonText = "取消",
                            PopupText okButtonText = "OK");
