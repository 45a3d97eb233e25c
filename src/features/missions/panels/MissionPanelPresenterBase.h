#pragma once

#include "features/missions/MissionPresenterBase.h"
#include "shared/objects/MissionTypes.h"

class MissionPanelModule;

namespace Shared::Services {
struct MissionReceiveResponse;
}

// The screen of a category that is made of panels. To open it is to fetch its rewards.
class MissionPanelPresenterBase : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;

    virtual MissionCategory Category() const = 0;

    // A reply that is made from the tables alone, in which every panel is just complete.
    Shared::Services::MissionReceiveResponse GetMock() const;

protected:
    MissionPanelPresenterBase() = default;

    bool _hasReward = false;

private:
    // A fresh one for each visit, so that no former sequence plays on in it.
    ModuleField<MissionPanelModule> _panelModule{this, "_panelModule", {.ForceUnload = true}};
};
