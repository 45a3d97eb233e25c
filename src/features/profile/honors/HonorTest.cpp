#include "features/profile/honors/HonorModel.h"
#include "framework/PerLogin.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"

namespace {

using testing::ElementsAre;

class HonorTest : public ScreenTest {
protected:
    static bool CanSave() { return Named("save")->Get<Button>()->IsInteractable(); }
};

TEST_F(HonorTest, AnHonourIsPutIntoASlotAndSaved)
{
    ChangePlayer("give 1 Honor 101 1");
    auto expected = Player::Data->Profile->Honors;
    expected.push_back(101);
    Open("UserProfile");
    Press("changeHonor");
    AwaitScreen("Honor");
    EXPECT_FALSE(CanSave());

    Tap(Named("slot3"));
    Press("DJ道");
    Tap(Named("owned"));
    EXPECT_TRUE(Shows("使用中"));
    Tap(Named("owned"));
    EXPECT_TRUE(CanSave());
    LongPress(Named("owned"));
    Acknowledge("稱號詳細", "關閉");
    Settle();
    Press("save");
    AwaitScreen("UserProfile");
    EXPECT_EQ(Player::Data->Profile->Honors, expected);
}

TEST_F(HonorTest, ThePassHonourIsAvailableOnlyWithThePass)
{
    Open("Honor");
    Press("R2XPASS");
    EXPECT_FALSE(Shows("看過底的人"));
    ChangePlayer("subscribe 1 1");
    EndLogin();
    Open("Honor");
    Press("R2XPASS");
    Tap(Named("owned"));
    Tap(Named("slot3"));
    Press("save");
    StepUntil([] { return std::ranges::count(Player::Data->Profile->Honors, 401) == 1; });
}

TEST_F(HonorTest, LeavingForThePassShopAsksAboutUnsavedChanges)
{
    Open("Honor");
    Tap(Named("slot1"));
    Press("卸下");
    Press("R2XPASS");
    Press("offerPass");
    Acknowledge("不儲存", "取消");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Honor");
    Press("offerPass");
    Acknowledge("不儲存");
    AwaitScreen("DiamondShop");
}

TEST_F(HonorTest, MovingAnHonourToAnEmptySlotDoesNotCountAsAChange)
{
    Player::Data->Inventory.Honors = {3, 999999, 1};
    Player::Data->Profile->Honors = {1};
    const HonorMaster* first = HonorMaster::Get(1);
    const HonorMaster* other = HonorMaster::Get(3);
    HonorModel model(/*hasPass*/ false);
    EXPECT_THAT(model.List(), ElementsAre(other, first));

    model.SelectEquip(0);
    model.Equip(nullptr);
    model.SelectList(first);
    model.SelectEquip(1);
    EXPECT_THAT(model.Equipped(), ElementsAre(nullptr, first, nullptr));
    EXPECT_FALSE(model.HasChangeEquip() || model.SelectedEquipIndex() || model.SelectedListHonor());

    model.SelectEquip(0);
    model.SelectEquip(0);
    model.SelectList(other);
    EXPECT_FALSE(model.HasChangeEquip());
    model.SelectEquip(0);
    EXPECT_TRUE(model.HasChangeEquip());
}

} // namespace
