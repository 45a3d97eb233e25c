#pragma once

#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "framework/popup/PopupText.h"
#include "shared/services/ApiStatusCode.h"

#include <vector>

// Message boxes under one title. Each task ends when its box has been answered and has closed, and as cancelled when
// the box goes before that, as it does with its screen. The object itself may go at once:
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

    // Gives the index of the pressed button. The first has the back key; the others are primary ones.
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
