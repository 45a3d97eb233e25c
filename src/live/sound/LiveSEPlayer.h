#pragma once

#include "engine/audio/AudioPlayer.h"
#include "live/sound/LiveAcbContainer.h"
#include "shared/logic/LiveTypes.h"

// The hit sounds: each comes from the side of its lane. One loop sounds for all holds together.
class LiveSEPlayer {
public:
    LiveSEPlayer();

    // A sheet has a cue for each grade from the best to Bad.
    void Play(int position, LiveSECategory category, Shared::Logic::Evaluation evaluation);

    void PlayLoop();
    void StopLoop();
    void PauseLoop(bool isPaused) { _loopSePlayer.Pause(isPaused); }
    // No hold is left.
    void Reset();

private:
    LiveAcbContainer _seAcb;
    std::array<AudioPlayer, 7> _sePlayers;
    AudioPlayer _loopSePlayer;
    int _loopSeCount = 0;
};
