#include "net/testing/ScreenTest.h"

#include "engine/layout/Layouts.h"
#include "framework/appbase/FadeModuleBase.h"
#include "net/DifferencesFromServer.h"

namespace {

struct ElsewherePresenter : FadeModuleBase {};

} // namespace

void ScreenTest::Open(std::string_view sceneName)
{
    Await(SceneManager::DebugStartAsync(std::string(sceneName)));
    Settle();
}

void ScreenTest::AwaitScreen(std::string_view sceneName, float timeLimit)
{
    try {
        StepUntil([&] { return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading(); },
                  timeLimit);
    } catch (const std::exception& error) {
        throw std::runtime_error(
            fmt::format("The screen is {}, not {}. {}", SceneManager::CurrentSceneName(), sceneName, error.what()));
    }
}

void ScreenTest::GoBackTo(std::string_view sceneName)
{
    PressBackKey();
    AwaitScreen(sceneName);
}

void ScreenTest::LeaveAndComeBack()
{
    [[maybe_unused]] static const bool isRegistered = [] {
        REGISTER_COMPONENT(ElsewherePresenter, FadeModuleBase);
        return true;
    }();
    Layouts::Define("Elsewhere", "<ElsewherePresenter/>");
    Await(SceneManager::LoadSceneAsync<ElsewherePresenter>());
    Await(SceneManager::BackAsync());
    Settle();
}

void ScreenTest::AwaitRoom(Task<> task)
{
    constexpr float RealSeconds = 60;
    StepUntilArrived([&task] { return !task.IsRunning(); }, RealSeconds);
    Await(task);
}

void ScreenTest::ExpectServerAgrees()
{
    EXPECT_THAT(Await(DifferencesFromServerAsync()), testing::IsEmpty());
}

void ScreenTest::OpenHomeUnlessAnyIsOpen()
{
    if (!SceneManager::CurrentScene())
        Open("Home");
}
