#include "engine/layout/Layouts.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "live/result/gauge/LiveResultScoreGaugePresenter.h"
#include "live/result/testing/LiveResultTest.h"
#include "live/rules/LiveModel.h"
#include "live/rules/MultiScoreData.h"
#include "master/music/ChartMaster.h"

using namespace Shared::Objects;
using testing::Contains;
using testing::EndsWith;

namespace {

// This test screen replaces the screen of the room, which is open before the results. Like that screen, it holds the
// module with the connection to the room. The results then use the same module.
struct InTheRoomPresenter : FadeModuleBase {
    ModuleField<MultiConnectionHolderModule> Holder{this, "Holder"};
};

// The player has finished a live in a battle room with two other members, and has lost the connection right after it.
class LiveResultMultiTest : public LiveResultTest {
protected:
    LiveResultMultiTest()
    {
        constexpr int BattleRoom = 21;
        _data = Finish({.Misses = 1});
        _data->MultiScore = std::make_shared<MultiScoreData>(MultiScoreData{1000, {300, 500, 500}});
        _data->LiveResult.FriendStatuses[70] = {FriendStatus::None, true};

        REGISTER_COMPONENT(InTheRoomPresenter, FadeModuleBase);
        Layouts::Define("InTheRoom", "<InTheRoomPresenter/>");
        _holder = Open<InTheRoomPresenter>()->Holder;
        AwaitRoom(_holder->ConnectAsync(BattleRoom, nullptr));
        auto& room = _holder->Receiver();
        room.OnJoin.Emit({.Id = 70, .Name = "<size=99>阿七", .Card = Player::GetProfileDisplayCard()});
        room.OnJoin.Emit({.Id = 80, .Name = "阿八", .Card = Player::GetProfileDisplayCard()});
        room.OnSelectDifficulty.Emit({70, {AnyChart()->Id}});
        room.OnAllUserDifficultySelected.Emit({AnyChart()->MusicPrimaryKey});
        room.OnBeginLive.Emit({});
        room.OnReceiveLiveInfo.Emit({1, {.Score = 300}});
        room.OnReceiveLiveInfo.Emit({80, {.Score = 500}});
        room.OnFinishLive.Emit(
            {70,
             {{.ScoreData = {.Score = 500, .MaxCombo = 9, .PerfectCount = 8, .GreatCount = 1}}, ClearRank::FullCombo}});
        room.OnLeave.Emit(70);
        room.OnLeave.Emit(80);
        _holder->Disconnect();
        StepUntil([this] { return !_holder->IsConnecting(); });
        Await(LiveResultPresenterBase::OpenPageAsync<LiveResultScoreGaugePresenter>(_data));
        WatchUntil("next");
    }

    std::shared_ptr<LiveResultData> _data;
    Ref<MultiConnectionHolderModule> _holder;
};

TEST_F(LiveResultMultiTest, MembersWithEqualScoresShareARank)
{
    EXPECT_FALSE(Named("waiting") || Named("dancer3"));
    EXPECT_THAT(TextOf("dancer0"), EndsWith("3 300"));
    EXPECT_EQ(TextOf("dancer1"), "<size=99>阿七 1 500 FULL COMBO");
    EXPECT_EQ(TextOf("dancer2"), "阿八 1 500 已離開") << "this member has left before the end of the song";

    // The server does not know this made-up member, so the request fails.
    Press("befriend");
    Acknowledge("錯誤");
    EXPECT_FALSE(Named("befriend"));
}

TEST_F(LiveResultMultiTest, TheScorePageComparesTheMembersScores)
{
    Press("next");
    AwaitScreen("LiveResultScore");
    WatchUntil("members");
    Press("members");
    AwaitText("成員的分數");
    EXPECT_EQ(TextOf("member1"), "<size=99>阿七 EASY 500 FULL COMBO PERFECT 8 GREAT 1 GOOD 0 BAD 0 MISS 0 MAX COMBO 9");
    EXPECT_THAT(TextsOf("member0"), Contains("YOU"));
    EXPECT_FALSE(Named("member3"));
}

} // namespace
