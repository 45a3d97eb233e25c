#pragma once

#include "features/club/stage/ClubBackgroundModule.h"

class SoundManagerBase;

// Keeps the items in the club in time with the song. The effects of some items are switched on and off by the chart.
class LiveClubItemManager {
public:
    LiveClubItemManager(const ClubBackgroundModule& stage, Ref<SoundManagerBase> soundManager);

    // The times on the clock at which the effects of such items are switched: on, off, on again, and so on. Each call
    // switches them off first.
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
