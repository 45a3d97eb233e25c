#include "framework/scene/SceneManager.h"

#include "assets/downloads/RequestException.h"
#include "engine/layout/Layouts.h"
#include "engine/net/RpcError.h"
#include "engine/scene/Scenes.h"
#include "engine/testing/EngineTest.h"
#include "framework/input/InputBlockController.h"
#include "framework/scene/DebugStarterBase.h"
#include "framework/scene/ModuleBase.h"
#include "framework/scene/SceneFiles.h"

#include <fmt/ranges.h>

namespace {

using Orvel::Scene::ToSceneName;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

std::vector<std::string> steps;
std::set<std::string> failingSteps;
bool isConnected = true;

// Notes each step in `steps`, as in "Red.open", and fails in the steps that `failingSteps` names.
class Traced : public ModuleBase {
public:
    Task<> InitializeAsync() override { return StepAsync("initialize"); }
    Task<> OpenAsync() override { return StepAsync("open"); }
    Task<> CloseAsync() override { return StepAsync("close"); }
    Task<> FinishOpenAsync() override { return StepAsync(IsInitialized() ? "finish" : "finishTooEarly"); }
    Task<> OnChangeSceneAsync() override { return StepAsync("change"); }
    void OnChangeSceneFailed() override { Note("changeFailed"); }

    int parameter = 0;

protected:
    void OnDestroy() override { Note("unload"); }

private:
    const std::string& Note(const std::string& step) { return steps.emplace_back(ToSceneName(GetType()) + "." + step); }

    Task<> StepAsync(std::string step)
    {
        const bool fails = failingSteps.contains(Note(step));
        co_await NextFrame();
        if (fails && !isConnected)
            throw RpcError(RpcStatus::Unavailable, "cannot " + step);
        if (fails)
            throw std::runtime_error("cannot " + step);
    }
};

struct OneModule : Traced {};
struct TwoModule : Traced {};
struct ThreeModule : Traced {};
struct VeilModule : Traced {};

struct RedPresenter : Traced {
    ModuleField<OneModule> one{this, "one"};
    ModuleField<TwoModule> two{this, "two"};
};

struct UsesThree : Traced {
    ModuleField<ThreeModule> three{this, "three"};
};

struct GreenPresenter : UsesThree {
    ModuleField<TwoModule> two{this, "two"};
};

struct BlueScenePresenter : Traced {
    ModuleField<TwoModule> two{this, "two", {.ForceUnload = true}};
    ModuleField<VeilModule> veil{this, "veil"};
};

struct FlashPresenter : Traced {};

struct GreenStarter : DebugStarterBase<GreenPresenter> {
    Task<> AwakeAsync() override
    {
        co_await NextFrame();
        madeUp += 7;
    }

    Task<> InitializeAsync(Ref<GreenPresenter> screen) override
    {
        screen->parameter = madeUp++;
        return {};
    }

    int madeUp = 0;
};

REGISTER_COMPONENT(OneModule, ModuleBase);
REGISTER_COMPONENT(TwoModule, ModuleBase);
REGISTER_COMPONENT(ThreeModule, ModuleBase);
REGISTER_COMPONENT(VeilModule, ModuleBase);
REGISTER_COMPONENT(RedPresenter, ModuleBase);
REGISTER_COMPONENT(GreenPresenter, ModuleBase);
REGISTER_COMPONENT(BlueScenePresenter, ModuleBase);
REGISTER_COMPONENT(FlashPresenter, ModuleBase).Mark(IgnoreBackSceneAttribute{});
REGISTER_COMPONENT(GreenStarter);

class SceneManagerTest : public EngineTest {
protected:
    SceneManagerTest()
    {
        for (const char* name : {"OneModule", "TwoModule", "ThreeModule", "VeilModule", "RedPresenter",
                                 "BlueScenePresenter", "FlashPresenter"})
            Layouts::Define(ToSceneName(Type::Named(name)), fmt::format("<{}/>", name));
        Layouts::Define("Green", "<GreenPresenter><with><GreenStarter/></with></GreenPresenter>");
    }

    static void StartWithRed()
    {
        Await(SceneManager::DebugStartAsync("Red"));
        steps.clear();
    }

    template <class T> static Task<> OpenWith(int parameter)
    {
        return SceneManager::LoadSceneAsync<T>([parameter](Ref<T> screen) { screen->parameter = parameter; });
    }

    static std::string Steps() { return fmt::format("{}", fmt::join(std::exchange(steps, {}), " ")); }
    static int Parameter() { return SceneManager::CurrentScene().As<Traced>()->parameter; }

    static std::vector<std::string> Stack()
    {
        std::vector<std::string> names;
        for (const Type type : SceneManager::BackSceneStack())
            names.push_back(ToSceneName(type));
        return names;
    }

