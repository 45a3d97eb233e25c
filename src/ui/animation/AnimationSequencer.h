#pragma once

#include "engine/motion/ClipPlayer.h"

// Plays the clips of the ClipPlayer on its node, one with each call of Play(). The order is the order in which the
// ClipPlayer lists them.
class AnimationSequencer : public Component {
public:
    // Plays the next clip, or the one at `index`. Returns false when there is no such clip.
    bool Play(std::optional<int> index = {});

    // Like Play(). The task ends when the clip has ended, or at once when there is no such clip.
    Task<> PlayAsync(std::optional<int> index = {});

private:
    void OnWake() override { Animation()->SetAutoPlay(false); }
    Ref<ClipPlayer> Animation() const;

    int _currentStateIndex = 0;
};
