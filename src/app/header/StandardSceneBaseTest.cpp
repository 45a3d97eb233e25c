#include "app/header/StandardSceneBase.h"

#include "app/header/BackButtonModule.h"
#include "app/header/DisableTransitionSceneBase.h"
#include "app/header/TitleHeaderModule.h"
#include "assets/downloads/RequestException.h"
#include "assets/sound/BGMAttribute.h"
#include "assets/sound/SoundPlayer.h"
#include "assets/sound/testing/HeardSounds.h"
#include "assets/testing/LocalResources.h"
#include "engine/audio/testing/TestSounds.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/TextureImage.h"
#include "engine/layout/Layouts.h"
#include "engine/net/RpcError.h"
#include "engine/scene/Scenes.h"
#include "engine/services/standins/ToastStandIn.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/TipsSaveData.h"
#include "framework/popup/testing/PopupTest.h"
#include "framework/scene/SceneManager.h"
#include "framework/scene/testing/StandIns.h"
#include "shared/Player.h"
#include "shared/services/ApiStatusCode.h"
#include "shared/testing/SampleWorld.h"

namespace {

using Mode = BackgroundModule::Mode;
using testing::ElementsAre;

struct PorchPresenter : StandardSceneBase {
    Task<> FinishOpenAsync() override
    {
        co_await StandardSceneBase::FinishOpenAsync();
        tellsNews = true;
    }

    bool tellsNews = false;
};
struct BackPorchPresenter : PorchPresenter {};

struct CellarPresenter : StandardSceneBase {
    Mode BackgroundMode() const override { return Mode::Live; }
    std::string BackgroundTexturePath() const override { return picture; }

    std::string picture;
};

struct GaragePresenter : StandardSceneBase {};

struct RuinPresenter : StandardSceneBase {
    Task<> InitializeAsync() override
    {
        _titleHeaderModule->UpdateData("廢墟", "入口");
        co_await _backgroundModule->ShowAsync(Mode::Live);
        throw std::runtime_error("collapsed");
    }
};

struct NotebookPresenter : DisableTransitionSceneBase {
    bool IsChanged() const override { return isChanged; }

    bool isChanged = false;
};

REGISTER_COMPONENT(PorchPresenter, StandardSceneBase).Mark(BGMAttribute{"bgm_porch"});
REGISTER_COMPONENT(BackPorchPresenter, PorchPresenter);
REGISTER_COMPONENT(CellarPresenter, StandardSceneBase);
REGISTER_COMPONENT(GaragePresenter, StandardSceneBase).Mark(BGMAttribute::StartedByScreen());
REGISTER_COMPONENT(NotebookPresenter, DisableTransitionSceneBase);

class StandardSceneBaseTest : public PopupTest {
protected:
    StandardSceneBaseTest()
    {
        for (const char* name : {"Porch", "BackPorch", "Cellar", "Garage", "Notebook"})
            Layouts::Define(name, fmt::format("<{}Presenter/>", name));
        SampleWorld::StartPlayer();
        TestSounds::InstallSheet("bgm/bgm_porch", {{.LengthMs = -1}});
        TestSounds::InstallSheet("bgm/bgm_0001", {{.LengthMs = -1}});
    }

    static float AlphaOf(Ref<Component> module) { return CanvasGroup::AlphaOf(*module->GetNode()); }
    static bool IsOpen(std::string_view button) { return Named(button)->Get<Button>()->Interactable(); }

    static std::string ShownBackground()
    {
        std::string names;
        for (const Ref<Node>& object : SceneManager::GetModule<BackgroundModule>()->GetNode()->Children())
            names += object->IsActive() ? object->Name() : "";
        return names;
    }

    static void AwaitScreen(std::string_view name)
    {
        StepUntil([name] { return SceneManager::CurrentSceneName() == name; });
    }
};

TEST_F(StandardSceneBaseTest, ScreensCrossFadeWhileTheHeaderStays)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    const Ref<PorchPresenter> porch = FindFirst<PorchPresenter>();
    const Ref<BackButtonModule> back = SceneManager::GetModule<BackButtonModule>();
    EXPECT_EQ(ShownBackground(), "basic");

    const Task<> change = SceneManager::LoadSceneAsync<CellarPresenter>();
    StepUntil([] { return static_cast<bool>(FindFirst<CellarPresenter>()); });
    const Ref<CellarPresenter> cellar = FindFirst<CellarPresenter>();
    EXPECT_EQ(AlphaOf(cellar), 0);
    StepUntil([&] { return AlphaOf(cellar) > 0.3f; });
    EXPECT_NEAR(AlphaOf(porch), 1 - AlphaOf(cellar), 0.001f);
    EXPECT_EQ(AlphaOf(back), 1);

