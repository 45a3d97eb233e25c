#include "engine/layout/Layouts.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/scene/DebugStarterBase.h"

using namespace Shared::Objects;

// The stage only has a camera for previews, because the screens that show it bring their own. So this starter adds one.
class ClubBackgroundDebugStarter : public DebugStarterBase<ClubBackgroundModule> {
    Task<> InitializeAsync(Ref<ClubBackgroundModule> stage) override
    {
        Instantiate(Layouts::Load("ClubDemoCamera"), stage->GetNode());
        return stage->SetAsync({}, {}, Card::SDPose::Normal, true);
    }
};

REGISTER_COMPONENT(ClubBackgroundDebugStarter);
