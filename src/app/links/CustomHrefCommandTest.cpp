#include "app/links/CustomHrefCommand.h"

#include "app/links/LinkTargets.h"
#include "app/links/TextLinkNotifier.h"

#include "engine/layout/Layouts.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "engine/text/Label.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/testing/StandIns.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

namespace {

using testing::ElementsAre;

std::string given;

struct LandingStandIn : ModuleBase {};

struct ShelfStandIn : ModuleBase {};

// A screen without a SceneLink. Links cannot open it, because they do not have the data that it needs.
struct CellarStandIn : ModuleBase {};

struct PantryStandIn : Orvel::Popup::PopupContentBase {
    Task<> ShowAsync() override { throw std::runtime_error("The pantry is empty"); }
};

const SceneLink landingLink("Landing");

// This screen is opened by scene:Shelf[,BOARD]
const SceneLink shelfLink("Shelf", [](const LinkItems& items) {
    const int board = items.Number(1).value_or(2);
    if (board > 3)
        throw std::invalid_argument("The shelf has three boards");
    return SceneLink::With<ShelfStandIn>([board](auto) {
        given = fmt::format("board {}", board);
        return Task<>();
    });
});

class CustomHrefCommandTest : public PopupTest {
protected:
    CustomHrefCommandTest()
    {
        StandIns::Screen<LandingStandIn>("Landing");
        StandIns::Screen<ShelfStandIn>("Shelf");
        StandIns::Screen<CellarStandIn>("Cellar");
        Await(SceneManager::DebugStartAsync("Landing"));
    }

    // Follows the link, and returns the name of the screen that has opened and the parameter that it has received.
    static std::string Follow(std::string_view link)
    {
        given.clear();
        CustomHrefCommand::Execute(link);
        StepUntil([] { return !SceneManager::IsLoading(); });
        return SceneManager::CurrentSceneName() + ": " + given;
    }
};

TEST(CustomHrefSyntaxTest, TextBeforeTheFirstColonSetsTheLinkType)
{
    using enum CustomHrefType;
    const std::tuple<const char*, CustomHrefType, const char*> cases[] = {
        {"scene:Club,1", Scene, "Club,1"},
        {"external:https://a.example:8/b", External, "https://a.example:8/b"},
        {"popup:", Popup, ""},
        {"info:12", Information, "12"},
        {"Scene:Club", Internal, "Club"},
        {"scene", Internal, "scene"},
    };
    for (const auto& [text, type, value] : cases) {
        const auto command = CustomHrefCommand::Create(text);
        EXPECT_EQ(command.HrefType(), type) << text;
        EXPECT_EQ(command.Value(), value) << text;
    }
}

TEST_F(CustomHrefCommandTest, ALinkPassesItsParameterOrADefaultToTheScreen)
{
    EXPECT_EQ(Follow("scene:Shelf, +3 "), "Shelf: board 3");
    EXPECT_EQ(Follow("scene:Shelf"), "Shelf: board 2");
    EXPECT_EQ(Follow("scene:Landing,anything"), "Landing: ");
}

TEST_F(CustomHrefCommandTest, ABadParameterThrowsAndAMissingTargetIsOnlyLogged)
{
    for (const char* link : {"scene:Shelf,", "scene:Shelf,1x", "scene:Shelf,9", "scene:SingleMusicSelect,1,Hard"})
        EXPECT_THROW(CustomHrefCommand::Execute(link), std::exception) << link;

    for (const char* link :
         {"scene:Attic", "scene:,", "scene:Cellar", "popup:Attic", "popup:Label", "popup:FullScreenPopup"}) {
        EXPECT_FALSE(CustomHrefCommand::Create(link).HasTarget()) << link;
        EXPECT_EQ(Follow(link), "Landing: ");
        ExpectError("which this version does not have");
    }
    for (const char* link : {"scene:", "SCENE:Shelf", "info:", ""})
        EXPECT_EQ(Follow(link), "Landing: ");
}

TEST_F(CustomHrefCommandTest, ExternalLinksOpenOnlyWebAddresses)
{
    std::vector<std::string> opened;
    AddressOpenerStandIn::Instance().OnOpened.Add(Owner::Program(), [&](const auto& url) { opened.push_back(url); });
    for (const char* address : {"file:///etc/passwd", "--help", "https://a.example/?x=1,2"})
        CustomHrefCommand::Execute(std::string("external:") + address);
    EXPECT_THAT(opened, ElementsAre("https://a.example/?x=1,2"));
    EXPECT_EQ(TakeErrors().size(), 2u);
}

TEST_F(CustomHrefCommandTest, ALinkSetsAPopupsMessageTitleAndButton)
{
    for (const auto& [link, button] :
         {std::pair{"popup:SimplePopup,Hello", "關閉"}, {"popup:SimplePopup,Hello,Title,Back", "Back"}}) {
        CustomHrefCommand::Execute(link);
        StepUntil([] { return Shows("Hello"); });
        Settle();
        EXPECT_EQ(Shows("Title"), button == std::string("Back"));
        Press(button);
        StepUntil([] { return !Shows("Hello"); });
    }
}

TEST_F(CustomHrefCommandTest, AFailedPopupDoesNotBlockInput)
{
    StandIns::Popup<PantryStandIn, Orvel::Popup::PopupContentBase>("Pantry");
    CustomHrefCommand::Execute("popup:Pantry");
    StepSeconds(1);
    ExpectError("The pantry is empty");
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

TEST_F(CustomHrefCommandTest, ALinkButtonToAMissingScreenIsHidden)
{
    Show(R"(<Column><with><Canvas/></with>
              <Row name="some" height="100"><with><LinkGroup/></with>
                <LinkButton name="attic" size="100" link="scene:Attic"/>
                <LinkButton name="shelf" size="100" link="scene:Shelf,1"/>
              </Row>
              <Row name="none" height="100"><with><LinkGroup/></with><LinkButton size="100" link="scene:Attic"/></Row>
            </Column>)");
    EXPECT_FALSE(Named("attic"));
    EXPECT_FALSE(Named("none"));
    Press("shelf");
    StepUntil([] { return given == "board 1"; });
}

TEST_F(CustomHrefCommandTest, TappingATextLinkInsertsThePlayersIdIntoItsAddress)
{
    SampleWorld::StartPlayer();
    Player::Data->Profile->PlayerId = "4711";
    const auto root = Show(R"(<Node><with><Canvas/></with>
        <Text name="text" size="600 60" align="center"><with><TextLinkNotifier/></with></Text></Node>)");
    Named("text")->Get<Label>()->SetText("<link=external:https://a.example/[PlayerId]>這裡這裡這裡</link>");
    std::vector<std::string> tapped;
    root->Find<TextLinkNotifier>()->OnClickLinkAsCustomHref().Subscribe(
        root.Get(), [&](const CustomHrefCommand& link) { tapped.push_back(link.Value()); });

    TapAt(CenterOf(Named("text")) + Vector2{280, 0});
    Tap(Named("text"));
    PressKey(Key::Tab);
    PressKey(Key::Enter);
    EXPECT_THAT(tapped, ElementsAre("https://a.example/4711", "https://a.example/4711"));
}

} // namespace