    Await(change);
    EXPECT_EQ(AlphaOf(cellar), 1);
    EXPECT_EQ(ShownBackground(), "live");

    HeardSounds sounds;
    Press("backButton");
    AwaitScreen("Porch");
    EXPECT_THAT(sounds.Take(), ElementsAre(OutgameSE::PrevButton));
    EXPECT_TRUE(back);
}

TEST_F(StandardSceneBaseTest, ScreensWithoutTheirOwnMusicPlayTheMenuMusic)
{
    const auto musicAfter = [](std::string_view screen) {
        Await(SceneManager::DebugStartAsync(std::string(screen)));
        return SoundPlayer::BGM().CurrentCue().SheetName;
    };
    EXPECT_EQ(musicAfter("BackPorch"), "bgm/bgm_porch") << "BackPorch inherits the music of its base class";
    EXPECT_EQ(musicAfter("Garage"), "bgm/bgm_porch") << "Garage starts its music itself";
    EXPECT_EQ(musicAfter("Cellar"), "bgm/bgm_0001");
}

TEST_F(StandardSceneBaseTest, EachScreenShowsItsTipsOnlyTheFirstTimeItOpens)
{
    LocalResources resources({{"ondemand/tips/Porch_00.jpg", LocalResources::Png(4, 2)},
                              {"ondemand/tips/BackPorch_00.jpg", LocalResources::Png(4, 2)}});
    for (const auto& [screen, showsTips] : {std::pair{"Porch", true}, {"BackPorch", true}, {"Porch", false}}) {
        Await(SceneManager::DebugStartAsync(screen));
        StepSeconds(1);
        ASSERT_EQ(Shows("HELP"), showsTips) << screen;
        EXPECT_NE(FindFirst<PorchPresenter>()->tellsNews, showsTips) << "news must not open on top of the tips";
        if (showsTips)
            Press("關閉");
    }
    EXPECT_TRUE(TipsSaveData::Instance().IsDisplayed("BackButtonModule"));
}

TEST_F(StandardSceneBaseTest, ThePlayerCannotGoBackFromAScreenThatTheTutorialNeeds)
{
    using enum Shared::Objects::TutorialPhase;
    struct ShopPresenter : StandardSceneBase {};
    StandIns::Screen<ShopPresenter, StandardSceneBase>("MusicShop");
    Await(SceneManager::DebugStartAsync("Porch"));
    const std::tuple<Shared::Objects::TutorialPhase, const char*, bool> cases[] = {
        {FinishCardUpgrade, "MusicShop", true},
        {FinishBeginning, "MusicShop", true},
        {FinishSetlist, "Garage", true},
        {FinishSetlist, "MusicShop", false},
    };
    for (const auto& [phase, scene, isOpen] : cases) {
        Player::Data->TutorialPhase = phase;
        Await(SceneManager::LoadSceneAsync(scene));
        EXPECT_EQ(IsOpen("backButton"), isOpen) << EnumName(phase) << " " << scene;
    }
    const auto lock = [](auto) { SceneManager::GetModule<BackButtonModule>()->SetInteractable(false); };
    Await(SceneManager::LoadSceneAsync<GaragePresenter>(lock));
    EXPECT_FALSE(IsOpen("backButton")) << "the screen itself has locked the button";
    Await(SceneManager::LoadSceneAsync("MusicShop"));
    PressBackKey();
    EXPECT_EQ(ToastStandIn::Instance().Requests().size(), 1u);
    EXPECT_FALSE(SceneManager::IsLoading());
}

TEST_F(StandardSceneBaseTest, AFailedDownloadWhileGoingBackShowsAMessage)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    const auto failOnReturn = [visits = std::make_shared<int>()](auto) {
        if (++*visits > 1)
            throw Orvel::Network::RequestException(503, "no picture");
    };
    Await(SceneManager::LoadSceneAsync<CellarPresenter>(failOnReturn));
    Await(SceneManager::LoadSceneAsync<GaragePresenter>());

    Press("backButton");
    StepUntil([] { return !SceneManager::IsLoading(); });
    Step();
    ExpectError("no picture");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Garage");
    EXPECT_THAT(ToastStandIn::Instance().Requests(), ElementsAre(testing::HasSubstr("下載還沒有完成")));
}

