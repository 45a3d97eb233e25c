#include "features/menu/OptionMenuPopup.h"

#include "app/header/MenuButtonModule.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "engine/widgets/FindWidget.h"
#include "engine/widgets/ScrollView.h"
#include "features/club/screen/ClubPresenter.h"
#include "features/options/testing/SettingsTest.h"
#include "features/profile/page/UserProfilePresenter.h"
#include "shared/services/HomeRecords.h"

namespace {

class OptionMenuPopupTest : public SettingsTest {
protected:
    static void OpenMenu(int eventNews)
    {
        const auto counts = std::make_shared<HomeNotifications::element_type>();
        (*counts)[Shared::Services::HomeNotificationType::Event] = eventNews;
        FindFirst<MenuButtonModule>()->SetNotifications(counts);
        Press("menuButton");
        StepSeconds(0.5f);
    }

    // Scrolls down until the entry can be seen, and presses it. The menu may have more entries than fit on the screen.
    static void PressInMenu(std::string_view text)
    {
        const auto list = FindFirst<OptionMenuPopup>()->GetNode()->Find<ScrollView>();
        for (int turn = 0; turn < 20 && !FindWidget(text); ++turn) {
            TurnWheel(list->GetNode(), -1);
            StepSeconds(0.5f);
        }
        Press(text);
    }
};

TEST_F(OptionMenuPopupTest, ChoosingTheCurrentScreenOnlyClosesTheMenu)
{
    Open("StockList");
    OpenMenu(1);
    EXPECT_TRUE(Named("eventNews"));
    Press("LIVE");
    AwaitScreen("LiveModeSelect");
    const auto hub = Current<Component>();
    const auto nodes = hub->GetNode()->FindAll<Rect>(WithInactive);
    EXPECT_TRUE(std::ranges::any_of(nodes, [](const Ref<Rect>& each) {
        return each->GetNode()->Name() == "eventNews" && each->GetNode()->IsActive();
    }));

    OpenMenu(0);
    CloseBy("LIVE");
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
    EXPECT_EQ(Current<Component>(), hub);
}

TEST_F(OptionMenuPopupTest, TheProfileEntryOpensThePlayersOwnProfile)
{
    Open<UserProfilePresenter>([](auto screen) { return screen->InitializeAsync(1'000'000'018); });
    OpenMenu(0);
    PressInMenu("個人資訊");
    StepUntil([] {
        const auto screen = Current<UserProfilePresenter>();
        return screen && screen->IsShowingMyOwnProfile();
    });
    Settle();

    const auto own = Current<UserProfilePresenter>();
    OpenMenu(0);
    PressInMenu("個人資訊");
    Settle();
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
    EXPECT_EQ(Current<UserProfilePresenter>(), own);
}

TEST_F(OptionMenuPopupTest, TheClubEntryOpensThePlayersOwnClub)
{
    Open("Home");
    Await(ClubPresenter::VisitAsync(1'000'000'018));
    Settle();
    OpenMenu(0);
    PressInMenu("俱樂部");
    StepUntil([] {
        const auto club = Current<ClubPresenter>();
        return club && club->IsOwn();
    });
}

TEST_F(OptionMenuPopupTest, TheMemberPageOpensInTheBrowser)
{
    constexpr int OneCall = 11;
    constexpr int OtherCall = 12;
    TestSounds::InstallSheet("bgm/bgm_title", {{.Id = OneCall}, {.Id = OtherCall}});
    std::vector<std::string> opened;
    AddressOpenerStandIn::Instance().OnOpened.Add(Owner::Program(), [&](const auto& url) { opened.push_back(url); });
    Open("StockList");
    OpenMenu(0);
    PressInMenu("會員專區");
    EXPECT_THAT(opened, testing::ElementsAre(testing::HasSubstr("?action=6&")));
    EXPECT_THAT(TestSounds::PlayingCueIds(), testing::Contains(testing::AnyOf(OneCall, OtherCall)));
    EXPECT_TRUE(FindFirst<OptionMenuPopup>());
}

TEST_F(OptionMenuPopupTest, OpeningLiveSettingsClosesTheMenuButSystemSettingsDoNot)
{
    Open("StockList");
    OpenMenu(0);
    PressInMenu("系統設定");
    CloseBy("取消");
    PressInMenu("LIVE設定");
    AwaitText("音符速度");
    EXPECT_FALSE(FindFirst<OptionMenuPopup>());
}

} // namespace
