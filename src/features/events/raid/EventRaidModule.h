#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/FadeModuleBase.h"

class EventCommonButtonsView;
struct EventMaster;
namespace Shared::Services {
struct EventRaidData;
}

// What a raid event adds to its main screen: buttons that lead to the bosses, and messages about bosses that were
// beaten.
class EventRaidModule : public FadeModuleBase {
public:
    using FadeModuleBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<Shared::Services::EventRaidData> data, const EventMaster* master,
                           Ref<EventCommonButtonsView> buttonContainer);

    Task<> FinishOpenAsync() override;

private:
    Wired<Button> _participatedBossListButton{this, "_participatedBossListButton"};
    Wired<Button> _playSoloButton{this, "_playSoloButton"};
    Wired<Button> _playMultiButton{this, "_playMultiButton"};
    Wired<Label> _totalDefeatCount{this, "_totalDefeatCount"};

    std::shared_ptr<const Shared::Services::EventRaidData> _data;
};
