#include "live/start/PreLiveModule.h"

#include "assets/testing/LocalResources.h"
#include "engine/graphics/Image.h"
#include "engine/graphics/Texture.h"
#include "features/events/stock/EventStockSelectSaveData.h"
#include "features/options/AssistOption.h"
#include "live/modes/SingleLivePresenter.h"
#include "live/start/LiveStartCutinModule.h"
#include "live/start/VoltageMultiplierSaveData.h"
#include "live/testing/LiveTest.h"
#include "master/events/EventMaster.h"

namespace {

class PreLiveModuleTest : public LiveTest {
protected:
    using LiveTest::LiveTest;

    void ShowPanel(int stamina, int multiplier, PreLiveSettings settings = {})
    {
        if (_panel)
            Await(SceneManager::UnloadModuleAsync(_panel));
        ChangePlayer(fmt::format("stamina 1 {}", stamina));
        VoltageMultiplierSaveData().SaveMultiplier(false, multiplier);
        _panel = Await(SceneManager::LoadModuleAsync<PreLiveModule>(
            [settings](Ref<PreLiveModule> panel) { panel->Initialize(settings); }));
    }

    Ref<PreLiveModule> _panel;
};

TEST_F(PreLiveModuleTest, ARehearsalStartsOnlyAfterAConfirmation)
{
    struct Case {
        int Stamina, Multiplier;
        PreLiveSettings Settings;
        const char* Face;
        std::vector<const char*> Presses;
        bool Starts;
        int UseCount;
    };
    const Case cases[]{
        {5, 2, {}, "報酬2倍", {}, true, 2},
        {1, 2, {}, "報酬1倍", {}, true, 1},
        {5, 0, {}, "開始排練", {"Start"}, true, 0},
        {0, 0, {}, "開始排練", {"取消"}, false, 0},
        {0, 2, {}, "LIVE START", {"關閉"}, false, 2},
        {0, 2, {}, "LIVE START", {"排練", "Start"}, true, 0},
        {5, 3, {.IsBattle = true}, "+2", {}, true, 2},
        {5, 1, {.IsBattle = true}, "報酬1倍", {}, true, 0},
        {5, 3, {.IsLesson = true}, "LIVE START", {"Start"}, true, 0},
    };
    for (int index = 0; const Case& each : cases) {
        SCOPED_TRACE(index++);
        ShowPanel(each.Stamina, each.Multiplier, each.Settings);
        EXPECT_TRUE(Shows(each.Face));
        Task<bool> question = _panel->ConfirmStartAsync();
        for (const char* button : each.Presses)
            Press(button);
        EXPECT_EQ(Await(std::move(question)), each.Starts);
        EXPECT_EQ(_panel->VoltageUseCount(), each.UseCount);
    }
}

TEST_F(PreLiveModuleTest, TheStaminaSliderWarnsOfAShortage)
{
    ShowPanel(3, 1);
    Press("multiplier");
    StepSeconds(0.5f);
    EXPECT_FALSE(Shows("電力不足"));
    Drag(CenterOf(Named("slider")), {900, 0});
    EXPECT_EQ(VoltageMultiplierSaveData::Load().Multiplier, 5);
    EXPECT_TRUE(Shows("電力不足"));
    EXPECT_TRUE(Shows("報酬3倍"));
    PressBackKey();
    EXPECT_FALSE(Named("slider"));
}

TEST_F(PreLiveModuleTest, AnEventLiveCostsEventItemsInsteadOfStamina)
{
    const EventMaster* event =
        EventMaster::FirstOrDefault([](const EventMaster* row) { return row->StockAmountPerUse == 10; });
    ShowPanel(5, 2, {.StockUseMaster = event});
    EXPECT_EQ(_panel->BoostUseCount(), 0);
    Task<bool> question = _panel->ConfirmStartAsync();
    Press("取消");
    EXPECT_FALSE(Await(std::move(question)));

    ChangePlayer(fmt::format("give 1 Stock {} 35", event->StockId));
    ShowPanel(0, 2, {.StockUseMaster = event});
    EXPECT_EQ(_panel->BoostUseCount(), 10);
    EXPECT_EQ(TextOf("stock"), "消耗 10 個");
    PressAll({"stock", "80 個"});
    EXPECT_TRUE(Shows("-45"));
    Press("OK");
    StepUntil([this] { return _panel->BoostUseCount() == 20; });
    EXPECT_EQ(TextOf("stock"), "消耗 20 個");
    EXPECT_EQ(EventStockSelectSaveData::Load().Multiplier, 8);
    EXPECT_EQ(_panel->VoltageUseCount(), 0);
    EXPECT_TRUE(Await(_panel->ConfirmStartAsync()));
}

TEST_F(PreLiveModuleTest, TheCutinStaysUntilTheLiveHasOpened)
{
    const auto info = Prepare({Easy});
    Open("Home");
    const double start = Clock::RealTime();
    Await(LiveStartCutinModule::ShowAsync({Player::Data->MainDeckMainCards()[0]->Master()},
                                          SceneManager::CurrentScene()));
    EXPECT_LT(Clock::RealTime() - start, 1.4)
        << "the cut-in must not take longer, because the live loads only afterwards";
    TakeErrors(); // the pictures of the cut-in are not rendered for tests, so they are reported as missing
    StepSeconds(1);
    EXPECT_TRUE(SceneManager::GetModule<LiveStartCutinModule>());
    Start(info);
    EXPECT_FALSE(SceneManager::GetModule<LiveStartCutinModule>());
}

struct AssistPicture {
    static constexpr int Width = 138;

    AssistPicture()
    {
        Resources.Publish(
            {{"ondemand/assist_option_preset/assist_option_preset_000.png", LocalResources::Png(Width, 48)}});
    }

    TestResources Resources;
};

class AssistPictureTest : protected AssistPicture, public PreLiveModuleTest {
protected:
    AssistPictureTest() : PreLiveModuleTest({.Resources = Resources.Folder()}) {}

    static bool ShowsPreset()
    {
        return std::ranges::any_of(Named("assist")->FindAll<Image>(), [](const Ref<Image>& image) {
            return image->GetPicture() && image->GetPicture()->GetTexture()->Width() == Width;
        });
    }
};

TEST_F(AssistPictureTest, APresetsPictureIsNotShownIfTheAssistsChangeWhileItLoads)
{
    _server.Command("file assist_option_preset slow 2");
    ShowPanel(5, 1);
    AssistOption::Current().Tap = true;
    StepSeconds(4);
    EXPECT_FALSE(ShowsPreset());
    AssistOption::Current().Tap = false;
    StepSeconds(1);
    EXPECT_TRUE(ShowsPreset());
}

} // namespace
