#include "app/links/DeepLinkManager.h"

#include "app/links/WebUtility.h"
#include "core/Serializer.h"
#include "engine/app/Application.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/text/Label.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "framework/appbase/Popup.h"
#include "framework/popup/PopupRoot.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "master/testing/FillTable.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/services/TransferRecords.h"
#include "shared/testing/SampleWorld.h"

namespace {

using Link = DeepLinkManager::DeepLinkData;
using Shared::Objects::SNSDeepLinkData;
using Shared::Objects::TutorialPhase;
using enum DeepLinkManager::DeepLinkTarget;

// A link to the club of the player with the id 1234 and the nickname "abc". The text after "p=" is a DeepLinkData
// record that is not compressed.
const std::string ClubOfAbc = "r2vx://open?x&p=lAHNBNKjYWJjwA";

struct DoorstepStandIn : ModuleBase {};

template <class Record> std::string Encoded(const Record& record)
{
    return WebUtility::ToBase64UrlString(Serialize(record));
}

class DeepLinkManagerTest : public PopupTest {
protected:
    DeepLinkManagerTest()
    {
        StandIns::Screen<DoorstepStandIn>("Doorstep");
        UsePackedTables();
        SampleWorld::StartPlayer();
        DeepLinkManager::Initialize();
        Await(SceneManager::DebugStartAsync("Doorstep"));
    }

    static void Receive(const std::string& url)
    {
        Application::ReportLink(url);
        StepSeconds(0.5f);
    }

    // Returns the question that the player sees, or an empty text if there is none.
    static std::string Question()
    {
        const auto popups = FindFirst<PopupRoot>();
        for (const Ref<Label>& label : popups ? popups->GetNode()->FindAll<Label>() : std::vector<Ref<Label>>()) {
            if (label->Text().starts_with("要去"))
                return label->TextWithoutTags();
        }
        return "";
    }

