#include "app/links/DeepLinkManager.h"
#include "engine/app/Screen.h"
#include "features/characters/CharacterSceneBase.h"
#include "framework/adv/character/testing/TestModels.h"
#include "framework/scene/SceneManager.h"
#include "master/characters/CharacterMaster.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int Loko = 11;
constexpr int OtherCharacter = 12;

class ClothesTest : public ScreenTest {
protected:
    ClothesTest() { TestModels::Install(); }

    static void OpenWardrobeOf(int characterId)
    {
        Open("Home");
        Await(SceneManager::LoadSceneAsync("CharacterClothSelect",
                                           CharacterSceneBase::With(CharacterMaster::Get(characterId))));
        Rest();
    }

    static void Rest() { ScreenTest::Rest(2); }

    static void ChooseFirstCostume()
    {
        const auto costumes = Named("lying")->FindAll<Button>();
        for (const Ref<Button>& button : costumes) {
            if (button->GetNode()->Name() == "costume") {
                Tap(button);
                return Rest();
            }
        }
    }
};

TEST_F(ClothesTest, ACostumeIsWornOnlyAfterConfirmation)
{
    OpenWardrobeOf(Loko);
    EXPECT_TRUE(Named("defaultWorn"));
    ChooseFirstCostume();
    EXPECT_TRUE(Named("onTrial"));
    EXPECT_THAT(Player::Data->CharacterClothes, IsEmpty());

    PressBackKey();
    Acknowledge("變更的內容不會被儲存", "取消");
    Press("wear");
    Rest();
    EXPECT_TRUE(Named("worn"));
    const auto clothes = Player::Data->CharacterClothes;
    EXPECT_THAT(clothes.Keys(), ElementsAre(Loko));
    ChangePlayer("give 1 Stock 1 1");
    EXPECT_EQ(Player::Data->CharacterClothes, clothes);

    Press("default");
    Rest();
    Press("wear");
    Rest();
    EXPECT_THAT(Player::Data->CharacterClothes, IsEmpty());
    GoBackTo("Home");
}

TEST_F(ClothesTest, LeavingThePortraitScreenRestoresLandscape)
{
    OpenWardrobeOf(Loko);
    Press("turnScreen");
    Rest();
    EXPECT_EQ(Screen::Orientation(), ScreenOrientation::Portrait);
    EXPECT_TRUE(Named("upright") && !Named("menuButton"));
    PressBackKey();
    Rest();
    EXPECT_EQ(Screen::Orientation(), ScreenOrientation::Landscape);

    Press("turnScreen");
    Rest();
    Press("otherCharacter");
    AwaitText(CharacterMaster::Get(OtherCharacter)->FullName);
    Press(CharacterMaster::Get(OtherCharacter)->FullName);
    Rest();
    EXPECT_EQ(Screen::Orientation(), ScreenOrientation::Portrait);
    EXPECT_TRUE(Shows(CharacterMaster::Get(OtherCharacter)->FullName));
    EXPECT_TRUE(Named("upright") && !Named("menuButton"));

    Await(SceneManager::LoadSceneAsync("Home"));
    Rest();
    EXPECT_EQ(Screen::Orientation(), ScreenOrientation::Landscape);
    EXPECT_TRUE(Named("menuButton"));
}

// Hiding the interface also hides the headers, which all screens share. The next screen must show them again.
TEST_F(ClothesTest, AHiddenInterfaceReappearsOnTheNextScreen)
{
    OpenWardrobeOf(Loko);
    Press("hideInterface");
    Rest();
    DeepLinkManager::ParseURL("r2vx://?"
                              + DeepLinkManager::CreateQueryString(DeepLinkManager::DeepLinkTarget::UserProfile, ""));
    DeepLinkManager::Execute();
    AwaitText("要去");
    Press("OK");
    AwaitScreen("UserProfile");
    Rest();
    Press("backButton");
    AwaitScreen("Home");
}

} // namespace
