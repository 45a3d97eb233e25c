#pragma once

#include "features/events/common/EventSceneBase.h"

class RaidBossSelectListView;
class TitleHeaderModule;

// The bosses that the player has attacked, standing and beaten.
class RaidParticipatedBossListPresenter : public EventSceneBase {
public:
    // It outlives the screen, so that a way back finds the same place in the list.
    struct Context {
        float ScrollPosition = 0;
    };

    using EventSceneBase::InitializeAsync;
    Task<> InitializeAsync(const EventMaster* master, std::shared_ptr<Context> context);

private:
    ModuleField<TitleHeaderModule> _titleHeaderModule{this, "_titleHeaderModule"};
    Wired<RaidBossSelectListView> _raidBossSelectListView{this, "_raidBossSelectListView"};
};
