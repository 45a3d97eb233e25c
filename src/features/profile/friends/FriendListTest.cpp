#include "engine/canvas/Rect.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/ScrollView.h"
#include "features/profile/ProfileView.h"
#include "features/profile/friends/FriendListManager.h"
#include "features/profile/friends/FriendListPresenter.h"
#include "master/cards/CardMaster.h"
#include "master/system/CommonTextMasters.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "ui/cards/CardIcon.h"

namespace {

class FriendListTest : public ScreenTest {
protected:
    static void Search(const std::string& playerId)
    {
        Press("ID搜尋");
        AwaitText("取消");
        Settle();
        Fill(Named("searchedId"), playerId);
        Press("搜尋");
    }
};

TEST_F(FriendListTest, ApprovingARequestAddsThePlayerToTheFriends)
{
    ChangePlayer("veteran 1");
    Open("Home");
    Press("menuButton");
    Press("好友");
    AwaitScreen("FriendList");
    EXPECT_TRUE(TextOf("count").starts_with("10/"));
    Press("待確認列表");
    const std::string name = TextsOf(FindEverywhere<ProfileView>().back()).at(2);
    Press("拒絕"); // the button in the last row
    AwaitText("拒絕好友申請。");
    EXPECT_EQ(TextOf("header"), name);
    Acknowledge("拒絕好友申請。", "取消");
    Settle();
    EXPECT_EQ(TextOf("count"), "2/50");

    Press("同意");
    Acknowledge("同意好友申請。");
    Acknowledge("好友申請已同意。");
    Settle();
    EXPECT_EQ(TextOf("count"), "1/50");
    EXPECT_EQ(TextOf("requests"), "1");

    LeaveAndComeBack();
    EXPECT_EQ(TextOf("count"), "1/50");
    Press("好友列表");
    EXPECT_TRUE(TextOf("count").starts_with("11/"));
}

TEST_F(FriendListTest, AFriendRequestCanBeSentById)
{
    Open("FriendList");
    EXPECT_TRUE(Shows("沒有好友。"));
    Player::Data->Profile->PlayerId = "A7"; // other servers may use ids with letters
    Search("A7");
    Acknowledge("這是你自己的Player ID。", "關閉");
    Search("000000099");
    Acknowledge("無法找到指定的玩家。");

    Search("000000018");
    AwaitScreen("UserProfile");
    Press("申請好友");
    Acknowledge("好友申請已發送。");
    AwaitText("取消申請");
    GoBackTo("FriendList");
    Press("申請中列表");
    EXPECT_TRUE(Shows("星期四"));
}

TEST_F(FriendListTest, TheListKeepsItsScrollPositionWhenReopened)
{
    ChangePlayer("veteran 1");
    Open("Home");
    Press("menuButton");
    Press("好友");
    AwaitScreen("FriendList");
    const auto list = Current<FriendListPresenter>()->GetNode()->Find<ScrollView>();
    TurnWheel(list, -3);
    Rest();
    const float left = list->Content()->Position().y;
    EXPECT_GT(left, 100);
    LeaveAndComeBack();
    EXPECT_EQ(Current<FriendListPresenter>()->GetNode()->Find<ScrollView>()->Content()->Position().y, left);
}

TEST_F(FriendListTest, TheRequestLimitDefaultsToFifty)
{
    EditTable<CommonValueMaster>([](auto& rows) {
        std::erase_if(rows, [](const auto& row) { return row.Id == CommonValueType::FriendRequestMaxCount; });
    });
    Open("FriendList");
    Press("申請中列表");
    EXPECT_EQ(TextOf("count"), "0/50");
    EXPECT_TRUE(Shows("沒有申請中的用戶。"));
}

TEST_F(FriendListTest, AFriendWithAnUnknownCardIsListed)
{
    ChangePlayer("veteran 1");
    Open("FriendList");
    const int newCard = FindFirst<ProfileView>()->GetNode()->Find<CardIcon>()->Card()->Id;
    EditTable<CardMaster>(
        [newCard](auto& cards) { std::erase_if(cards, [=](const CardMaster& card) { return card.Id == newCard; }); });
    LeaveAndComeBack();
    EXPECT_FALSE(FindFirst<ProfileView>()->GetNode()->Find<CardIcon>()->Card());
    for (const Ref<ProfileView>& row : FindEverywhere<ProfileView>())
        EXPECT_NE(TextsOf(row).at(2), "") << "a friend's name must be shown, even if the card is unknown";
}

TEST_F(FriendListTest, TheSortOrderIsRememberedUntilItIsReset)
{
    using Shared::Objects::FriendStatus;
    std::vector<Shared::Objects::FriendProfile> others;
    for (const int level : {5, 9, 7}) {
        others.push_back(
            {std::make_shared<Shared::Objects::UserProfile>(), Date(2025, 1, 20 - level), FriendStatus::Sent});
        others.back().Profile->Level.Value = level;
    }
    FriendListModel(others).UpdateSetting(
        {std::to_underlying(FriendSortType::Level), SortDirection::Descending, {std::set{1}}});

    FriendListModel model(others);
    EXPECT_EQ(model.CurrentFilteredData().at(0)->Profile->Level.Value, 9);
    model.ResetAll();
    EXPECT_EQ(model.CurrentFilteredData().at(0)->Profile->Level.Value, 5);
}

} // namespace
