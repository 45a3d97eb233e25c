#include "engine/canvas/Rect.h"
#include "engine/widgets/FindWidget.h"
#include "features/multi/connection/MadeUpRoom.h"
#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/stamps/StampFavoriteModel.h"
#include "features/stamps/StampIcon.h"
#include "features/stamps/StampModule.h"
#include "master/MasterLoader.h"
#include "net/ApiClient.h"
#include "net/testing/ScreenTest.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

using testing::ElementsAre;

namespace {

class StampsTest : public ScreenTest {
protected:
    static Ref<StampIcon> IconIn(std::string_view grid, int index)
    {
        auto icons = Named(grid)->Children();
        std::erase_if(icons, [](const Ref<Node>& icon) { return !icon->IsActive(); });
        return icons.at(index)->Get<StampIcon>();
    }

    static void TapIcon(std::string_view grid, int index)
    {
        StepUntil([&] { return CanReach(IconIn(grid, index)->GetNode()->Find<Button>()); });
        Tap(IconIn(grid, index));
    }

    void EnterRoom()
    {
        Open("Home");
        _holder = Await(SceneManager::LoadModuleAsync<MultiConnectionHolderModule>());
        MadeUpRoom::CreateRouletteMock(*_holder);
        _module = Await(SceneManager::LoadModuleAsync<StampModule>());
        const auto areas = Show(R"(<Node><Node size="100" pos="-400 0"/><Node size="100" pos="400 0"/></Node>)");
        _left = areas->Child(0)->GetRect();
        _right = areas->Child(1)->GetRect();
    }

    std::vector<Ref<Node>> ShownStamps() const
    {
        auto images = _module->GetNode()->Children();
        std::erase_if(images, [](const Ref<Node>& image) { return !image->IsActive(); });
        return images;
    }

    static bool LiesIn(Ref<Node> image, Ref<Rect> area) { return area->WorldBounds().Contains(CenterOf(image)); }

