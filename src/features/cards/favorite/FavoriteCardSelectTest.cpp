#include "features/cards/favorite/FavoriteCardSelectModel.h"
#include "features/cards/favorite/FavoriteCardSelectPresenter.h"
#include "features/cards/testing/CardScreenTest.h"
#include "shared/Player.h"

using testing::ElementsAre;

namespace {

class FavoriteCardSelectTest : public CardScreenTest {
protected:
    static void OpenFavorites()
    {
        Open<FavoriteCardSelectPresenter>(
            [model = std::make_shared<FavoriteCardSelectModel>()](auto screen) { screen->Initialize(model); });
    }

    static std::vector<int> ShownSlots()
    {
        std::vector<int> ids;
        for (const Ref<CardIcon>& icon : Named("favorites")->FindAll<CardIcon>())
            ids.push_back(icon->Card() ? icon->Card()->Id : 0);
        return ids;
    }
};

TEST_F(FavoriteCardSelectTest, ThePlayerCanTapEitherTheCardOrItsSlotFirst)
{
    OpenFavorites();
    EXPECT_FALSE(Listed(Loko)->Interactable());
    TapListed(Amo);
    TapNamed("slot2");
    TapNamed("slot4");
    TapListed(Zheng);
    TapNamed("profileSlot");
    TapNamed("slot2");
    EXPECT_THAT(ShownSlots(), ElementsAre(Amo, 0, Loko, 0, Zheng));
    TapNamed("slot4");
    Press("移除");
    Press("決定");
    AwaitScreen("Home");

    Await(Player::InitializeAsync());
    OpenFavorites();
    EXPECT_THAT(ShownSlots(), ElementsAre(Amo, 0, Loko, 0, 0));
}

TEST_F(FavoriteCardSelectTest, SavingFavouritesKeepsTheProfileCardChosenOnAnotherScreen)
{
    OpenFavorites();
    TapListed(Amo);
    TapNamed("slot2");
    TapListed(Xiaoman);
    LongPress(Listed(Xiaoman));
    AwaitScreen("CardDetail");
    Press("設為個人資訊成員");
    Settle();
    GoBackTo("FavoriteCardSelect");
    TapNamed("slot3");
    EXPECT_THAT(ShownSlots(), ElementsAre(Xiaoman, 0, Amo, 0, 0));
    Press("決定");
    AwaitScreen("Home");
    EXPECT_EQ(Player::Data->Profile->ProfileCard->Id, Xiaoman);
}

TEST_F(FavoriteCardSelectTest, ReturningToAnEarlierScreenShowsTheSavedFavorites)
{
    OpenFavorites();
    Await(SceneManager::LoadSceneAsync("StockList"));
    OpenFavorites();
    TapListed(Amo);
    TapNamed("slot2");
    Press("決定");
    AwaitScreen("StockList");
    GoBackTo("FavoriteCardSelect");
    EXPECT_THAT(ShownSlots(), ElementsAre(Loko, 0, Amo, 0, 0));
}

TEST_F(FavoriteCardSelectTest, LeavingWithUnsavedChangesAsksFirstAndDiscardsThem)
{
    OpenFavorites();
    Press("也包含主要組合的成員");
    PressBackKey();
    Acknowledge("不儲存變更內容直接返回。");
    AwaitScreen("Home");
    EXPECT_TRUE(FavoriteCardSaveData::Load().IncludeMainDeck());
}

} // namespace
