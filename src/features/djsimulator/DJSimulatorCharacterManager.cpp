#include "features/djsimulator/DJSimulatorCharacterManager.h"

#include "features/club/stage/ClubCharacter.h"
#include "features/djsimulator/DJSimulatorSoundManager.h"

REGISTER_COMPONENT(DJSimulatorCharacterManager);

void DJSimulatorCharacterManager::SetCharacters(std::vector<Ref<ClubCharacter>> characters)
{
    _characters = std::move(characters);
    _freeCharacterQueue.assign(_characters.begin(), _characters.end());
    _longCharacter = nullptr;
}

void DJSimulatorCharacterManager::PlayTap()
{
    if (_freeCharacterQueue.empty())
        return;
    _freeCharacterQueue.front()->PlayTap();
    _freeCharacterQueue.push_back(_freeCharacterQueue.front());
    _freeCharacterQueue.pop_front();
}

void DJSimulatorCharacterManager::PlayLong()
{
    StopLong();
    if (_freeCharacterQueue.empty())
        return;
    _longCharacter = _freeCharacterQueue.front();
    _freeCharacterQueue.pop_front();
    _longCharacter->PlayLong();
}

void DJSimulatorCharacterManager::StopLong()
{
    if (!_longCharacter)
        return;
    _longCharacter->StopLong(/*isSuccess*/ true);
    _freeCharacterQueue.push_back(std::exchange(_longCharacter, nullptr));
}

void DJSimulatorCharacterManager::Update()
{
    if (_rhythmTimes.empty() || _rhythmTimes.front() >= _soundManager->Time + RhythmDelaySeconds)
        return;
    _rhythmTimes.pop_front();
    for (const Ref<ClubCharacter>& character : _characters)
        character->PlayRhythm();
}