TEST_F(StandardSceneBaseTest, AnErrorDuringAScreenChangeIsShownAfterwards)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    const Task<> change = SceneManager::LoadSceneAsync<GaragePresenter>();
    const auto status = static_cast<RpcStatus>(Shared::Services::ApiStatusCode::StockNotEnough);
    FailedTask(std::make_exception_ptr(RpcError(status, ""))).Forget();
    Await(change);
    ExpectError("125");
    Acknowledge("道具不足。");
}

TEST_F(StandardSceneBaseTest, LeavingAnEditorWithUnsavedChangesAsksFirst)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    Await(SceneManager::LoadSceneAsync<NotebookPresenter>());
    EXPECT_FALSE(IsOpen("menuButton"));
    PressBackKey();
    AwaitScreen("Porch");
    EXPECT_TRUE(IsOpen("menuButton"));

    Await(SceneManager::LoadSceneAsync<NotebookPresenter>([](auto editor) { editor->isChanged = true; }));
    Press("backButton");
    Press("取消");
    StepSeconds(1);
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Notebook");
    Press("backButton");
    Press("OK");
    AwaitScreen("Porch");
}

TEST_F(StandardSceneBaseTest, AFailedScreenChangeKeepsTheUnsavedChangesWarning)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    Await(SceneManager::LoadSceneAsync<NotebookPresenter>([](auto editor) { editor->isChanged = true; }));
    const auto fail = [](auto) { throw std::runtime_error("no reply"); };
    EXPECT_THROW(Await(SceneManager::LoadSceneAsync<CellarPresenter>(fail)), std::runtime_error);

    EXPECT_FALSE(IsOpen("menuButton"));
    Press("backButton");
    StepSeconds(1);
    EXPECT_TRUE(Shows("不儲存變更內容直接返回。"));
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Notebook");
}

TEST_F(StandardSceneBaseTest, AFailedScreenChangeKeepsTitleAndBackground)
{
    StandIns::Screen<RuinPresenter, StandardSceneBase>("Ruin");
    Await(SceneManager::DebugStartAsync("Porch"));
    SceneManager::GetModule<TitleHeaderModule>()->UpdateData("門廊", "階梯");

    EXPECT_THROW(Await(SceneManager::LoadSceneAsync<RuinPresenter>()), std::runtime_error);
    EXPECT_TRUE(Shows("門廊") && Shows("階梯"));
    EXPECT_EQ(ShownBackground(), "basic");
}

TEST_F(StandardSceneBaseTest, TheTitleChangesOnlyWhenTheNewScreenAppears)
{
    Await(SceneManager::DebugStartAsync("Porch"));
    SceneManager::GetModule<TitleHeaderModule>()->UpdateData("門廊", "階梯");
    const Task<> change = SceneManager::LoadSceneAsync<CellarPresenter>([](auto) {
        SceneManager::GetModule<TitleHeaderModule>()->UpdateData("地下室", "");
        return Delay(1);
    });
    StepSeconds(0.5f);
    EXPECT_TRUE(Shows("門廊") && Shows("階梯"));
    Await(change);
    EXPECT_TRUE(Shows("地下室"));
    EXPECT_FALSE(Shows("階梯"));
}

TEST_F(StandardSceneBaseTest, TheBackgroundShowsTheLastRequestedPicture)
{
    LocalResources resources(
        {{"ondemand/wide.png", LocalResources::Png(4, 2)}, {"ondemand/slow.png", LocalResources::Png(2, 2)}});
    Await(SceneManager::DebugStartAsync("Porch"));
    const Ref<BackgroundModule> background = SceneManager::GetModule<BackgroundModule>();

    Await(background->ShowAsync(Mode::Basic, "ondemand/wide.png"));
    Await(background->ShowAsync(Mode::Keep, "ondemand/slow.png"));
    EXPECT_EQ(ShownBackground(), "texture");

    const Task<> slow = background->ShowAsync(Mode::Texture, "ondemand/slow.png");
    Await(WhenAll(slow, background->ShowAsync(Mode::Texture, "ondemand/wide.png")));
    EXPECT_EQ(background->GetNode()->Find<TextureImage>()->GetTexture()->Width(), 4);

    Await(background->ShowAsync(Mode::None));
    EXPECT_EQ(ShownBackground(), "");

    Await(SceneManager::LoadSceneAsync<CellarPresenter>([](auto screen) { screen->picture = "ondemand/gone.png"; }));
    ExpectError("ondemand/gone.png");
    EXPECT_EQ(ShownBackground(), "basic");
}

} // namespace
