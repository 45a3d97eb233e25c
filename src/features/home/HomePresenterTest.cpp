#include "features/home/HomePresenter.h"

#include "app/header/StandardSceneBase.h"
#include "app/home/HomeNews.h"
#include "app/links/CustomHrefCommand.h"
#include "app/links/DeepLinkManager.h"
#include "app/links/GoHome.h"
#include "assets/bundles/AssetBundleAssetLoader.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/app/Screen.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/ScrollView.h"
#include "features/home/HomeArrivals.h"
#include "features/home/background/HomeBackgroundSaveData.h"
#include "features/home/banners/BannerCarousel.h"
#include "features/information/InformationSaveData.h"
#include "features/map/MapModel.h"
#include "features/menu/OptionMenuPopup.h"
#include "framework/PerLogin.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "master/events/EventMaster.h"
#include "master/items/StockMaster.h"
#include "master/system/CommandMaster.h"
#include "master/testing/FillTable.h"
#include "master/town/MapMaster.h"
#include "net/testing/ScreenTest.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/services/HomeRecords.h"
#include "ui/NumberBadge.h"
#include "ui/items/RewardListPopup.h"

namespace {

using Shared::Services::HomeDataResponse;

struct CardTopStandIn : StandardSceneBase {};

class HomePresenterTest : public ScreenTest {
protected:
    using Mode = HomeBackgroundView::Mode;

    // The menu is longer than the screen, so the entry must be scrolled into view.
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

    static void OpenHomeWith(Mode background)
    {
        HomeBackgroundSaveData saveData;
        saveData.Mode = background;
        saveData.Save();
        OpenHome();
    }

    static void AddCardScreen() { StandIns::Screen<CardTopStandIn, StandardSceneBase>("CardTop"); }

    static Task<> OpenSlowlyAsync(bool opens)
    {
        co_await Delay(0.5f);
        if (!opens)
            co_await CancelHere();
    }

    static int UnreadNotices()
    {
        StepSeconds(1);
        const Ref<Node> badge = Named("unreadNotices");
        return badge ? std::stoi(badge->Find<Label>()->Text()) : 0;
    }

