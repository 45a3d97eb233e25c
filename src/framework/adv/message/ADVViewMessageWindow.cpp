#include "framework/adv/message/ADVViewMessageWindow.h"

#include "core/Utf8.h"
#include "framework/adv/ADVDebugLog.h"
#include "shared/helpers/StringExtensions.h"

namespace Orvel::ADV {

REGISTER_COMPONENT(ADVViewSpeakerWindow);
REGISTER_COMPONENT(ADVViewMessageWindow, ADVViewObjectBase);

void ADVViewMessageWindow::Show(const std::string& text, float duration, std::function<void()> onComplete)
{
    if (IsRunningMessage()) {
        ADVDebugLog::LogError("_messageTween is not null");
        _messageTween.Stop();
    }
    Show();
    _messageLength = static_cast<int>(Utf8::Length(Extensions::RemoveRichTextTag(text)));
    _messageText->SetText(text);
    _messageText->SetVisibleCharacters(0);
    _finishIcon->SetActive(false);
    _onMessageShowingCompleted = std::move(onComplete);
    _messageTween = Animate(this, Animated::VisibleCharacters(_messageText), _messageLength, _messageLength * duration,
                            {.ease = Ease::Linear, .onDone = [this] { ShowAll(); }});
}

void ADVViewMessageWindow::ShowAll()
{
    std::exchange(_messageTween, {}).Stop();
    _messageText->SetVisibleCharacters(_messageLength);
    if (_finishedIconEnabled)
        _finishIcon->SetActive(true);
    if (const auto onComplete = std::exchange(_onMessageShowingCompleted, nullptr))
        onComplete();
}

void ADVViewMessageWindow::SetFinishIconEnabled(bool isEnabled)
{
    _finishedIconEnabled = isEnabled;
    if (isEnabled && !IsRunningMessage())
        _finishIcon->SetActive(true);
}

} // namespace Orvel::ADV
