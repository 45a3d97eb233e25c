#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/Task.h"

// What a voice line is about. Each type can have ten lines, with the ids 0 to 9.
enum class CharacterVoiceType { Bingo, Reach, NoReach, SlotResult };

// Plays what a character says about the player's luck in an event. If the voice could not be downloaded, nothing is
// heard. The voice stops when the last reference to this object is gone.
class CharacterVoicePlayer {
public:
    static Task<std::shared_ptr<CharacterVoicePlayer>> CreateAsync(int characterId);

    Playback Play(CharacterVoiceType type, int id);

private:
    AudioPlayer _player;
    std::shared_ptr<const CueSheet> _acb;
};
