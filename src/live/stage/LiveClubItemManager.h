#pragma once

#include "features/club/stage/ClubBackgroundModule.h"

class SoundManagerBase;

// Keeps the club's items in time with the song, and switches those on and off that wait for the chart's triggers.
class LiveClubItemManager {
public:
    LiveClubItemManager(const ClubBackgroundModule& stage, Ref<SoundManagerBase> soundManager);

    // The clock times at which the triggered items go on and off in turn. They begin switched off, also after a retry.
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
