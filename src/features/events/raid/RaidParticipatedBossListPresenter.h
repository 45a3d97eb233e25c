#pragma once

#include "features/events/common/EventSceneBase.h"

class RaidBossSelectListView;
class TitleHeaderModule;

// The screen with all bosses that the player has attacked, whether they are beaten or not.
class RaidParticipatedBossListPresenter : public EventSceneBase {
public:
    // Kept when the screen is closed, so that the list is scrolled to the same position when the player comes back.
    struct Context {
        float ScrollPosition = 0;
    };

    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master, std::shared_ptr<Context> context);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<RaidBossSelectListView> _raidBossSelectListView{this, "_raidBossSelectListView"};
};
