#include "features/club/stage/ClubBackgroundModule.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/RectMask.h"
#include "engine/graphics/TextureImage.h"
#include "framework/appbase/Option.h"
#include "live/display/LiveLaneView.h"
#include "live/notes/Note.h"
#include "master/club/ClubItemMaster.h"
#include "net/testing/LoggedInTest.h"

using namespace Shared::Objects;
using testing::ElementsAre;

namespace {

class ClubStageTest : public LoggedInTest {
protected:
    static std::shared_ptr<ClubItem> ItemOf(int id, bool isSpecial = false)
    {
        return ClubItem::CreatePerfectClubItem(id, isSpecial);
    }

    std::vector<int> PlacedIds() const
    {
        std::vector<int> ids;
        for (const Ref<ClubItemObject>& object : _stage->Objects())
            ids.push_back(object->Item()->Id);
        return ids;
    }

    // Returns 0 if no effect is shown, 1 for the normal effect, 2 for the special one.
    static int EffectOf(Ref<ClubItemObject> object)
    {
        return object->GetNode()->Child(1)->IsActive() + 2 * object->GetNode()->Child(2)->IsActive();
    }

    const Ref<ClubBackgroundModule> _stage = Await(ClubBackgroundModule::GetInstanceAsync());
};

TEST_F(ClubStageTest, EveryItemHasANormalAndASpecialEffect)
{
    for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
        const int spot = item->SpotPrimaryKey;
        for (const bool isSpecial : {false, true}) {
            _stage->Remove(spot);
            const auto bareRecord = _stage->GetCurrentSprite(ClubItemSpotMaster::LeftDiskId);
            Await(_stage->AddAsync(spot, ItemOf(item->Id, isSpecial), true));
            Step(2);
            if (item->Spot()->IsDisk()) {
                EXPECT_NE(_stage->GetCurrentSprite(spot), bareRecord) << item->Id;
                continue;
            }
            ASSERT_THAT(PlacedIds(), ElementsAre(item->Id));
            EXPECT_EQ(EffectOf(_stage->Objects()[0]), 1 + isSpecial) << item->Id;
        }
        _stage->Remove(spot);
    }
}

TEST_F(ClubStageTest, ItemsThatTwoClubsShareAreNotReloadedWhenSwitching)
{
    Await(_stage->SetAsync({}, {}, Card::SDPose::Normal, true));
    ASSERT_GT(_stage->Objects().size(), 1);
    const Ref<ClubItemObject> backdrop = _stage->Objects()[0];

    Club visited;
    visited.Items.insert_or_assign(11, ItemOf(backdrop->Item()->Id));
    Await(_stage->SetAsync(std::vector<int>(), visited, Card::SDPose::Normal, true));

    EXPECT_THAT(_stage->Objects(), ElementsAre(backdrop));
    EXPECT_EQ(backdrop->Item(), visited.Items.at(11));
}

TEST_F(ClubStageTest, OnlyTheLastItemRequestedForASpotAppears)
{
    Await(_stage->AddAsync(31, ItemOf(1031), true));

    const Task<> overtaken = _stage->AddAsync(31, ItemOf(2031), true);
    Await(_stage->AddAsync(31, ItemOf(1031), true));
    const Task<> removed = _stage->AddAsync(41, ItemOf(2041), true);
    _stage->Remove(41);
    Await(WhenAll(std::vector{overtaken, removed}));

    EXPECT_THAT(PlacedIds(), ElementsAre(1031));
}

TEST_F(ClubStageTest, ChangingAnItemsEffectTypeChangesThePlayingEffect)
{
    const auto speakers = ItemOf(1031);
    Await(_stage->AddAsync(31, speakers, true));
    _stage->PlayEffectOneSpot(31);
    Await(_stage->AddAsync(41, ItemOf(1041), false));

    speakers->EffectType = ClubItemEffectType::Special;
    Step(2);

    EXPECT_EQ(EffectOf(_stage->Objects()[0]), 2);
    EXPECT_EQ(EffectOf(_stage->Objects()[1]), 0);
}

TEST_F(ClubStageTest, EndingTheLanePreviewMovesTheCameraBackToTheTurntables)
{
    const Ref<Rect> camera = Node::New()->GetRect();
    camera->SetLocalPosition({0, 1.5f, -8});
    Await(_stage->AddAsync(13, ItemOf(1013), false));
    Await(_stage->DiscViewOpenAsync(camera));

    const Task<> look = _stage->CheckClubAsync(camera);
    StepSeconds(0.5f);
    EXPECT_EQ(camera->LocalPosition().y, 0);
    EXPECT_EQ(EffectOf(_stage->Objects()[0]), 1);
    look.Cancel();
    StepSeconds(0.5f);

    EXPECT_EQ(camera->LocalPosition().y, ClubBackgroundModule::DiscViewPosY);
    EXPECT_EQ(EffectOf(_stage->Objects()[0]), 0);
    EXPECT_EQ(_stage->SetActiveTemp({true, true}), std::pair(true, true));
    Await(_stage->DiscViewCloseAsync(camera));
    EXPECT_EQ(camera->LocalPosition().y, 1.5f);
}

TEST_F(ClubStageTest, LanesShortenedByThePlayerDoNotCutOffTheTurntables)
{
    Option::Current().LaneViewRate = 0.5f;
    const Ref<Rect> camera = Node::New()->GetRect();
    const auto lanesAreCut = [&] {
        return _stage->GetNode()->Find<LiveLaneView>(WithInactive)->GetNode()->Find<RectMask>()->IsEnabled();
    };
    Await(_stage->DiscViewOpenAsync(camera));
    EXPECT_FALSE(lanesAreCut());

    const Task<> look = _stage->CheckClubAsync(camera);
    EXPECT_TRUE(lanesAreCut());
    look.Cancel();
    Step();
    EXPECT_FALSE(lanesAreCut());
    Option::Discard();
}

TEST_F(ClubStageTest, APreviewEndedWhileLoadingLeavesTheStageUnchanged)
{
    const Ref<TextureImage> image = Make<TextureImage>();
    image->GetRect()->SetSize({800, 800});
    const auto showsLanes = [&] { return _stage->GetNode()->Find<Note>() != nullptr; };

    const Task<> ended = _stage->StartCheckLiveAsync(std::make_shared<Option>(), image);
    _stage->EndCheckLive();
    Await(ended);
    EXPECT_FALSE(_stage->SetActiveTemp({true, false}).second);

    Await(_stage->StartCheckLiveAsync(std::make_shared<Option>(), image));
    EXPECT_TRUE(showsLanes());
    EXPECT_EQ(image->GetTexture()->Size(), Vector2(800, 450));
    _stage->EndCheckLive();
    EXPECT_FALSE(showsLanes());

    // The next preview must fit the new size of the window, although the stage was created before the change.
    Screen::SetSize(1440, 1080);
    image->GetRect()->SetSize({800, 800});
    Await(_stage->StartCheckLiveAsync(std::make_shared<Option>(), image));
    EXPECT_EQ(image->GetTexture()->Size(), Vector2(800, 600));
}

} // namespace
