#include "app/home/HomeNews.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/audio/Audio.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/TextField.h"
#include "features/exchange/ExchangeItemRequiredView.h"
#include "features/options/sounds/LiveSEPackSaveData.h"
#include "features/options/sounds/presets/LiveSEPresetListPopup.h"
#include "features/options/testing/SettingsTest.h"
#include "framework/appbase/Option.h"
#include "framework/list/ListItemViewBase.h"
#include "master/MasterLoader.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"

namespace {

using Orvel::List::ListItemView;
using Shared::Objects::LiveSE;
using Shared::Services::IClubService;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using enum LiveSECategory;

constexpr int Kitchen = 2;
constexpr int LastPack = 7;

class LiveSEScreensTest : public SettingsTest {
protected:
    LiveSEScreensTest()
    {
        // Removes the packs that are newer than these tests. The tests select packs by their position in the list,
        // which begins with the newest pack.
        EditTable<LiveSEPackPurchaseMaster>([](auto& sales) {
            std::erase_if(sales, [](const LiveSEPackPurchaseMaster& sale) { return sale.Id > LastPack; });
        });
        Await(ApiClient::Create<IClubService>().BuyLiveSEAsync(Kitchen));
        ChangePlayer("players");
        Open("Home");
    }

    static Ref<Node> Row(int index) { return Named("presets")->FindAll<ListItemView>().at(index)->GetNode(); }

    static void PressInRow(int index, std::string_view name)
    {
        Settle();
        for (const Ref<Button>& button : Row(index)->FindAll<Button>()) {
            if (button->GetNode()->Name() == name)
                return Tap(button);
        }
    }

    static void Edit(int index)
    {
        OpenSettings<LiveSEPresetListPopup>();
        PressInRow(index, "edit");
        AwaitScreen("LiveSESetting");
    }

    // `index` counts from the newest pack: the power station, the tape, the drops, the drums, the kitchen and the
    // default.
    static void SelectPack(int index) { Tap(Named("packs")->FindAll<ListItemView>().at(index)); }

    static std::vector<std::string> SlotSounds()
    {
        std::vector<std::string> sounds;
        for (const Ref<Button>& slot : Named("slots")->FindAll<Button>())
            sounds.push_back(TextsOf(slot).front());
        return sounds;
    }

