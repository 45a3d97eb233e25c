#include "features/profile/friends/FriendButtonExecutor.h"

#include "net/testing/LoggedInTest.h"

using namespace FriendButtonExecutor;
using enum Shared::Objects::FriendStatus;

namespace {

using FriendButtonExecutorTest = LoggedInTest;

TEST_F(FriendButtonExecutorTest, ADeclinedOrRefusedActionTellsHowTheTwoReallyStand)
{
    const auto release = ExecuteButtonAsync(2, ButtonType::Release, FavoriteFriend);
    Press("取消");
    EXPECT_EQ(Await(release), FavoriteFriend);

    for (const auto& [code, after] : {std::pair{225, Pending}, {221, None}, {228, Friend}}) {
        _server.Command(fmt::format("fail SendFriendRequestAsync {}", code));
        const auto approval = ExecuteButtonAsync(2, ButtonType::Approve, Pending);
        Acknowledge("同意好友申請。");
        Acknowledge("Error");
        EXPECT_EQ(Await(approval), after);
    }
}

} // namespace
