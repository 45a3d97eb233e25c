#include "features/profile/figures/FriendScoreComparisonPopup.h"

#include "features/profile/figures/FriendScoreList.h"
#include "framework/popup/OpenPopup.h"
#include "master/music/ChartMaster.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"

namespace {

using namespace Shared::Objects;
using FriendScoreComparisonPopupTest = ScreenTest;

TEST_F(FriendScoreComparisonPopupTest, PlayersWithEqualScoresShareARank)
{
    ChangePlayer("veteran 1");
    const ChartMaster* chart = ChartMaster::First([](const ChartMaster* chart) {
        return chart->MusicPrimaryKey != 1 && chart->Difficulty == ChartDifficulty::Easy;
    });
    int best = 0;
    for (const auto& other : Await(ApiClient::Create<Shared::Services::ILiveService>().GetFriendScoreAsync(chart->Id)))
        best = std::max(best, other.ClearInfo->SoloScore);

    const ChartModel model(chart, std::make_shared<ClearInfo>(ClearInfo{.SoloScore = best}));
    Await(OpenPopupAsync<FriendScoreComparisonPopup>(model, ScoreViewType::Score));
    const auto& rows = Named("ranking")->Get<FriendScoreList>()->DataList();
    EXPECT_EQ(rows.at(1).Rank, 1);
    EXPECT_EQ(rows.at(2).Rank, rows.at(2).Point == best ? 1 : 3);

    Press("只看最愛好友");
    ASSERT_EQ(rows.size(), 1u);
    EXPECT_EQ(rows[0].Profile, Player::Data->Profile);
}

} // namespace
