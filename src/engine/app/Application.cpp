#include "engine/app/Application.h"

#include "engine/app/Clock.h"
#include "engine/app/WorkQueue.h"
#include "engine/scene/DestroyedObjects.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Workers.h"

#include <optional>
#include <vector>

namespace Engine::Application {

constinit Event<> BeforeFirstScene;
constinit Event<bool> OnFocus;
constinit Event<> OnPause;
constinit Event<> OnResume;
constinit Event<> OnQuit;
constinit Event<std::string> OnLink;

namespace {

bool hasFocus = true;
bool isPaused = false;
bool ignoresFocus = false;
bool hasStarted = false;
bool hasShutDown = false;
std::optional<int> requestedExitCode;
std::vector<std::function<void()>> reports;

void RaiseFocus(bool focus)
{
    if (std::exchange(hasFocus, focus) != focus)
        OnFocus.Invoke(focus);
}

void RaisePaused(bool paused)
{
    if (std::exchange(isPaused, paused) != paused)
        (paused ? OnPause : OnResume).Invoke();
}

} // namespace

bool HasFocus()
{
    return hasFocus;
}

void Quit(int exitCode)
{
    if (!requestedExitCode)
        requestedExitCode = exitCode;
}

bool IsQuitting()
{
    return requestedExitCode.has_value();
}

int ExitCode()
{
    return requestedExitCode.value_or(0);
}

void ReportFocus(bool focus)
{
    if (!ignoresFocus)
        reports.push_back([focus] { RaiseFocus(focus); });
}

void ReportPaused(bool paused)
{
    if (ignoresFocus)
        return;
    if (!paused)
        Clock::ForgetLastFrame();
    reports.push_back([paused] { RaisePaused(paused); });
}

void ReportLink(std::string link)
{
    reports.push_back([link = std::move(link)] { OnLink.Invoke(link); });
}

void IgnoreFocus()
{
    ReportPaused(false);
    ReportFocus(true);
    ignoresFocus = true;
}

void Start()
{
    Type::All(); // throws when two types have the same name
    if (!std::exchange(hasStarted, true))
        BeforeFirstScene.Invoke();
}

void Shutdown()
{
    if (std::exchange(hasShutDown, true))
        return;
    Quit();
    OnQuit.Invoke();
    Detail::DestroyAllScenes();
    Detail::OwnerAccess::End(*Owner::Program());
    Detail::StopWorkers();
    WorkQueue::Clear();
    Detail::DestroyAllScenes(); // again, because scope guards of cancelled coroutines may have made new objects
    Detail::DestroyedObjects::FreeUnused();
}

void RaiseEvents()
{
    for (const auto& tell : std::exchange(reports, {}))
        tell();
}

} // namespace Engine::Application
