#include "features/home/HomePresenter.h"

#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/ScrollView.h"
#include "features/information/InformationSaveData.h"
#include "features/options/OptionMenuPopup.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "net/testing/ScreenTest.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"

namespace {

struct CardTopStandIn : StandardSceneBase {};

class HomePresenterTest : public ScreenTest {
protected:
    // The menu is longer than the screen.
    static void PressInMenu(std::string_view text)
    {
        Press("menuButton");
        AwaitText(text);
        Settle();
        const Ref<Node> entry = Labelled(text);
        entry->FindAbove<ScrollView>()->Reveal(*entry->GetRect());
        Press(text);
    }

    static void OpenHome()
    {
        Open("Home");
        StepSeconds(1);
    }

    static void AddCardScreen() { StandIns::Screen<CardTopStandIn, StandardSceneBase>("CardTop"); }

    static int UnreadNotices()
    {
        StepSeconds(1);
        return std::stoi(Named("shortcuts")->Find<NumberBadge>()->GetNode()->Find<Label>()->Text());
    }

    static std::string Line() { return Named("bubble")->Find<Label>()->Text(); }
};

TEST_F(HomePresenterTest, ItKnowsWhatTheDaysFirstVisitBrought)
{
    OpenHome();
    const int diamonds = Player::GetDiamondNum();
    Await(Player::InitializeAsync());
    EXPECT_EQ(diamonds, Player::GetDiamondNum());
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(HomePresenterTest, TheLeadMemberAnswersATapAndAnotherComesForward)
{
    TestModels::Install();
    OpenHome();
    EXPECT_FALSE(Line().empty());
    EXPECT_EQ(Named("speaker")->Get<Label>()->Text(), "駱可");
    StepUntil([] { return Named("bubble")->GetRect()->Scale().x == 0; });
    Press("figure");
    StepUntil([] { return Named("bubble")->GetRect()->Scale().x == 1; });

    Press("member4");
    StepUntil([] { return Named("speaker")->Get<Label>()->Text() == "鄭重"; });
}

TEST_F(HomePresenterTest, AScreenThatIsAddedGetsItsButtonAndLeadsBackHome)
{
    AddCardScreen();
    OpenHome();
    EXPECT_FALSE(Labelled("轉蛋") && Labelled("轉蛋")->IsWithin(*Named("bar")));
    EXPECT_FALSE(Named("backButton"));
    EXPECT_TRUE(Labelled(Player::Data->Profile->Nickname));

    Press("成員");
    AwaitScreen("CardTop");
    EXPECT_FALSE(Labelled(Player::Data->Profile->Nickname));
    EXPECT_TRUE(Named("rankNumber"));
    PressInMenu("首頁");
    AwaitScreen("Home");
    EXPECT_FALSE(SceneManager::CanBack());
}

TEST_F(HomePresenterTest, TheBackButtonOfAScreenWithoutHistoryLeadsHome)
{
    AddCardScreen();
    Await(SceneManager::DebugStartAsync("CardTop"));
    Press("backButton");
    AwaitScreen("Home");
}

TEST_F(HomePresenterTest, WhenItsDataFailsTheFormerScreenStaysWhole)
{
    AddCardScreen();
    Await(SceneManager::DebugStartAsync("CardTop"));
    DeepLinkManager::SetEnabled(true);
    _server.Command("fail GetHomeDataAsync 124");
    EXPECT_THROW(Await(SceneManager::LoadSceneAsync<HomePresenter>()), std::exception);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "CardTop");
    EXPECT_TRUE(Named("backButton"));
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

TEST_F(HomePresenterTest, TheBackKeyAsksBeforeItLeaves)
{
    OpenHome();
    PressBackKey();
    AwaitText("要回到標題嗎？");
    PressBackKey();
    StepSeconds(1);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");

    PressBackKey();
    Press("OK");
    AwaitScreen("Title");
}

TEST_F(HomePresenterTest, TheMenuLeadsThroughHelpToSupportAndDoesNotReloadHome)
{
    OpenHome();
    const auto home = SceneManager::CurrentScene();
    PressInMenu("首頁");
    StepSeconds(1);
    EXPECT_EQ(SceneManager::CurrentScene(), home);

    PressInMenu("送電員手冊");
    Press("帳號與其他");
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
    EXPECT_EQ(Named("articleTitle")->Get<Label>()->Text(), "引繼碼");

    Press("支援");
    Press("帳號");
    _server.TakeCalls();
    for (const char* question : {"名稱不能使用", "可以同時用兩支手機嗎？", "名稱不能使用"})
        Press(question);
    AwaitText("請檢查長度和用字");
    StepSeconds(0.5f);
    EXPECT_EQ(std::ranges::count(_server.TakeCalls(), "ISupportService/CountFAQAccessAsync"), 2);
}

TEST_F(HomePresenterTest, ReadingANoticeInAnyWayCountsOnce)
{
    OpenHome();
    const int unread = UnreadNotices();

    Press("topNotice");
    AwaitText("四首歌，四層樓");
    Press("關閉");
    EXPECT_EQ(UnreadNotices(), unread - 1);

    Press("公告");
    StepSeconds(1);
    Press("星期三里民大會紀錄");
    AwaitText("貓沒有出席");
    PressBackKey();
    StepSeconds(0.5f);
    PressBackKey();
    EXPECT_EQ(UnreadNotices(), unread - 2);

    for (const bool isNew : {true, false}) {
        _server.TakeCalls();
        Shared::Objects::HomeBanner{.CustomHref = "info:1", .Id = 9}.OnTapped();
        AwaitText("應徵者共 1 名");
        Press("關閉");
        EXPECT_EQ(UnreadNotices(), unread - 3);
        EXPECT_EQ(std::ranges::count(_server.TakeCalls(), "IHomeService/GetHomeDataAsync"), isNew ? 1 : 0);
    }
}

TEST_F(HomePresenterTest, ANoticeThatCannotBeHadIsNotMarked)
{
    OpenHome();
    _server.Command("fail GetInformationAsync 124");
    for (const char* link : {"info:x", "info:1"}) {
        CustomHrefCommand::Execute(link);
        StepSeconds(1);
        EXPECT_EQ(TakeErrors().size(), 1u) << link;
    }
    EXPECT_TRUE(InformationSaveData::Load().ReadInformationIds.empty());
}

TEST_F(HomePresenterTest, AForcedNoticeIsShownOnceAndHoldsLinksBack)
{
    _server.Command("clock 2024-08-08 20:00");
    OpenHome();
    EXPECT_TRUE(Shows("三號發電機生鏽卡住"));
    EXPECT_FALSE(DeepLinkManager::Enabled());
    Press("關閉");
    StepUntil(DeepLinkManager::Enabled);

    OpenHome();
    EXPECT_FALSE(Shows("三號發電機生鏽卡住"));
}

} // namespace
