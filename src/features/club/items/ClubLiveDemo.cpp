#include "features/club/items/ClubLiveDemo.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/world/Camera.h"
#include "engine/layout/Layouts.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/SceneManager.h"
#include "master/club/ClubItemMaster.h"
#include "shared/Player.h"

using Shared::Objects::Club;
using Shared::Objects::ClubItem;

namespace {

Club ClubWithOnly(const std::shared_ptr<ClubItem>& item)
{
    Club club{.FormationId = Player::Data->ClubFormationId};
    for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
        if (spot->CanSet(item->Master()->Spot()))
            club.Items.insert_or_assign(spot->Id, item);
    }
    return club;
}

} // namespace

Task<> ShowClubLiveDemoAsync(std::shared_ptr<ClubItem> item)
{
    auto block = InputBlockController::BlockWithUsing();
    const auto demo = co_await SceneManager::LoadModuleAsync<ClubBackgroundModule>(nullptr, false);
    const OnExit unload([demo] { SceneManager::UnloadModuleAsync(demo.As<Orvel::Scene::IModule>()).Forget(); });
    co_await demo->SetAsync({}, ClubWithOnly(item), ClubCharacter::SDPose::Normal, true);

    // The stage that all screens share is hidden during the demo. It keeps its items, and is shown again at the end.
    const auto stage = co_await ClubBackgroundModule::GetInstanceAsync();
    const OnExit restore([stage, shown = stage->SetActiveTemp({false, false})] {
        stage->SetActiveTemp(shown);
        for (const Ref<ClubCharacter>& dancer : stage->Characters())
            dancer->PlayIdle();
    });
    const Ref<Node> camera = Instantiate(Layouts::Load("ClubDemoCamera"));
    const OnExit removeCamera([camera] { Destroy(camera); });
    block.Dispose();
    co_await demo->CheckClubAsync(camera->Find<Camera>()->GetRect());
}
