#pragma once

#include "features/missions/MissionPresenterBase.h"
#include "shared/objects/MissionTypes.h"

class MissionPanelModule;

namespace Shared::Services {
struct MissionReceiveResponse;
}

// The base of the screens that show the missions of one category on panels. Opening such a screen also collects the
// rewards that are waiting.
class MissionPanelPresenterBase : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;

    virtual MissionCategory Category() const = 0;

    // Returns a made-up reply of the server, in which every panel of the category has just been completed.
    Shared::Services::MissionReceiveResponse GetMock() const;

protected:
    MissionPanelPresenterBase() = default;

    bool _hasReward = false;

private:
    // Loaded anew each time this screen opens, so that earlier animations do not go on.
    ModuleField<MissionPanelModule> _panelModule{this, "_panelModule", {.ForceUnload = true}};
};
