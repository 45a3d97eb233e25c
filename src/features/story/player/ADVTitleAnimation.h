#pragma once

#include "engine/scene/Operation.h"
#include "engine/widgets/Button.h"

// Lets a title card hold where its clip says so, until the player taps.
class ADVTitleAnimation : public Component {
public:
    bool IsBeingPaused() const { return _isBeingPaused; }
    void Unpause();

    // Off in auto mode.
    bool AllowPause = true;

protected:
    void OnStart() override;
    void OnActive() override { _isTapped = false; }
    // The clip does not start with the pose in which the last one was held.
    void OnInactive() override { Unpause(); }

private:
    void Pause();
    void SetSpeed(float speed);
    void ShowPaused(bool isPaused);

    Wired<Button> _unpauseButton{this, "_unpauseButton", Optional};
    Wired<Node> _pauseIcon{this, "_pauseIcon", Optional};
    Operation _pause{this, "Pause", [this] { Pause(); }};
    bool _isBeingPaused = false;
    bool _isTapped = false; // before it came to hold
};