    static void TapSlot(int index) { Tap(Named("slots")->FindAll<Button>().at(index)); }
    static LiveSE Stored(int index)
    {
        return Await(ApiClient::Create<IClubService>().GetLiveSEInfoAsync()).LiveSEs[index];
    }
};

TEST_F(LiveSEScreensTest, SavingAPresetMakesItTheActivePreset)
{
    Edit(1);
    SelectPack(4);
    PressAll({"推薦設定", "OK"});
    Settle();
    // A looped sound fits only into the last slot, and other sounds fit into all the other slots.
    Press("鍋蓋");
    TapSlot(6);
    TapSlot(3);
    EXPECT_THAT(SlotSounds(), ElementsAre("筷子", "砧板", "撒鹽", "鍋蓋", "桌面", "抹布", "下油鍋"));
    Fill(Named("presetName"), "宵夜");

    PressBackKey();
    Acknowledge("不儲存變更內容直接返回", "取消");
    Press("儲存並使用");
    AwaitScreen("Home");
    EXPECT_EQ(Stored(1).Name, "宵夜");
    EXPECT_TRUE(Stored(1).IsActive);
    EXPECT_EQ(Player::Data->LiveSEs.at(Scratch), 208);
    ChangePlayer("players");
    EXPECT_EQ(Player::Data->LiveSEs.at(Scratch), 208);
}

TEST_F(LiveSEScreensTest, LeavingAfterATableUpdateDoesNotAskToSaveChanges)
{
    Edit(0);
    Orvel::AssetManagement::MasterLoader::ClearCacheAll(); // as an update of the tables does
    GoBackTo("Home");
}

TEST_F(LiveSEScreensTest, ATooExpensiveSoundPackCannotBeBought)
{
    Edit(0);
    SelectPack(2);
    _server.TakeCalls();
    Press("buy");
    Acknowledge("不足", "關閉");
    EXPECT_THAT(_server.TakeCalls(), IsEmpty());

    Settle();
    SelectPack(3);
    ExpectToPay({{StockMaster::FreeDiamondId, Named("offer")->Find<ExchangeItemRequiredView>()}}, [] {
        Press("buy");
        Acknowledge("300鑽石", "購買");
        Acknowledge("已購買");
        AwaitText("儲存並使用");
    });

    LeaveAndComeBack();
    EXPECT_EQ(TextOf("packName"), "排練室的鼓");
    EXPECT_TRUE(Shows("儲存並使用"));
}

TEST_F(LiveSEScreensTest, ASoundPackRemovedFromSaleCannotBeBought)
{
    Edit(0);
    SelectPack(3);
    EditTable<LiveSEPackPurchaseMaster>([](auto& sales) { sales.clear(); });
    Press("buy");
    Settle();
    EXPECT_FALSE(Named("buy")->Get<Button>()->Interactable());
    SelectPack(2);
    EXPECT_EQ(TextOf("packName"), "地下道的水滴");
}

TEST_F(LiveSEScreensTest, TappingASoundAgainPlaysItForTheNextJudgement)
{
    TestSounds::InstallSheet("se/livese_00000201", {{.Id = 0, .LengthMs = 200}, {.Id = 1, .LengthMs = 200}});
    TestSounds::InstallSheet("se/livese_00000207", {{.Id = 1, .LengthMs = Cue::Endless}});
    const auto heardAfter = [](const std::function<void()>& action) {
        StepSeconds(2);
        action();
        Step(3);
        return TestSounds::PlayingCueIds();
    };
    Edit(0);
    SelectPack(4);
    SoundPlayer::BGM().Dispose();

    EXPECT_THAT(heardAfter([] { Press("筷子"); }), ElementsAre(0));
    EXPECT_THAT(heardAfter([] { Press("筷子"); }), ElementsAre(1));
    EXPECT_THAT(heardAfter([] { TapSlot(0); }), ElementsAre(std::to_underlying(OutgameSE::OK)));
    EXPECT_THAT(heardAfter([] { TapSlot(0); }), ElementsAre(0));

    const Vector2 loop = CenterOf(Labelled("下油鍋"));
    EXPECT_THAT(heardAfter([&] { FingerDown(loop); }), ElementsAre(1));
    EXPECT_THAT(heardAfter([&] { FingerUp(loop); }), IsEmpty());
    TapSlot(6);
    EXPECT_THAT(heardAfter([] { TapSlot(0); }), ElementsAre(0));
}

TEST_F(LiveSEScreensTest, IfTheFilterHidesTheSelectedSoundPackAnotherIsSelected)
{
    const auto columns = [] {
        std::set<float> places;
        for (const Ref<ListItemView>& cell : Named("packs")->FindAll<ListItemView>())
            places.insert(cell->GetRect()->Position().x);
        return places.size();
    };
    Edit(0);
    EXPECT_EQ(TextOf("packName"), "電廠參觀日");
    EXPECT_EQ(columns(), 2);
    LongPress(Named("packs")->FindAll<ListItemView>().at(1));
    Acknowledge("趁還沒變聲", "關閉");
    EXPECT_EQ(TextOf("packName"), "電廠參觀日");
    PressAll({"columns", "sortType", "已持有", "關閉"});
    EXPECT_EQ(TextOf("packName"), "月桃姨的廚房");
    EXPECT_FALSE(LiveSEPackSaveData::Load().IsNew(Kitchen));
    EXPECT_TRUE(LiveSEPackSaveData::Load().HasNewLiveSEPack());

    LeaveAndComeBack();
    EXPECT_EQ(columns(), 1);
    PressAll({"sortType", "角色語音", "關閉"});
    EXPECT_TRUE(Shows("沒有符合"));
    EXPECT_TRUE(Shows("儲存並使用"));
}

TEST_F(LiveSEScreensTest, ViewingEverySoundPackRemovesTheMarkFromTheClubButton)
{
    Edit(0);
    const auto packs = Named("packs")->FindAll<ListItemView>().size();
    for (std::size_t index = 0; index < packs; ++index) {
        EXPECT_EQ(HomeNews::IsMarked(HomeButton::Club), index + 1 < packs) << index;
        SelectPack(static_cast<int>(index));
    }
    EXPECT_FALSE(HomeNews::IsMarked(HomeButton::Club));
}

TEST_F(LiveSEScreensTest, TheMusicIsQuieterWhileTheScreenIsOpen)
{
    Edit(0);
    StepSeconds(1);
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(SoundCategory::Music), 0.2f * Option::DefaultVolume);
    GoBackTo("Home");
    StepSeconds(1);
    EXPECT_FLOAT_EQ(Audio::CategoryVolume(SoundCategory::Music), Option::DefaultVolume);
}

