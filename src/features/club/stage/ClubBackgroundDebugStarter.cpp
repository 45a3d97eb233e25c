#include "engine/layout/Layouts.h"
#include "engine/scene/Operation.h"
#include "features/club/stage/ClubBackgroundModule.h"
#include "framework/scene/DebugStarterBase.h"
#include "master/club/ClubItemMaster.h"

using namespace Shared::Objects;

// Buttons for trying the stage: every set of items with either effect, and the dancers' moves.
class ClubStageDesk : public Component {
public:
    Ref<ClubBackgroundModule> Stage;

private:
    void Furnish(int set, bool isSpecial)
    {
        _set = set;
        Club club;
        for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
            const auto fits = [&](const ClubItemMaster* item) {
                return item->GroupId == set && spot->CanSet(item->Spot());
            };
            if (const ClubItemMaster* item = ClubItemMaster::FirstOrDefault(fits))
                club.Items.insert_or_assign(spot->Id, ClubItem::CreatePerfectClubItem(item->Id, isSpecial));
        }
        club.FormationId = isSpecial;
        Stage->SetAsync({}, club, Card::SDPose::Normal, true).Forget();
    }

    void Everybody(void (ClubCharacter::*move)())
    {
        for (const Ref<ClubCharacter>& dancer : Stage->Characters())
            (*dancer.*move)();
    }

    Wired<Rect> _camera{this, "_camera"};
    int _set = 1;

    Operation _bare{this, "bare", [this] { Furnish(0, false); }};
    Operation _first{this, "first", [this] { Furnish(1, false); }};
    Operation _second{this, "second", [this] { Furnish(2, false); }};
    Operation _special{this, "special", [this] { Furnish(_set, true); }};
    Operation _tap{this, "tap", [this] { Everybody(&ClubCharacter::PlayTap); }};
    Operation _good{this, "good", [this] { Everybody(&ClubCharacter::PlayGood); }};
    Operation _long{this, "long", [this] { Everybody(&ClubCharacter::PlayLong); }};
    Operation _rest{this, "rest", [this] { Everybody(&ClubCharacter::StopLoopAnimations); }};
    Operation _liveView{this, "liveView", [this] { Stage->CheckClubAsync(_camera).Forget(); }};
};

REGISTER_COMPONENT(ClubStageDesk);

class ClubBackgroundDebugStarter : public DebugStarterBase<ClubBackgroundModule> {
    Task<> InitializeAsync(Ref<ClubBackgroundModule> stage) override
    {
        Instantiate(Layouts::Load<ClubStageDesk>("ClubStageDesk"), stage->GetNode())->Stage = stage;
        return stage->SetAsync({}, {}, Card::SDPose::Normal, true);
    }
};

REGISTER_COMPONENT(ClubBackgroundDebugStarter);
