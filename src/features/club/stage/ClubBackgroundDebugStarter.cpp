#include "engine/layout/Layouts.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/scene/DebugStarterBase.h"

using namespace Shared::Objects;

// Shows the club's stage on its own. The stage has no camera except one for previews, because the screens that show it
// bring a camera. Without such a screen, this starter adds the camera.
class ClubBackgroundDebugStarter : public DebugStarterBase<ClubBackgroundModule> {
    Task<> InitializeAsync(Ref<ClubBackgroundModule> stage) override
    {
        Instantiate(Layouts::Load("ClubDemoCamera"), stage->GetNode());
        return stage->SetAsync({}, {}, Card::SDPose::Normal, true);
    }
};

REGISTER_COMPONENT(ClubBackgroundDebugStarter);