TEST_F(LiveSEScreensTest, APresetNameTypedWhileAnotherIsBeingSavedIsSavedToo)
{
    OpenSettings<LiveSEPresetListPopup>();
    Settle();
    const std::string former = Stored(1).Name;
    _server.Command("delay SetLiveSEPresetAsync 1");
    for (const int row : {0, 1}) {
        Tap(Row(row)->Find<TextField>());
        TypeText("雨");
    }
    StepSeconds(2);
    PressKey(Key::Enter);
    StepSeconds(2);
    EXPECT_NE(Stored(1).Name, former);
}

TEST_F(LiveSEScreensTest, ATypedNameIsSavedWhenTheListCloses)
{
    OpenSettings<LiveSEPresetListPopup>();
    const auto popup = FindFirst<LiveSEPresetListPopup>();
    const Vector2 next = CenterOf(Row(1)->Find<TextField>());
    Tap(Row(0)->Find<TextField>());
    TypeText("雨");
    FingerDown(next);
    Step(3);
    PressKey(Key::Escape);
    StepSeconds(1);
    EXPECT_FALSE(popup);
    FingerUp(next);
    Settle();
    EXPECT_EQ(Stored(0).Name, "設定 1雨");
}

TEST_F(LiveSEScreensTest, PresetsCanBeAppliedResetAndRenamed)
{
    LiveSE second = Stored(1);
    second.LiveSEIds[Tap1] = 201;
    Await(ApiClient::Create<IClubService>().SetLiveSEPresetAsync(second));
    OpenSettings<LiveSEPresetListPopup>();

    PressInRow(1, "apply");
    StepUntil([] { return std::ranges::count(TextsOf(Row(1)), "套用中") == 1; });
    EXPECT_THAT(TextsOf(Row(0)), Contains("套用"));
    EXPECT_EQ(Player::Data->LiveSEs.at(Tap1), 201);

    PressInRow(1, "reset");
    _server.TakeCalls();
    CloseBy("OK");
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IClubService/SetLiveSEPresetAsync", "IClubService/SetLiveSEAsync"));
    EXPECT_THAT(TextsOf(Row(1)), Contains("叩"));
    EXPECT_EQ(Player::Data->LiveSEs.at(Tap1), 101);

    Fill(Row(0)->Find<TextField>(), "一二三四五六七八九十百");
    Acknowledge("1個字到10個字為止");
    Settle();
    EXPECT_EQ(Row(0)->Find<TextField>()->Text(), "設定 1");
    Fill(Row(0)->Find<TextField>(), "安靜的");
    Rest();
    EXPECT_EQ(Stored(0).Name, "安靜的");
}

TEST_F(LiveSEScreensTest, ScrollingWhileTypingANameDoesNotRenameAnotherPreset)
{
    const std::string last = Stored(9).Name;
    OpenSettings<LiveSEPresetListPopup>();
    Tap(Row(0)->Find<TextField>());
    TypeText("安靜");
    TurnWheel(Named("presets"), -50);
    Rest();
    PressKey(Key::Enter);
    Rest();
    EXPECT_EQ(Stored(0).Name, "設定 1安靜");
    EXPECT_EQ(Stored(9).Name, last);
}

TEST_F(LiveSEScreensTest, TheEditorShowsTheNameTypedInTheList)
{
    OpenSettings<LiveSEPresetListPopup>();
    Tap(Row(1)->Find<TextField>());
    TypeText("夜");
    PressInRow(1, "edit");
    AwaitScreen("LiveSESetting");
    SelectPack(5);
    EXPECT_EQ(Named("presetName")->Find<TextField>()->Text(), "設定 2夜");
}

TEST_F(LiveSEScreensTest, ExpiredOrUnknownSoundsAreReplacedByDefaults)
{
    Player::Data->LiveSEs[Tap1] = 701;
    Player::Data->LiveSEs[Tap2] = 99999;
    OpenPopupAsync<LiveSEPresetListPopup>().Forget();
    Acknowledge("已超過使用期限");
    EXPECT_EQ(Player::Data->LiveSEs.at(Tap1), 101);
    EXPECT_EQ(Player::Data->LiveSEs.at(Tap2), 102);
}

} // namespace
