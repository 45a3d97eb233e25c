#pragma once

#include "features/club/stage/ClubBackgroundModule.h"

class SoundManagerBase;

// Keeps the items in the club in time with the song. Some items have effects that the chart switches on and off.
class LiveClubItemManager {
public:
    LiveClubItemManager(const ClubBackgroundModule& stage, Ref<SoundManagerBase> soundManager);

    // Sets the times at which the effects are switched, in seconds of SoundManagerBase::Time. The effects are off at
    // first. The first time switches them on, the second off, and so on.
    void SetTriggers(std::deque<float> triggers);
    void Update();

private:
    void Switch(bool isActive);

    std::vector<Ref<ClubItemObject>> _beatObjects;
    std::vector<Ref<ClubItemObject>> _triggerObjects;
    Ref<SoundManagerBase> _soundManager;
    std::deque<float> _triggers;
    bool _isActive = false;
};
