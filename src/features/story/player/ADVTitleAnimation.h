#pragma once

#include "engine/scene/Operation.h"
#include "engine/widgets/Button.h"

// Pauses the clip of a title card where the clip calls "Pause", until the player taps.
class ADVTitleAnimation : public Component {
public:
    bool IsBeingPaused() const { return _isBeingPaused; }
    void Unpause();

    // False in auto mode, in which title cards do not wait for a tap.
    bool AllowPause = true;

protected:
    void OnStart() override;
    void OnActive() override { _isTapped = false; }
    // Ends the pause when the title is hidden. Otherwise the title would still be paused when it is shown again.
    void OnInactive() override { Unpause(); }

private:
    void Pause();
    void SetSpeed(float speed);
    void ShowPaused(bool isPaused);

    Wired<Button> _unpauseButton{this, "_unpauseButton", Optional};
    Wired<Node> _pauseIcon{this, "_pauseIcon", Optional};
    Operation _pause{this, "Pause", [this] { Pause(); }};
    bool _isBeingPaused = false;
    bool _isTapped = false; // the player has tapped before the clip calls "Pause", so it will not pause
};