    Ref<MultiConnectionHolderModule> _holder;
    Ref<StampModule> _module;
    Ref<Rect> _left, _right;
};

TEST_F(StampsTest, TapsPlaceAndSwapFavouriteStamps)
{
    // Taps below 100 are ids of stamps, which are tapped on the page. Taps from 100 on are slots: 100 is slot 0.
    struct Case {
        std::vector<int> Taps, Slots;
    };
    const Case cases[] = {
        {{100, 100, 4}, {1, 2, 3, 0, 0}}, {{103, 104, 5}, {1, 2, 3, 0, 5}}, {{3, 100}, {3, 2, 1, 0, 0}},
        {{5, 2}, {1, 5, 3, 0, 0}},        {{4, 5, 103}, {1, 2, 3, 5, 0}},   {{100, 104}, {0, 2, 3, 0, 1}},
    };
    Player::Data->FavoriteStamps = {1, 2, 3, 999};
    for (auto [taps, slots] : cases) {
        StampFavoriteModel model;
        EXPECT_FALSE(model.HasChangeFavoriteStamp());
        Orvel::AssetManagement::MasterLoader::ClearCacheAll(); // as an update of the tables does
        const auto page = model.Pages().front();
        for (const int tap : taps)
            model.Tap(tap < 100 ? *std::ranges::find(page, tap, &StampMaster::Id)
                                : model.FavoriteStamps().at(tap - 100));
        slots.resize(8);
        EXPECT_EQ(model.FavoriteIds(), slots) << testing::PrintToString(taps);
    }
}

TEST_F(StampsTest, FavouritesChangeOnlyAfterTheServerAcceptsThem)
{
    Player::Data->FavoriteStamps = {2, 3};
    Open("StampFavorite");
    TapIcon("slots", 0);
    Press("稀有");
    EXPECT_TRUE(IconIn("slots", 0)->IsSelected());
    Press("remove");
    TapIcon("slots", 1);
    TapIcon("slots", 4);
    PressBackKey();
    Press("取消");

    _server.Command("fail EditFavoriteStampsAsync 203");
    Press("decide");
    AwaitText("確認");
    Press("OK");
    EXPECT_THAT(Player::Data->FavoriteStamps, ElementsAre(2, 3));

    Press("decide");
    AwaitScreen("Home");
    EXPECT_THAT(Player::Data->FavoriteStamps, ElementsAre(0, 0, 0, 0, 3, 0, 0, 0));
    const auto stored = Await(ApiClient::Create<Shared::Services::IUserService>().GetFullUserInfoAsync());
    EXPECT_THAT(stored->FavoriteStamps, ElementsAre(0, 0, 0, 0, 3, 0, 0, 0));
}

TEST_F(StampsTest, AResetEmptiesEverySlot)
{
    Player::Data->FavoriteStamps = {2, 3};
    Open("StampFavorite");
    Press("reset");
    AwaitText("重置你最愛的貼圖");
    Press("OK");
    StepUntil([] { return !Named("reset")->Get<Button>()->IsInteractable(); });
    EXPECT_EQ(IconIn("slots", 1)->Model()->Id, 0);
}

TEST_F(StampsTest, TheHistoryListsTheLastSixteenDifferentStamps)
{
    for (const int id : {5, 999, 7, 3, 5})
        StampSelectModel().AddHistory(id);
    EXPECT_THAT(StampSelectModel().GetStampHistory(), ElementsAre(StampMaster::Get(5), StampMaster::Get(3)))
        << "stamp 7 belongs to another account, so it must not be listed";
    for (int id = 100; id < 115; ++id)
        StampSelectModel().AddHistory(id);
    EXPECT_THAT(StampSelectModel().GetStampHistory(), ElementsAre(StampMaster::Get(5)));
}

TEST_F(StampsTest, TheFavouritesTabSavedByAnOlderVersionStaysChosen)
{
    StampSelectSaveData old;
    old.LastSelectCategory = StampTabCategory::Collabo;
    old.SaveData::Save();
    EXPECT_EQ(StampSelectSaveData::Load().LastSelectCategory, StampTabCategory::Favorites);
    StampSelectSaveData::Load().Save();
    EXPECT_EQ(StampSelectSaveData::Load().LastSelectCategory, StampTabCategory::Favorites);
}

TEST_F(StampsTest, ASentStampAppearsNextToItsSender)
{
    StampSelectSaveData saved;
    saved.LastSelectCategory = StampTabCategory::Collabo;
    saved.StampHistory = {1, 2, 3, 4, 6, 7, 8, 9, 10, 11, 12, 5};
    saved.Save();
    Player::Data->Inventory.Stamps = {7, 9, 10, 11};
    EnterRoom();
    Await(_module->InitializeAsync(_holder, {_left, _right}));
    Press("openStamps");
    EXPECT_FALSE(Shows("合作"));
    EXPECT_EQ(StampSelectSaveData::Load().LastSelectCategory, StampTabCategory::Common);

    PressBackKey();
    StepSeconds(1);
    EXPECT_FALSE(FindWidget("最愛"));
    Press("openStamps");

    Press("最愛");
    EXPECT_TRUE(Shows("沒有最愛的貼圖。"));
    Press("紀錄");
    Press("nextStamps");
    StepSeconds(1);
    TapAt(CenterOf(Named("stampPages")) + Vector2{-20, 0});
    ASSERT_EQ(ShownStamps().size(), 1u);
    EXPECT_TRUE(LiesIn(ShownStamps()[0], _left));
    EXPECT_EQ(StampSelectSaveData::Load().StampHistory.front(), 5);
}

TEST_F(StampsTest, AStampWithAnUnknownSenderOrPictureIsNotShown)
{
    EnterRoom();
    Await(_module->InitializeAsync(_holder, {_left, _right}));
    Await(_module->InitializeAsync(_holder, {_right, _left}));
    const auto& users = _holder->Users();
    auto& pushes = _holder->Receiver().OnReceiveStamp;
    pushes.Emit({987654, 1});
    pushes.Emit({users[3].Id, 1});
    pushes.Emit({users[1].Id, 999});
    EXPECT_TRUE(ShownStamps().empty());

    pushes.Emit({users[1].Id, 1});
    ASSERT_EQ(ShownStamps().size(), 1u);
    EXPECT_TRUE(LiesIn(ShownStamps()[0], _left));
    for (int count = 0; count < 8; ++count)
        pushes.Emit({users[0].Id, 2});
    ASSERT_EQ(ShownStamps().size(), 8u);
    EXPECT_TRUE(LiesIn(ShownStamps()[0], _right));

    Await(SceneManager::UnloadModuleAsync(_module));
    EXPECT_FALSE(Named("openStamps"));
}

TEST_F(StampsTest, TheStampButtonDoesNotMoveAfterItHasAppeared)
{
    EnterRoom();
    const Task<> loading = _module->InitializeAsync(_holder, {_left}, StampModule::ButtonPlace::Corner);
    StepUntil([] { return bool(Named("openStamps")); });
    const Vector2 first = CenterOf(Named("openStamps"));
    ASSERT_TRUE(loading.IsRunning());
    Await(loading);
    EXPECT_EQ(CenterOf(Named("openStamps")), first);
}

TEST_F(StampsTest, TheStampButtonDisappearsIfThePlayerLeavesWhileItLoads)
{
    EnterRoom();
    const Task<> loading = _module->InitializeAsync(_holder, {_left});
    Await(SceneManager::UnloadModuleAsync(_module));
    Await(loading);
    StepUntil([] { return !Named("openStamps"); });
}

} // namespace
