#include "debug/play/GameRun.h"

#include "core/Installation.h"
#include "core/Log.h"
#include "core/Places.h"
#include "debug/gallery/Gallery.h"
#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/app/LinkInbox.h"
#include "engine/app/Screen.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/files/Png.h"
#include "engine/graphics/window/Window.h"
#include "engine/layout/Layouts.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"

namespace {

constexpr float RestSeconds = 1.5f;

} // namespace

int GameRun::Run()
{
    ChooseDataFolder();
    SetUpScreenAndClock();

    Application::Start();
    Instantiate(Layouts::Load("FocusRing"));
    const Task<> playing = PlayAsync();
    while (!Application::IsQuitting()) {
        Frame::Run();
        Clock::AwaitNextFrame();
    }
    if (!_options.picture.empty())
        WritePng(_options.picture, Renderer::Snapshot());
    Application::Shutdown();
    return Application::ExitCode();
}

void GameRun::ChooseDataFolder()
{
    if (_options.fresh)
        Places::SetDataFolder(_freshFolder.emplace().Path());
    else
        Places::SetDataFolder(_options.data.empty() ? ContentFolder().parent_path() / "data" : absolute(_options.data));
}

void GameRun::SetUpScreenAndClock()
{
    Screen::SetSize(_options.width, _options.height);
    if (_options.fast || _options.IsUnattended())
        Clock::UseSteps();
    const bool hasWindow = !_options.IsUnattended() && Window::Open("夜里見");
    if (!hasWindow || _options.ignoreFocus)
        Application::IgnoreFocus();
}

Task<> GameRun::PlayAsync()
{
    try {
        co_await OpenFirstSceneAsync();
        if (_options.IsUnattended()) {
            co_await Delay(RestSeconds, TimeBase::Real);
            Application::Quit();
        }
    } catch (const std::exception& error) {
        fmt::print(stderr, "play: {}\n", error.what());
        Application::Quit(1);
    }
}

Task<> GameRun::OpenFirstSceneAsync()
{
    co_await LoadScene("Gallery");
    FindFirst<Gallery>()->Show(_options.scene.starts_with("Gallery/") ? _options.scene.substr(8) : "Widgets");
}