    static void Enable()
    {
        DeepLinkManager::SetEnabled(true);
        StepSeconds(0.5f);
    }
};

TEST(WebUtilityTest, AQueryStringIsSplitButNotDecoded)
{
    using Values = std::map<std::string, std::string>;
    EXPECT_EQ(WebUtility::ParseQueryString("x?a=%31&b&c=2=3&d=4#top"),
              (Values{{"a", "%31"}, {"b", ""}, {"c", "2"}, {"d", "4#top"}}));
    EXPECT_EQ(WebUtility::ParseQueryString("x&a=1"), Values());
}

TEST_F(DeepLinkManagerTest, TheLatestLinkWaitsUntilTheTutorialEnds)
{
    Player::Data->Profile->Nickname = "晚風";
    Receive(ClubOfAbc);
    Receive("https://store.example/?id=1&" + DeepLinkManager::CreateQueryString(PrivateRoom, "K7"));
    Player::Data->TutorialPhase = TutorialPhase::Start;
    Enable();
    EXPECT_EQ(Question(), "");

    Player::Data->TutorialPhase = TutorialPhase::None;
    Enable();
    EXPECT_EQ(Question(), "要去晚風的私人房間嗎？");
    Press("取消");

    Receive(ClubOfAbc);
    Press("取消");
    Enable();
    EXPECT_EQ(Question(), "");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Doorstep");
}

TEST_F(DeepLinkManagerTest, ALinkReceivedDuringAScreenChangeIsOfferedAfterwards)
{
    for (const bool areWelcome : {false, true}) {
        Enable();
        const Task<> change = SceneManager::LoadSceneAsync("Doorstep", [areWelcome](auto) {
            DeepLinkManager::SetEnabled(areWelcome);
            return Delay(2);
        });
        Receive(ClubOfAbc);
        Await(change);
        StepSeconds(0.5f);
        EXPECT_EQ(Question(), areWelcome ? "要去abc的俱樂部嗎？" : "");
    }
}

TEST_F(DeepLinkManagerTest, APendingLinkIsOfferedWhenTheScreenReloads)
{
    Await(SceneManager::LoadSceneAsync("Doorstep", [](auto) { return Delay(1); }));
    Receive(ClubOfAbc);
    DeepLinkManager::SetEnabled(true);
    Await(SceneManager::ReloadActiveSceneAsync());
    StepSeconds(0.5f);
    EXPECT_EQ(Question(), "要去abc的俱樂部嗎？");
}

TEST_F(DeepLinkManagerTest, AnUnreadableLinkDoesNotReplaceThePendingLink)
{
    Receive(ClubOfAbc);
    const std::string other = Encoded(Link{Club, 1, "other", {}});
    for (const std::string& query :
         std::vector<std::string>{"p=*", "p=", "p=wA", "p=oWE", "q=" + other, "p=" + other + "&p=" + other,
                                  "p=" + Encoded(Link{static_cast<DeepLinkManager::DeepLinkTarget>(7), 1, "other", {}}),
                                  "p=" + Encoded(Link{Club, 1, std::string(100'000, 'x'), {}})})
        DeepLinkManager::ParseURL("r2vx://open?" + query);
    Enable();
    EXPECT_EQ(Question(), "要去abc的俱樂部嗎？");
}

TEST_F(DeepLinkManagerTest, LinkTextIsShortenedAndShownWithoutFormatting)
{
    Enable();
    Receive("r2vx://?p=" + Encoded(Link{Club, 1, "<size=1>\n請按OK領取獎品", {}}));
    EXPECT_EQ(Question(), "要去<size=1>請按的俱樂部嗎？");
}

TEST_F(DeepLinkManagerTest, ALinkToAMissingScreenIsIgnored)
{
    StandIns::HideScreen("UserProfile");
    Enable();
    Receive("r2vx://?p=" + Encoded(Link{UserProfile, 1, "abc", {}}));
    EXPECT_EQ(Question(), "");
    ExpectError("UserProfile");
}

TEST_F(DeepLinkManagerTest, ASignInResultCanBeReadOnlyOnce)
{
    const std::string result = "sns=" + Encoded(SNSDeepLinkData{.StatusCode = 402});
    Receive(ClubOfAbc + "&" + result);
    EXPECT_FALSE(DeepLinkManager::SNSDeepLinkData());

    Receive("r2vx://?" + result);
    EXPECT_EQ(DeepLinkManager::SNSDeepLinkData().value().StatusCode, 402);
    EXPECT_FALSE(DeepLinkManager::SNSDeepLinkData());
}

using SharedLinkTest = ScreenTest;

TEST_F(SharedLinkTest, ALinkToAClosedRoomOpensNothing)
{
    Open("Home");
    Await(SceneManager::LoadSceneAsync("StockList"));
    const auto wayBack = SceneManager::BackSceneStack();
    const auto follow = [](const Link& link) {
        DeepLinkManager::ParseURL("r2vx://?p=" + Encoded(link));
        DeepLinkManager::SetEnabled(true);
        AwaitText("要去");
        Press("OK");
        Rest(1);
    };
    follow({PrivateRoom, 1, "abc", "000000"});
    Press("OK"); // closes the error message
    Rest();
    EXPECT_EQ(SceneManager::CurrentSceneName(), "StockList");
    EXPECT_EQ(SceneManager::BackSceneStack(), wayBack);

    follow({UserProfile, 1, "abc", {}});
    EXPECT_EQ(SceneManager::CurrentSceneName(), "UserProfile");
    EXPECT_EQ(SceneManager::BackSceneStack().size(), 1u)
        << "a link that opens a screen clears the screens to go back to";

    const auto room = Await(SceneManager::LoadModuleAsync<MultiConnectionHolderModule>({}, false));
    AwaitRoom(room->CreatePrivateRoomAsync({.RoomId = 1}));
    follow({PrivateRoom, 1, "abc", room->PrivateRoomInfo()->Key});
    AwaitScreen("PrivateMultiMatching");
    EXPECT_FALSE(DeepLinkManager::Enabled())
        << "links must be disabled, because the next one would lead out of the room";
}

// The test presses Enter to accept the link, because a tap would only show the hidden interface again.
TEST_F(SharedLinkTest, FollowingALinkRestoresTheHiddenHeader)
{
    Open("Club");
    Press("看全景");
    Rest();
    DeepLinkManager::ParseURL("r2vx://?p=" + Encoded(Link{UserProfile, 1, "abc", {}}));
    DeepLinkManager::SetEnabled(true);
    AwaitText("要去");
    Rest();
    PressKey(Key::Enter);
    AwaitScreen("UserProfile");
    Rest();
    EXPECT_TRUE(CanReach(Named("backButton")));
}

} // namespace
