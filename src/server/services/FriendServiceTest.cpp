#include "server/players/Friends.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::Objects::FriendStatus;

class FriendServiceTest : public ServiceTest {
protected:
    static ApiStatusCode Ask(TestDevice& device, std::int64_t other, bool isAccept = false)
    {
        return device.StatusOf(IFriendService::SendFriendRequestAsync, other, isAccept);
    }

    FriendStatus Standing(std::int64_t userId, std::int64_t other)
    {
        FriendStatus status{};
        AsUser(userId, [&](Call& call) { status = Friends::UpToDate(call).StatusOf(other); });
        return status;
    }

    TestDevice _first = NewPlayer();
    TestDevice _second = NewPlayer();
};

TEST_F(FriendServiceTest, ARequestCanBeDeclinedOrAccepted)
{
    EXPECT_EQ(Ask(_first, 2, true), ApiStatusCode::FriendRequestIsNotRegistered);
    EXPECT_EQ(_first.Call(IFriendService::SendFriendRequestAsync, 2, false).Status, FriendStatus::Sent);
    EXPECT_EQ(Ask(_first, 2), ApiStatusCode::FriendRequestAlreadySent);
    EXPECT_EQ(Ask(_first, 2, true), ApiStatusCode::FriendRequestIsNotRegistered);
    _second.Call(IFriendService::CancelFriendRequestAsync, 1);
    EXPECT_EQ(Standing(1, 2), FriendStatus::None);

    Ask(_first, 2);
    EXPECT_EQ(_second.Call(IFriendService::SendFriendRequestAsync, 1, true).Status, FriendStatus::Friend);
    EXPECT_EQ(_first.StatusOf(IFriendService::CancelFriendRequestAsync, 2), ApiStatusCode::FriendAlreadyAccepted);
    _first.Call(IFriendService::DeleteFriendAsync, 2);
    EXPECT_EQ(_second.StatusOf(IFriendService::DeleteFriendAsync, 1), ApiStatusCode::FriendNotFound);
}

TEST_F(FriendServiceTest, PlayersCanHideFromSearchesAndForbidFriendRequests)
{
    const std::string playerId = *RecordOf(2)->Profile->PlayerId;
    EXPECT_EQ(_first.Call(IFriendService::GetUserIdFromPlayerIdAsync, playerId), 2);
    _second.Call(IUserService::SetProfileConfigsAsync,
                 {ProfileAccessType::IdSearchAvailable, ProfileAccessType::FriendRequestAvailable});

    EXPECT_EQ(_first.StatusOf(IFriendService::GetUserIdFromPlayerIdAsync, playerId), ApiStatusCode::PlayerDataNotFound);
    EXPECT_EQ(Ask(_first, 2), ApiStatusCode::FriendRequestDenied);
    EXPECT_EQ(Ask(_first, 3), ApiStatusCode::PlayerDataNotFound);
    EXPECT_EQ(Ask(_first, 1), ApiStatusCode::BadRequest);
}

TEST_F(FriendServiceTest, OnlyAFriendCanBecomeAFavourite)
{
    Ask(_first, 2);
    EXPECT_EQ(_first.StatusOf(IFriendService::SetFavoriteAsync, 2, true), ApiStatusCode::FriendNotFound);
    Ask(_second, 1, true);
    _first.Call(IFriendService::SetFavoriteAsync, 2, true);
    EXPECT_EQ(_first.Call(IFriendService::GetUserDetailProfileAsync, 2).FriendStatus, FriendStatus::FavoriteFriend);
    EXPECT_EQ(Standing(2, 1), FriendStatus::Friend);
    _first.Call(IFriendService::SetFavoriteAsync, 2, false);
    EXPECT_EQ(Standing(1, 2), FriendStatus::Friend);
}

TEST_F(FriendServiceTest, AProfileOmitsTheDataThatItsOwnerHides)
{
    using namespace Shared::Objects;
    using enum ProfileAccessType;
    AsUser(2, [](Call&) {
        for (const ClearRank rank : {ClearRank::NotClear, ClearRank::Normal, ClearRank::FullCombo}) {
            const ClearInfo result{.Score = 7, .SoloScore = 123456, .ClearRank = rank};
            Player::Data->ChartClearInfos.insert_or_assign(1400011 + std::to_underlying(rank),
                                                           std::make_shared<ClearInfo>(result));
        }
    });
    const auto pageWithout = [this](std::vector<ProfileAccessType> hidden) {
        _second.Call(IUserService::SetProfileConfigsAsync, hidden);
        return _first.Call(IFriendService::GetUserDetailProfileAsync, 2);
    };

    // Each case has what the owner hides, and the results that another player then sees on the profile. Each result is
    // written as "rank:score", where the rank is the number of a ClearRank.
    const std::pair<std::vector<ProfileAccessType>, std::string> cases[]{
        {{}, "1:123456 3:123456 "},          {{FriendRanking}, "1:100001 3:100001 "},
        {{HighscoreRating}, "1:0 3:0 "},     {{ClearMusicCount}, "3:0 "},
        {{FullComboMusicCount}, "1:0 1:0 "}, {{ClearMusicCount, FullComboMusicCount}, ""},
    };
    for (const auto& [hidden, expected] : cases) {
        std::string sent;
        const UserDetailProfile page = pageWithout(hidden);
        for (const auto& [chartId, result] : page.ChartClearInfos)
            sent += fmt::format("{}:{} ", std::to_underlying(result->ClearRank), result->SoloScore + result->Score);
        EXPECT_EQ(sent, expected);
    }

    const UserDetailProfile open = pageWithout({});
    EXPECT_TRUE(open.Profile->PlayerId && !open.Cards.empty());
    const UserDetailProfile closed = pageWithout({MainUnitPower, PlayerId, HighscoreRating});
    EXPECT_FALSE(closed.Profile->PlayerId || closed.Profile->HighScoreRating);
    EXPECT_TRUE(closed.Cards.empty() && closed.MainDeck.CardIds.empty() && closed.ClubEffectItems.empty());
    EXPECT_EQ(_first.StatusOf(IFriendService::GetUserDetailProfileAsync, 3), ApiStatusCode::PlayerDataNotFound);
}

TEST_F(FriendServiceTest, AFullFriendListBlocksNewRequests)
{
    Ask(_first, 2);
    AsUser(1, [](Call& call) {
        for (int other = 100; other < 120; ++other)
            Friends::UpToDate(call).Set(other, FriendStatus::Friend);
    });
    EXPECT_EQ(Ask(_second, 1, true), ApiStatusCode::TargetFriendLimitExceed);
    _second.Call(IFriendService::CancelFriendRequestAsync, 1);
    EXPECT_EQ(Ask(_first, 2), ApiStatusCode::MyFriendRequestSentLimitExceed);
    EXPECT_EQ(Ask(_second, 1), ApiStatusCode::TargetFriendPendingLimitExceed);
}

} // namespace
} // namespace Server
