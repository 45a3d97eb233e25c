#include "features/profile/friends/FriendButtonExecutor.h"

#include "net/ApiClient.h"
#include "net/testing/LoggedInTest.h"
#include "shared/api/IFriendService.h"

using namespace FriendButtonExecutor;
using Shared::Services::IFriendService;
using enum Shared::Objects::FriendStatus;

namespace {

using FriendButtonExecutorTest = LoggedInTest;

TEST_F(FriendButtonExecutorTest, TheActualFriendStatusIsReturnedIfTheServerRefuses)
{
    const auto release = ExecuteButtonAsync(2, "江茉", ButtonType::Release, FavoriteFriend);
    Press("取消");
    EXPECT_EQ(Await(release), FavoriteFriend);

    for (const auto& [code, message, after] : {std::tuple{225, "可申請數量已滿", Pending},
                                               {221, "此申請已被取消", None},
                                               {228, "好友申請已獲得同意", Friend},
                                               {230, "加入好友失敗", None}}) {
        _server.Command(fmt::format("fail SendFriendRequestAsync {}", code));
        const auto approval = ExecuteButtonAsync(2, "江茉", ButtonType::Approve, Pending);
        Acknowledge("同意好友申請。");
        Acknowledge(message);
        EXPECT_EQ(Await(approval), after);
    }
}

TEST_F(FriendButtonExecutorTest, EndingAFriendshipThatHasAlreadyEndedShowsAMessage)
{
    const auto release = ExecuteButtonAsync(2, "江茉", ButtonType::Release, Friend);
    Acknowledge("解除好友。");
    Acknowledge("你們已經不是好友了。");
    EXPECT_EQ(Await(release), None);
}

TEST_F(FriendButtonExecutorTest, TwoPlayersWhoRequestEachOtherBecomeFriends)
{
    ChangePlayer("veteran 1");
    const auto others = Await(ApiClient::Create<IFriendService>().GetFriendListAsync(0));
    const auto asking = std::ranges::find(others, Pending, &Shared::Objects::FriendProfile::Status);
    ASSERT_NE(asking, others.end());
    const auto request = ExecuteButtonAsync(asking->Profile->Id, "<b>江茉", ButtonType::Request, None);
    AwaitText("<b>江茉");
    Acknowledge("好友申請已同意。");
    EXPECT_EQ(Await(request), Friend);
}

} // namespace
