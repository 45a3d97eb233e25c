#pragma once

#include "engine/motion/ClipPlayer.h"

// Plays the clips of its node's player one per call, in the order of their list.
class AnimationSequencer : public Component {
public:
    // The next one, or the one at the index. False when there is none left.
    bool Play(std::optional<int> index = {});

    // The same, and waits until nothing plays.
    Task<> PlayAsync(std::optional<int> index = {});

private:
    void OnWake() override { Animation()->SetAutoPlay(false); }
    Ref<ClipPlayer> Animation() const;

    int _currentStateIndex = 0;
};
