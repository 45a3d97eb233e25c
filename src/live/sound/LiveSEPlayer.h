#pragma once

#include "engine/audio/AudioPlayer.h"
#include "live/sound/LiveAcbContainer.h"
#include "shared/logic/LiveTypes.h"

// Plays the hit sounds. In stereo, each sound comes from the direction of its lane. All notes that are held on the keys
// at the same time share one looping sound.
class LiveSEPlayer {
public:
    LiveSEPlayer();

    // Plays the sound of a hit, or of a touch that has hit no note. `position` is the index of the lane, from the left.
    // The categories for hits have one sound for each judgement from the best to Bad, but none for a Miss.
    void Play(int position, LiveSECategory category, Shared::Logic::Evaluation evaluation);

    void PlayLoop();
    void StopLoop();
    void PauseLoop(bool isPaused) { _loopSePlayer.Pause(isPaused); }
    // Stops the loop, no matter how many notes are held.
    void Reset();

private:
    LiveAcbContainer _seAcb;
    std::array<AudioPlayer, 7> _sePlayers;
    AudioPlayer _loopSePlayer;
    int _loopSeCount = 0;
};
