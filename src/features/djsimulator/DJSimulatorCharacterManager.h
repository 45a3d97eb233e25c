#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Field.h"

#include <deque>

class ClubCharacter;
class DJSimulatorSoundManager;

// Makes the dancers react. They take turns in answering what the player does, and all of them bounce to the beat of the
// song.
class DJSimulatorCharacterManager : public Component {
public:
    // How many seconds before the beat a bounce begins, so that the dancers land on the beat.
    static constexpr float RhythmDelaySeconds = 1.0f / 12;

    void SetCharacters(std::vector<Ref<ClubCharacter>> characters);
    // The beats to which the dancers bounce, as times in the current song.
    void SetRhythmTimes(const std::vector<float>& times) { _rhythmTimes.assign(times.begin(), times.end()); }

    void PlayTap();
    // Lets one dancer dance until StopLong(). If another dancer has not stopped yet, that dancer stops now.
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
