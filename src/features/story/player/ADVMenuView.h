#pragma once

#include "ui/scrolling/SlidingWindow.h"

// The buttons that slide in over a story.
class ADVMenuView : public SlidingWindow {
public:
    Event<>& OnClickSkipButton() { return _skipButton->OnClick; }
    Event<>& OnClickBacklogButton() { return _backLogButton->OnClick; }
    Event<>& OnClickCloseBacklogButton() { return _closeBacklogButton->OnClick; }
    Event<>& OnClickHideUIButton() { return _hideUIButton->OnClick; }
    Event<>& OnClickShowUIButton() { return _showUIButton->OnClick; }
    // Of both buttons.
    const Stream<>& OnClickAutoButton() const { return _onClickAutoButton; }

    void SetShowUIButtonActive(bool active) { _showUIButton->SetActive(active); }
    bool IsUIHidden() const { return _showUIButton->IsActiveAndEnabled(); }
    void ToggleAutoUI(bool isAutoOn);

protected:
    void OnStart() override;

private:
    Wired<Button> _skipButton{this, "_skipButton"};
    Wired<Button[]> _autoButtons{this, "_autoButtons"}; // the first is shown while auto mode is on
    Wired<Button> _backLogButton{this, "_backLogButton"};
    Wired<Button> _closeBacklogButton{this, "_closeBacklogButton"};
    Wired<Button> _hideUIButton{this, "_hideUIButton"};
    Wired<Button> _showUIButton{this, "_showUIButton"};
    Subject<> _onClickAutoButton;
};
