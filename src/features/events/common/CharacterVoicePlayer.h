#pragma once

#include "engine/audio/AudioPlayer.h"
#include "engine/tasks/Task.h"

// Each has ten cues, counted from 0.
enum class CharacterVoiceType { Bingo, Reach, NoReach, SlotResult };

// What one character says about the player's luck in an event. Without the download it is silent. It ends with its last
// holder.
class CharacterVoicePlayer {
public:
    static Task<std::shared_ptr<CharacterVoicePlayer>> CreateAsync(int characterId);

    Playback Play(CharacterVoiceType type, int id);

private:
    AudioPlayer _player;
    std::shared_ptr<const CueSheet> _acb;
};
