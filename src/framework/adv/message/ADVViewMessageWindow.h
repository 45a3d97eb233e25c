#pragma once

#include "framework/adv/message/ADVViewSpeakerWindow.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// Types a message, character by character.
class ADVViewMessageWindow : public ADVViewObjectBase {
public:
    using ADVViewObjectBase::Show;
    // The duration is that of one character; tags take no time. `onComplete` runs once, when all of it stands.
    void Show(const std::string& text, float duration, std::function<void()> onComplete = {});
    void ShowAll();
    void Clear() { _messageText->SetText(""); }

    bool IsRunningMessage() const { return _messageTween.IsRunning(); }
    int MessageLength() const { return _messageLength; }

    bool FinishIconEnabled() const { return _finishedIconEnabled; }
    // An icon that is shown already stays.
    void SetFinishIconEnabled(bool isEnabled);
    // The page is turned, so it asks for no tap.
    void HideFinishIcon() { _finishIcon->SetActive(false); }
    void SetAutoIndicatorActive(bool active) { _autoIndicator->SetActive(active); }

    void UpdateSpeaker(const std::string& speakerName, int characterId)
    {
        _speaker->UpdateSpeaker(speakerName, characterId);
    }
    void ClearSpeaker() { _speaker->Clear(); }

private:
    Wired<Label> _messageText{this, "_messageText"};
    Wired<Node> _finishIcon{this, "_finishIcon"};
    Wired<Node> _autoIndicator{this, "_autoIndicator"};
    Wired<ADVViewSpeakerWindow> _speaker{this, "_speaker"};
    int _messageLength = 0;
    Tween _messageTween;
    bool _finishedIconEnabled = true;
    std::function<void()> _onMessageShowingCompleted;
};

} // namespace Orvel::ADV
