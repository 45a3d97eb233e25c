#include "live/stage/LiveClubItemManager.h"

#include "live/sound/SoundManagerBase.h"

LiveClubItemManager::LiveClubItemManager(const ClubBackgroundModule& stage, Ref<SoundManagerBase> soundManager)
    : _soundManager(soundManager)
{
    for (const Ref<ClubItemObject>& object : stage.Objects()) {
        if (object->IsSyncBeat)
            _beatObjects.push_back(object);
        if (object->IsSyncChartTrigger)
            _triggerObjects.push_back(object);
    }
}

void LiveClubItemManager::SetTriggers(std::deque<float> triggers)
{
    _triggers = std::move(triggers);
    Switch(false);
}

void LiveClubItemManager::Update()
{
    // Removes items that have been destroyed. While the live is closing, the next screen may already have changed the
    // club.
    std::erase(_beatObjects, nullptr);
    std::erase(_triggerObjects, nullptr);

    const float measure = _soundManager->MeasureIndexAndPosition();
    if (measure > 0 && measure + 1 < float(_soundManager->MeasureTimeList().size())) {
        for (const Ref<ClubItemObject>& object : _beatObjects)
            object->SetTime(measure, _soundManager->MeasureLength());
    }
    for (; !_triggers.empty() && _triggers.front() < _soundManager->Time; _triggers.pop_front())
        Switch(!_isActive);
}

void LiveClubItemManager::Switch(bool isActive)
{
    _isActive = isActive;
    for (const Ref<ClubItemObject>& object : _triggerObjects)
        object->ToggleEffect(isActive);
}
