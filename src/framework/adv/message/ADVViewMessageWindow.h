#pragma once

#include "framework/adv/message/ADVViewSpeakerWindow.h"
#include "framework/adv/view/ADVViewObjectBase.h"

namespace Orvel::ADV {

// A window that types out its message character by character.
class ADVViewMessageWindow : public ADVViewObjectBase {
public:
    using ADVViewObjectBase::Show;
    // `duration` is in seconds per character. Tags in the text take no time. `onComplete` is called once, when the
    // whole text is visible.
    void Show(const std::string& text, float duration, std::function<void()> onComplete = {});
    void ShowAll();
    void Clear() { _messageText->SetText(""); }

    bool IsRunningMessage() const { return _messageTween.IsRunning(); }
    int MessageLength() const { return _messageLength; }

    bool FinishIconEnabled() const { return _finishedIconEnabled; }
    // The finish icon asks the player to tap for the next page. This function sets whether the icon appears once the
    // whole text is visible. An icon that is already shown stays.
    void SetFinishIconEnabled(bool isEnabled);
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
