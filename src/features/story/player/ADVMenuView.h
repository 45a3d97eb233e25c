#pragma once

#include "ui/scrolling/SlidingWindow.h"

// The buttons of the menu that slides in over a running story.
class ADVMenuView : public SlidingWindow {
public:
    Event<>& OnClickSkipButton() { return _skipButton->OnClick; }
    Event<>& OnClickBacklogButton() { return _backLogButton->OnClick; }
    Event<>& OnClickCloseBacklogButton() { return _closeBacklogButton->OnClick; }
    Event<>& OnClickHideUIButton() { return _hideUIButton->OnClick; }
    Event<>& OnClickShowUIButton() { return _showUIButton->OnClick; }
    // Emits when either of the two auto mode buttons is pressed.
    const Stream<>& OnClickAutoButton() const { return _onClickAutoButton; }

    void SetShowUIButtonActive(bool active) { _showUIButton->SetActive(active); }
    bool IsUIHidden() const { return _showUIButton->IsActiveAndEnabled(); }
    void ToggleAutoUI(bool isAutoOn);

protected:
    void OnStart() override;

private:
    Wired<Button> _skipButton{this, "_skipButton"};
    // The first is shown while auto mode is on, the second while it is off.
    Wired<Button[]> _autoButtons{this, "_autoButtons"};
    Wired<Button> _backLogButton{this, "_backLogButton"};
    Wired<Button> _closeBacklogButton{this, "_closeBacklogButton"};
    Wired<Button> _hideUIButton{this, "_hideUIButton"};
    Wired<Button> _showUIButton{this, "_showUIButton"};
    Subject<> _onClickAutoButton;
};