    static std::string Speaker() { return Named("speaker")->Get<Label>()->Text(); }
    static bool IsSpeaking() { return Named("bubble")->GetRect()->Scale().x == 1; }
    static bool HasInterface() { return CanvasGroup::AlphaOf(*Named("interface")) == 1; }
    // A point where there is only the background.
    static Vector2 FreeSpot() { return {Screen::Size().x * 0.19f, Screen::Size().y * 0.25f}; }
};

TEST_F(HomePresenterTest, OpeningHomeReleasesTheAssetBundlesOfOtherScreens)
{
    const std::weak_ptr<const Orvel::AssetManagement::AssetBundleList> bundles =
        Await(AssetBundleAssetLoader::Instance()->GetAssetBundleListAsync());
    OpenHome();
    EXPECT_TRUE(bundles.expired());
}

TEST_F(HomePresenterTest, TheDiamondCountIncludesTheDaysLoginReward)
{
    OpenHome();
    const int diamonds = Player::GetDiamondNum();
    Await(Player::InitializeAsync());
    EXPECT_EQ(diamonds, Player::GetDiamondNum());
    EXPECT_TRUE(DeepLinkManager::Enabled());
}

// If the player leaves a screen while its song is still loading, this song can start when the home screen's music is
// already playing. The home screen must then play its own music again.
TEST_F(HomePresenterTest, HomePlaysItsOwnMusicEvenIfAnotherSongStartsLate)
{
    for (const char* music : {"bgm/bgm_0002", "music/late"})
        TestSounds::InstallSheet(music, {{.LengthMs = Cue::Endless}});
    const auto music = [] { return SoundPlayer::BGM().CurrentCue().SheetName; };
    Open("StockList");
    const Task<> change = GoHomeAsync();
    StepUntil([&] { return music() == "bgm/bgm_0002"; });
    SoundPlayer::BGM().Play("music/late", 0);
    Await(change);
    Step();
    EXPECT_EQ(music(), "bgm/bgm_0002");
}

TEST_F(HomePresenterTest, TheNavigatorSpeaksOnArrivalAndWhenTapped)
{
    TestModels::Install();
    OpenHomeWith(Mode::Live2D);
    StepUntil(IsSpeaking);
    const std::string first = Speaker();
    StepUntil(std::not_fn(IsSpeaking));
    Press("figure");
    StepUntil(IsSpeaking);

    Drag(FreeSpot(), {Screen::Size().x * 0.2f, 0});
    StepUntil([&] { return Speaker() != first && IsSpeaking(); });
    Drag(FreeSpot(), {Screen::Size().x * -0.2f, 0});
    StepUntil([&] { return Speaker() == first && IsSpeaking(); });
}

TEST_F(HomePresenterTest, TheChosenBackgroundIsKeptAfterLeavingHome)
{
    OpenHome();
    EXPECT_TRUE(Shows("俱樂部"));
    for (const Mode next : {Mode::Card, Mode::Live2D, Mode::Club, Mode::Card}) {
        Press("background");
        StepSeconds(1);
        EXPECT_EQ(HomeBackgroundSaveData::Load().Mode, next);
    }
    LeaveAndComeBack();
    EXPECT_TRUE(Labelled("<color=white>背景：</color>卡片"));

    TapAt(FreeSpot());
    StepSeconds(0.5f);
    EXPECT_FALSE(HasInterface());
    TapAt(FreeSpot());
    StepSeconds(0.5f);
    EXPECT_TRUE(HasInterface());
}

TEST_F(HomePresenterTest, ButtonsWorkWhileAnotherFingerRestsOnTheBackground)
{
    OpenHome();
    const Vector2 menu = CenterOf(Named("menuButton"));
    FingerDown(FreeSpot());
    FingerDown(menu, 1);
    FingerUp(menu, 1);
    Settle();
    EXPECT_TRUE(FindFirst<OptionMenuPopup>());
    PressKey(Key::Escape);
    Settle();
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
    FingerUp(FreeSpot());
    StepSeconds(0.5f);
    EXPECT_TRUE(HasInterface());
}

TEST_F(HomePresenterTest, TheMenuLeadsBackHomeAndClearsTheHistory)
{
    AddCardScreen();
    OpenHome();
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

TEST_F(HomePresenterTest, HomeOpensEvenIfItsNewsAndTheTownCannotLoad)
{
    FillTable<MapMaster>({});
    _server.Command("fail GetHomeDataAsync 124");
    OpenHomeWith(Mode::Live2D);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");
    EXPECT_THAT(TakeErrors(), testing::Contains(testing::HasSubstr("The home screen opens without news")));
    EXPECT_TRUE(DeepLinkManager::Enabled());
    for (const char* news : {"freeDraw", "banners", "nextMission", "unreadNotices"})
        EXPECT_FALSE(Named(news)) << news;
    Press("公告");
    Press("關閉");
    EXPECT_GT(UnreadNotices(), 0) << "the notices must appear once a call has succeeded";
    Press("LIVE");
    AwaitScreen("LiveModeSelect");
}

TEST_F(HomePresenterTest, GoingHomeFirstOpensATownThatMustBeSeenButOnlyOnce)
{
    FillTable<MapMaster>({{.Id = 1, .EndDate = Date::Max(), .ForceDefaultMap = true}});
    MapModel::DeleteInstance();
    Open("Home"); // the town opens in place of home only when another screen was open before
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Home");

    AddCardScreen();
    Open("CardTop");
    SceneManager::LoadSceneAsync<HomePresenter>().Forget();
    AwaitScreen("Map");
    GoBackTo("Home");
}

TEST_F(HomePresenterTest, HomeOpensIfATownThatMustBeSeenCannotBeShown)
{
    FillTable<MapMaster>({{.Id = 1, .EndDate = Date::Max(), .ForceDefaultMap = true}});
    MapModel::DeleteInstance();
    StandIns::HideScreen("Map");
    AddCardScreen();
    Open("CardTop");
    SceneManager::LoadSceneAsync<HomePresenter>().Forget();
    AwaitScreen("Home");

    EndLogin();
    Open("CardTop");
    const int changeCount = SceneManager::ChangeCount();
    SceneManager::LoadSceneAsync<HomePresenter>().Forget();
    StepUntil([changeCount] { return SceneManager::ChangeCount() == changeCount + 2; });
    Layouts::Define("Home", "<Node/>");
    AwaitScreen("Title");
    EXPECT_THAT(TakeErrors(), testing::Not(testing::IsEmpty()));
}

TEST_F(HomePresenterTest, TheTextOfTheLiveButtonIsVerticallyCentred)
{
    OpenHome();
    const Box words = InkOf("LIVE").Including(InkOf("推第一格，燈就亮了"));
    EXPECT_NEAR(words.Center().y, CenterOf(Named("live")).y, 3);
}

TEST_F(HomePresenterTest, TheLiveButtonTellsOfARunningEvent)
{
    const auto openWithEventUntil = [](Date close) {
        FillTable<EventMaster>({{.Id = 1,
                                 .StartDate = DateTimeHelper::Now().AddDays(-40),
                                 .ReceptionCloseDate = close,
                                 .EndDate = close}});
        OpenHome();
    };
    openWithEventUntil(DateTimeHelper::Now().AddDays(-1));
    EXPECT_FALSE(Named("eventTerm") || Named("eventLastDay"));
    openWithEventUntil(DateTimeHelper::Now().AddDays(31));
    EXPECT_TRUE(Named("eventTerm") && !Named("eventLastDay"));
    openWithEventUntil(DateTimeHelper::Now().AddMinutes(1));
    EXPECT_TRUE(!Named("eventTerm") && Named("eventLastDay"));
}

TEST_F(HomePresenterTest, ABannerOpensItsScreenOrNotice)
{
    FillTable<HomeGenericButtonMaster>({{.Id = 1, .Command = "scene:MissionTop", .EndDate = Date::Max()}});
    OpenHome();
    Press("campaign");
    AwaitScreen("MissionTop");
    GoBackTo("Home");

    const Ref<BannerCarousel> banners = Named("banners")->Get<BannerCarousel>();
    StepUntil([&] { return banners->SelectedIndex() == 1 && !banners->IsMoving(); });
    TapAt(CenterOf(banners));
    // The banner leads to a gacha or an event, which are screens, or to a notice, which is a popup.
    StepUntil([] { return SceneManager::CurrentSceneName() != "Home" || FindFirst<Orvel::Popup::PopupContentBase>(); });
}

TEST_F(HomePresenterTest, BannersForUnknownScreensAreHidden)
{
    const HomeNews printer(HomeOrder::Silent, [](const HomeDataResponse& news, HomeNews::Notices&) {
        auto& banners = const_cast<HomeDataResponse&>(news).HomeBanners;
        banners.resize(3, banners.front());
        banners[0].CustomHref = "scene:Attic";
        banners[1].CustomHref = "";
        banners[2].CustomHref = "poster";
    });
    OpenHome();
    EXPECT_EQ(Named("banners")->Get<BannerCarousel>()->Count(), 2);
}

TEST_F(HomePresenterTest, ACampaignWithoutALinkIsShown)
{
    FillTable<HomeGenericButtonMaster>({{.Id = 1, .EndDate = Date::Max()}});
    OpenHome();
    EXPECT_TRUE(Named("campaign"));
}

TEST_F(HomePresenterTest, TheBackKeyAsksBeforeReturningToTheTitle)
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

TEST_F(HomePresenterTest, TheQuestionWhetherToLeaveClosesWhenTheTitleOpens)
{
    OpenHome();
    PressBackKey();
    AwaitText("要回到標題嗎？");
    Await(SceneManager::LoadSceneAsync("Title"));
    StepSeconds(1);
    EXPECT_FALSE(Shows("要回到標題嗎？"));
}

TEST_F(HomePresenterTest, TheMenusHomeEntryDoesNotReloadHome)
{
    OpenHome();
    const auto home = SceneManager::CurrentScene();
    PressInMenu("首頁");
    StepSeconds(1);
    EXPECT_EQ(SceneManager::CurrentScene(), home);

    PressInMenu("送電員手冊");
    AwaitText("帳號與其他");
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
}

TEST_F(HomePresenterTest, OpeningANoticeLowersTheUnreadCountOnce)
{
    OpenHome();
    const int unread = UnreadNotices();

    Press("公告");
    StepSeconds(1);
    Press("星期三里民大會紀錄");
    AwaitText("貓沒有出席");
    PressBackKey();
    StepSeconds(0.5f);
    PressBackKey();
    EXPECT_EQ(UnreadNotices(), unread - 1);

    for (const bool isNew : {true, false}) {
        _server.TakeCalls();
        Shared::Objects::HomeBanner{.CustomHref = "info:1", .Id = 9}.OnTapped();
        AwaitText("應徵者共 1 名");
        Press("關閉");
        EXPECT_EQ(UnreadNotices(), unread - 2);
        EXPECT_EQ(std::ranges::count(_server.TakeCalls(), "IHomeService/GetHomeDataAsync"), isNew ? 1 : 0);
    }
}

TEST_F(HomePresenterTest, ANoticeThatCannotBeLoadedStaysUnread)
{
    OpenHome();
    _server.Command("fail GetInformationAsync 124");
    for (const char* link : {"info:x", "info:1"}) {
        CustomHrefCommand::Execute(link);
        StepSeconds(1);
        EXPECT_EQ(TakeErrors().size(), 1u) << link;
    }
    Acknowledge("現在不是開放期間。");
    EXPECT_TRUE(InformationSaveData::Load().ReadInformationIds.empty());
}

TEST_F(HomePresenterTest, ANoticeThatMustBeReadDisablesLinksAndAppearsOnlyOnce)
{
    constexpr int Raid = 40;
    _server.Command("clock " + EventMaster::Get(Raid)->StartDate.AddDays(3).ToString("yyyy-MM-dd HH:mm"));
    Open("DiamondShop"); // when the shop closes, it enables deep links, and home must disable them again
    OpenHome();
    EXPECT_TRUE(Shows("三號發電機生鏽卡住"));
    EXPECT_FALSE(DeepLinkManager::Enabled());
    Press("關閉");
    StepUntil(DeepLinkManager::Enabled);

    OpenHome();
    EXPECT_FALSE(Shows("三號發電機生鏽卡住"));
}

TEST_F(HomePresenterTest, AFailingAnnouncementDoesNotStopTheNext)
{
    std::vector<int> told;
    HomePresenter::AddOpenTask([&told] {
        told.push_back(1);
        HomePresenter::AddOpenTask([&told]() -> Task<> { return told.push_back(3), Task<>(); });
        return FailedTask(std::make_exception_ptr(std::runtime_error("broken")));
    });
    HomePresenter::AddOpenTask([&told] {
        told.push_back(2);
        return Delay(0.5f);
    });
    OpenHome();
    EXPECT_THAT(told, testing::ElementsAre(1, 2, 3));
    EXPECT_EQ(TakeErrors().size(), 1u);

    HomePresenter::AddOpenTask([] { return CancelledTask(); });
    HomePresenter::AddOpenTask([&told]() -> Task<> { return told.push_back(4), Task<>(); });
    OpenHome();
    EXPECT_EQ(told.size(), 3u)
        << "the second notice must wait, because the first one has led the player to another screen";
    EXPECT_TRUE(DeepLinkManager::Enabled()) << "links must be enabled again, because the other screen has not opened";
    OpenHome();
    EXPECT_EQ(told.size(), 4u);
}

TEST_F(HomePresenterTest, AnnouncementsWaitWhileTheyAreSwitchedOff)
{
    int told = 0;
    HomePresenter::AddOpenTask([&told] { return ++told, Task<>(); });
    HomeArrivals::IsSwitchedOn = false;
    OpenHome();
    EXPECT_EQ(told, 0);
    HomeArrivals::IsSwitchedOn = true;
    OpenHome();
    EXPECT_EQ(told, 1);
}

TEST_F(HomePresenterTest, AnnouncementsInterruptedByALinkContinueNextTime)
{
    for (const char* title : {"一號船", "二號船"})
        HomePresenter::AddOpenTask([title] {
            return RewardListPopup::ShowAsync(title, "", {{RewardCategory::Stock, StockMaster::FreeDiamondId, 1}});
        });
    OpenHome();
    EXPECT_TRUE(Shows("一號船"));
    Open("StockList");
    Rest(1);
    EXPECT_FALSE(Shows("二號船"));
    OpenHome();
    EXPECT_TRUE(Shows("二號船"));
}

TEST_F(HomePresenterTest, AnnouncementsContinueIfALinkedScreenFailsToOpen)
{
    AddCardScreen();
    for (const bool opens : {false, true}) {
        bool isTold = false;
        HomePresenter::AddOpenTask([opens] {
            SceneManager::LoadSceneAsync<CardTopStandIn>([opens](auto) { return OpenSlowlyAsync(opens); }).Forget();
            return Delay(0.1f);
        });
        HomePresenter::AddOpenTask([&isTold] { return isTold = true, Task<>(); });
        OpenHome();
        Rest();
        EXPECT_EQ(isTold, !opens);
        EXPECT_EQ(SceneManager::CurrentSceneName(), opens ? "CardTop" : "Home");
        EXPECT_TRUE(opens || DeepLinkManager::Enabled());
    }
}

} // namespace
