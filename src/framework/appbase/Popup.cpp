#include "framework/appbase/Popup.h"

#include "assets/sound/SoundExtensions.h"
#include "framework/appbase/ConfirmLoss.h"
#include "framework/appbase/SimplePopup.h"
#include "net/StatusCodeMessageHelper.h"

#include <stdexcept>

namespace {

enum class LastButton { Main, Danger };

Task<int> AskAsync(std::string title, PopupText message, std::vector<PopupText> buttonTexts,
                   LastButton lastButton = LastButton::Main)
{
    const Ref<SimplePopup> popup = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    if (!popup)
        throw std::runtime_error("The layout Popup/Content/SimplePopup is missing");
    popup->SetTitle(std::move(title));
    co_await popup->AddTextAsync(std::move(message));

    // Waits for each button before it adds the next one. Otherwise the buttons could end up in the wrong order, because
    // a normal button and a danger button may not load equally fast.
    std::vector<Task<>> clicks;
    for (const PopupText& text : buttonTexts) {
        const bool isFirst = clicks.empty();
        const bool isDanger = lastButton == LastButton::Danger && &text == &buttonTexts.back();
        const auto element =
            co_await (isDanger ? popup->AddDangerButtonAsync() : popup->AddBottomButtonAsync(/*isPrimary*/ !isFirst));
        element->SetText(text.text);
        SoundExtensions::AddSE(element->GetButton()->OnClick, isFirst ? OutgameSE::Cancel : OutgameSE::OK);
        clicks.push_back(element->GetButton()->NextClick());
    }

    co_await popup->ShowAsync();
    const int answer = co_await WhenAny(std::move(clicks));
    co_await popup->HideAsync();
    co_return answer;
}

Task<> IgnoreAnswerAsync(Task<int> box)
{
    co_await box;
}

Task<bool> IsSecondButtonAsync(Task<int> box)
{
    co_return co_await box == 1;
}

} // namespace

Task<bool> ConfirmLossAsync(PopupText title, PopupText message, PopupText cancelButtonText, PopupText okButtonText)
{
    return IsSecondButtonAsync(
        AskAsync(title.text, std::move(message), {cancelButtonText, okButtonText}, LastButton::Danger));
}

Task<int> Popup::ShowPopupAsync(PopupText message, std::vector<PopupText> buttonTexts) const
{
    return AskAsync(_title, std::move(message), std::move(buttonTexts));
}

Task<> Popup::ShowOkPopupAsync(PopupText message, PopupText buttonText) const
{
    return IgnoreAnswerAsync(ShowPopupAsync(std::move(message), {buttonText}));
}

Task<bool> Popup::ShowOkCancelPopupAsync(PopupText message, PopupText cancelButtonText, PopupText okButtonText) const
{
    return IsSecondButtonAsync(ShowPopupAsync(std::move(message), {cancelButtonText, okButtonText}));
}

Task<> Popup::ShowApiErrorPopupAsync(RpcStatus status, PopupText buttonText) const
{
    return ShowOkPopupAsync(StatusCodeMessageHelper::GetMessage(status), std::move(buttonText));
}

Task<> Popup::ShowApiErrorPopupAsync(Shared::Services::ApiStatusCode code, PopupText buttonText) const
{
    return ShowOkPopupAsync(StatusCodeMessageHelper::GetMessage(code), std::move(buttonText));
}

Task<bool> Popup::ConfirmLiveRetireAsync()
{
    return ConfirmLossAsync("確認", CommonTextType::LiveRetireConfirm);
}

Task<bool> Popup::ConfirmRehearsalAsync()
{
    return Popup(CommonTextType::Rehearsal)
        .ShowOkCancelPopupAsync(CommonTextType::RehearsalConfirm, "取消", CommonTextType::Start);
}
