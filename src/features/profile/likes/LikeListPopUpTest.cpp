#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IHomeService.h"

namespace {

using namespace Shared::Services;
using LikeListPopUpTest = ScreenTest;

TEST_F(LikeListPopUpTest, ThePlayerCanOpenTheProfileOfSomebodyTheyLiked)
{
    const auto resident = Await(ApiClient::Create<IFriendService>().GetUserIdFromPlayerIdAsync("000000018"));
    Await(ApiClient::Create<IHomeService>().SendLikeAsync(resident));
    Open("Home");
    _server.Command("fail GetAllLikesAsync 201");
    Press("按讚");
    Acknowledge("無法找到指定的玩家。");
    ExpectError("201");
    Press("關閉");
    Press("按讚");
    AwaitText("沒有按我讚的人。");
    Press("我按讚的人");
    EXPECT_TRUE(Shows("星期四"));

    Press("profile");
    AwaitScreen("UserProfile");
    EXPECT_FALSE(Shows("按讚一覽"));
}

TEST_F(LikeListPopUpTest, TheLikesLoadWhileThePopupOpens)
{
    Open("Home");
    _server.TakeCalls();
    Press("按讚");
    Step(3);
    EXPECT_TRUE(InputBlockController::IsBlocking());
    EXPECT_THAT(_server.TakeCalls(), testing::Contains("IHomeService/GetAllLikesAsync"));
}

} // namespace
