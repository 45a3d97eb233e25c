#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Field.h"

#include <deque>

class ClubCharacter;
class DJSimulatorSoundManager;

// Lets the dancers answer what the player does, in turn, and bounce to the song's beat together.
class DJSimulatorCharacterManager : public Component {
public:
    // A bounce begins so much before its time, to land on it.
    static constexpr float RhythmDelaySeconds = 1.0f / 12;

    void SetCharacters(std::vector<Ref<ClubCharacter>> characters);
    // In the current song's time.
    void SetRhythmTimes(const std::vector<float>& times) { _rhythmTimes.assign(times.begin(), times.end()); }

    void PlayTap();
    // One at a time dances until it is stopped.
    void PlayLong();
    void StopLong();

protected:
    void Update() override;

private:
    Wired<DJSimulatorSoundManager> _soundManager{this, "_soundManager"};
    std::deque<float> _rhythmTimes;
    std::vector<Ref<ClubCharacter>> _characters;
    std::deque<Ref<ClubCharacter>> _freeCharacterQueue;
    Ref<ClubCharacter> _longCharacter;
};
