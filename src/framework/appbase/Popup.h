#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"
#include "shared/services/ApiStatusCode.h"

#include <vector>

// Shows message boxes, whose title is given to the constructor. Each task ends when the player has answered and the box
// has closed. When the box is removed before that, for example by a change of screen, the task is cancelled. The Popup
// object need not exist until then, so a temporary one will do:
//
//     if (co_await Popup().ShowOkCancelPopupAsync(CommonTextType::RehearsalConfirm, "取消", "OK")) …
class Popup {
public:
    explicit Popup(PopupText title = "確認") : _title(std::move(title.text)) {}
    template <class... Arguments>
    Popup(CommonTextType type, const FormatArgument& first, const Arguments&... arguments)
        : _title(CommonTextTypeExtensions::Format(type, first, arguments...))
    {
    }

    // Returns the index of the button that was pressed. The first button has a plain style, and the back key presses it
    // too. All other buttons are highlighted.
    Task<int> ShowPopupAsync(PopupText message, std::vector<PopupText> buttonTexts) const;
    Task<> ShowOkPopupAsync(PopupText message, PopupText buttonText = "OK") const;
    Task<bool> ShowOkCancelPopupAsync(PopupText message, PopupText cancelButtonText = "取消",
                                      PopupText okButtonText = "OK") const;
    Task<> ShowApiErrorPopupAsync(RpcStatus status, PopupText buttonText = "OK") const;
    Task<> ShowApiErrorPopupAsync(Shared::Services::ApiStatusCode code, PopupText buttonText = "OK") const;

    static Task<bool> ConfirmLiveRetireAsync();
    static Task<bool> ConfirmRehearsalAsync();

private:
    std::string _title;
};