    static std::vector<std::string> Scenes()
    {
        std::vector<std::string> names;
        for (const Ref<LoadedScene>& scene : LoadedScene::All())
            names.push_back(scene->Name());
        return {names.begin() + 1, names.end()};
    }
};

TEST_F(SceneManagerTest, AScreenChangeRunsItsStepsInOrder)
{
    StartWithRed();
    const Ref<TwoModule> shared = SceneManager::GetModule<TwoModule>();
    Await(SceneManager::LoadModuleAsync<VeilModule>());
    EXPECT_EQ(Steps(), "Veil.initialize Veil.open Veil.finish");
    SceneManager::OnOpened.Add(Owner::Program(), [] { steps.push_back("opened:" + SceneManager::CurrentSceneName()); });

    const Task<> change = SceneManager::LoadSceneAsync<GreenPresenter>([](Ref<GreenPresenter> screen) {
        EXPECT_TRUE(screen->three);
        EXPECT_EQ(SceneManager::CurrentSceneName(), "Red");
        steps.emplace_back("initializer");
        return Delay(0.1f);
    });
    EXPECT_TRUE(InputBlockController::IsBlocking());
    Await(change);

    EXPECT_EQ(Steps(), "Two.change Three.initialize Three.change Green.initialize initializer "
                       "Three.open Green.open One.close Veil.close Red.close One.unload Veil.unload Red.unload "
                       "Three.finish Green.finish opened:Green");
    EXPECT_EQ(SceneManager::CurrentScene().As<GreenPresenter>()->two.Get(), shared.Get());
    EXPECT_FALSE(InputBlockController::IsBlocking());
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green"));
}

TEST_F(SceneManagerTest, InputStaysBlockedUntilTheNewScreenHasOpened)
{
    StartWithRed();
    const Task<> change =
        SceneManager::LoadSceneAsync<GreenPresenter>([](auto) { InputBlockController::ForceRelease(); });
    StepUntil([] { return std::ranges::count(steps, "Green.open") > 0; });
    EXPECT_TRUE(InputBlockController::IsBlocking());
    Await(change);
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

TEST_F(SceneManagerTest, AScreenChangeReusesModulesUnlessMarkedForUnloading)
{
    StartWithRed();
    const Ref<TwoModule> former = SceneManager::GetModule<TwoModule>();
    const Ref<VeilModule> veil = Await(SceneManager::LoadModuleAsync<VeilModule>());
    const Ref<ThreeModule> lasting = Await(SceneManager::LoadModuleAsync<ThreeModule>(nullptr, false));

    Await(SceneManager::LoadSceneAsync("BlueScenePresenter"));
    EXPECT_FALSE(former);
    EXPECT_TRUE(veil);
    EXPECT_THAT(Scenes(), ElementsAre("Veil", "Three", "Blue", "Two"));

    Await(SceneManager::UnloadModuleAsync(lasting));
    Await(SceneManager::UnloadModuleAsync(veil));
    EXPECT_THAT(Scenes(), ElementsAre("Blue", "Two"));
    EXPECT_FALSE(SceneManager::GetModule<VeilModule>());
}

TEST_F(SceneManagerTest, GoingBackReopensAScreenWithItsOriginalParameters)
{
    StartWithRed();
    // The four changes of screen are requested at the same time, and run one after the other.
    Await(WhenAll(OpenWith<GreenPresenter>(1), OpenWith<GreenPresenter>(2), OpenWith<FlashPresenter>(3),
                  OpenWith<BlueScenePresenter>(4)));
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green", "Green", "Blue"));

    Await(SceneManager::BackAsync());
    EXPECT_EQ(Parameter(), 2);
    Await(SceneManager::BackAsync());
    Await(WhenAll(SceneManager::ReloadActiveSceneAsync(), SceneManager::ReloadActiveSceneAsync()));
    EXPECT_EQ(Parameter(), 1);
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green"));
    EXPECT_THAT(Scenes(), ElementsAre("Two", "Three", "Green"));
}

TEST_F(SceneManagerTest, GoingBackToAnUnvisitedScreenOpensIt)
{
    StartWithRed();
    Await(WhenAll(OpenWith<GreenPresenter>(1), OpenWith<BlueScenePresenter>(2)));

    Await(SceneManager::BackToAsync<GreenPresenter>([](Ref<GreenPresenter> screen) { screen->parameter = 9; }));
    EXPECT_EQ(Parameter(), 1);
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green"));

    Await(SceneManager::BackToAsync<BlueScenePresenter>([](auto screen) { screen->parameter = 9; }));
    EXPECT_EQ(Parameter(), 9);
    EXPECT_THAT(Stack(), ElementsAre("Blue"));

    EXPECT_FALSE(Await(SceneManager::BackToAsync([](Type) { return false; })));
    EXPECT_THAT(Stack(), IsEmpty());
}

TEST_F(SceneManagerTest, ALoadingErrorKeepsTheOldScreen)
{
    StartWithRed();
    for (const char* failing : {"Two.change", "Three.initialize", "Three.change", "Green.initialize"}) {
        failingSteps = {failing};
        EXPECT_THROW(Await(OpenWith<GreenPresenter>(1)), std::runtime_error) << failing;

        const std::string taken = Steps();
        EXPECT_THAT(taken, testing::EndsWith("Green.unload Two.changeFailed"));
        EXPECT_THAT(taken, testing::Not(HasSubstr("close")));
        EXPECT_THAT(Scenes(), ElementsAre("Red", "One", "Two"));
        EXPECT_THAT(Stack(), ElementsAre("Red"));
        EXPECT_FALSE(InputBlockController::IsBlocking() || SceneManager::IsLoading());
    }

    failingSteps = {};
    const Task<> cancelled = SceneManager::LoadSceneAsync<GreenPresenter>([](auto) { return CancelledTask(); });
    StepUntil([&] { return cancelled.IsCancelled(); });
    EXPECT_THAT(Scenes(), ElementsAre("Red", "One", "Two"));

    Layouts::Define("Three", "<Node/>");
    EXPECT_THROW(Await(OpenWith<GreenPresenter>(1)), std::runtime_error);
    EXPECT_THROW(Await(SceneManager::LoadSceneAsync("Canvas")), std::invalid_argument);
    failingSteps = {"Veil.open"};
    EXPECT_THROW(Await(SceneManager::LoadModuleAsync<VeilModule>()), std::runtime_error);
    EXPECT_THAT(Scenes(), ElementsAre("Red", "One", "Two"));
}

TEST_F(SceneManagerTest, AConnectionErrorWhileGoingBackKeepsTheHistory)
{
    isConnected = false;
    StartWithRed();
    EXPECT_THROW(Await(SceneManager::BackAsync()), std::logic_error);
    Await(WhenAll(OpenWith<GreenPresenter>(1), OpenWith<BlueScenePresenter>(2)));
    failingSteps = {"Red.initialize", "Green.initialize", "Flash.initialize"};

    EXPECT_THROW(Await(SceneManager::BackAsync()), std::runtime_error);
    EXPECT_THROW(Await(SceneManager::BackToAsync<RedPresenter>()), std::runtime_error);
    EXPECT_THROW(Await(SceneManager::BackToAsync<FlashPresenter>()), std::runtime_error);
    EXPECT_THROW(SceneManager::DropSceneStack([](Type) { return false; }), std::logic_error);
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green", "Blue"));

    SceneManager::DropSceneStack([](Type type) { return type == Type::Of<GreenPresenter>(); });
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green"));
}

TEST_F(SceneManagerTest, GoingBackForgetsAScreenOnlyIfItsFilesAreMissing)
{
    using Orvel::Network::RequestException;
    for (const std::uint32_t code : {0u, 503u, RequestException::CannotStore, RequestException::NotFound}) {
        StartWithRed();
        const auto failOnReturn = [visits = std::make_shared<int>(), code](auto) {
            if (++*visits > 1)
                throw RequestException(code, "no picture");
        };
        Await(WhenAll(SceneManager::LoadSceneAsync<GreenPresenter>(failOnReturn), OpenWith<RedPresenter>(3)));
        const Task<> back = SceneManager::BackAsync();
        StepUntil([&back] { return !back.IsRunning(); });
        EXPECT_EQ(back.IsFailed(), code != RequestException::NotFound) << code;
        EXPECT_EQ(SceneManager::ExistsInStack(Type::Of<GreenPresenter>()), code != RequestException::NotFound) << code;
        SceneManager::ClearBackSceneStack();
    }
    ExpectError("no picture");
}

TEST_F(SceneManagerTest, GoingBackSkipsScreensThatFailToOpen)
{
    StartWithRed();
    const auto keepAwayOnReturn = [visits = std::make_shared<int>()](auto) {
        return ++*visits > 1 ? CancelledTask() : Task<>();
    };
    Await(WhenAll(OpenWith<GreenPresenter>(1), SceneManager::LoadSceneAsync<BlueScenePresenter>(keepAwayOnReturn),
                  OpenWith<GreenPresenter>(2), OpenWith<RedPresenter>(3)));
    failingSteps = {"Green.initialize"};
    Await(SceneManager::BackAsync());
    EXPECT_THAT(Stack(), ElementsAre("Red"));
    ExpectError("cannot initialize");

    failingSteps = {};
    Await(WhenAll(OpenWith<GreenPresenter>(1), OpenWith<RedPresenter>(3)));
    failingSteps = {"Green.initialize"};
    EXPECT_FALSE(Await(SceneManager::BackToAsync([](Type type) { return type == Type::Of<GreenPresenter>(); })));
    ExpectError("cannot initialize");
    EXPECT_THAT(Stack(), IsEmpty());
}

TEST_F(SceneManagerTest, AScreenMayOpenAnotherOneWhenThePlayerGoesBackToIt)
{
    StartWithRed();
    const auto leadOn = [visits = std::make_shared<int>()](auto) {
        if (++*visits == 1)
            return Task<>();
        SceneManager::LoadSceneAsync<BlueScenePresenter>().Forget();
        return CancelledTask();
    };
    Await(WhenAll(SceneManager::LoadSceneAsync<GreenPresenter>(leadOn), OpenWith<RedPresenter>(3)));
    const Task<> back = SceneManager::BackAsync();
    StepUntil([] { return SceneManager::CurrentSceneName() == "Blue"; });
    EXPECT_TRUE(back.IsCancelled());
    EXPECT_THAT(Stack(), ElementsAre("Red", "Green", "Red", "Blue"));
}

TEST_F(SceneManagerTest, AHistoryClearedWhileGoingBackStaysEmptyAfterAnError)
{
    StartWithRed();
    isConnected = false;
    Await(OpenWith<GreenPresenter>(1));
    failingSteps = {"Red.initialize"};
    const Task<> back = SceneManager::BackAsync();
    SceneManager::ClearBackSceneStack();
    EXPECT_THROW(Await(back), std::runtime_error);
    EXPECT_THAT(Stack(), IsEmpty());
}

TEST_F(SceneManagerTest, AScreenChangeFinishesEvenIfAModuleFailsToOpen)
{
    StartWithRed();
    failingSteps = {"Three.open", "Red.close"};
    Await(OpenWith<GreenPresenter>(1));

    ExpectError("cannot open");
    ExpectError("cannot close");
    EXPECT_EQ(SceneManager::CurrentSceneName(), "Green");
    EXPECT_THAT(Scenes(), ElementsAre("Two", "Green", "Three"));
}

Task<> LoadVeilAsync()
{
    co_await SceneManager::LoadModuleAsync<VeilModule>();
}

TEST_F(SceneManagerTest, AnOverlayLastsUntilTheNextScreenChange)
{
    StartWithRed();
    Await(SceneManager::LoadSceneAsync<GreenPresenter>([](auto) { return LoadVeilAsync(); }));
    const Ref<VeilModule> veil = SceneManager::GetModule<VeilModule>();
    EXPECT_TRUE(veil);

    Await(SceneManager::BackAsync());
    EXPECT_FALSE(veil);
}

TEST_F(SceneManagerTest, TheFirstScreenChangeClosesTheInitialScreen)
{
    EXPECT_THROW(Await(OpenWith<RedPresenter>(1)), std::logic_error);
    Await(LoadScene("Flash"));
    Await(SceneManager::LoadSceneAsync("Red"));

    EXPECT_THAT(Steps(), HasSubstr("Flash.close Flash.unload"));
    EXPECT_THAT(Stack(), ElementsAre("Red"));
}

TEST_F(SceneManagerTest, ADebugStarterConfiguresOnlyTheFirstScreen)
{
    Await(LoadScene("Green"));
    StepUntil([] { return !Stack().empty(); });
    EXPECT_EQ(Parameter(), 7);

    Await(SceneManager::LoadSceneAsync<GreenPresenter>());
    StepSeconds(0.2f);
    EXPECT_EQ(Parameter(), 0);
    Await(SceneManager::BackAsync());
    EXPECT_EQ(Parameter(), 8) << "going back must restore the parameter that the starter has given";
}

TEST_F(SceneManagerTest, ADebugStarterIgnoresModulesLoadedOutsideAScreen)
{
    const Ref<GreenPresenter> module = Await(SceneManager::LoadModuleAsync<GreenPresenter>());
    StepSeconds(0.2f);
    EXPECT_EQ(module->parameter, 0);
    EXPECT_FALSE(SceneManager::CurrentScene());
}

TEST_F(SceneManagerTest, RebuildingAScreenRecreatesItsModules)
{
    Await(SceneManager::DebugStartAsync("Green"));
    const Ref<TwoModule> former = SceneManager::GetModule<TwoModule>();
    Await(SceneManager::RebuildAsync());

    EXPECT_FALSE(former);
    EXPECT_EQ(Parameter(), 8);
    EXPECT_THAT(Stack(), ElementsAre("Green"));
}

TEST_F(SceneManagerTest, EveryScreenHasItsOwnSceneName)
{
    EXPECT_NO_THROW(Orvel::Scene::CheckSceneNames());
}

} // namespace
