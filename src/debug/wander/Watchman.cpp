#include "debug/wander/Watchman.h"

#include "debug/wander/Catalogue.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/PopupObserver.h"
#include "framework/scene/SceneManager.h"
#include "net/filters/ErrorHandlingFilter.h"

namespace {

constexpr double LongestBlockSeconds = 60;

} // namespace

Watchman::Watchman(LoggedErrors loggedErrors) : _lastFreeInput(Clock::RealTime()), _formerSink(Log::SetSink({}))
{
    Log::SetSink([this, loggedErrors](LogLevel level, std::string_view line) {
        if (level == LogLevel::Error && loggedErrors == LoggedErrors::AreFaults)
            NoteFault(fmt::format("an error was logged: {}", line));
        if (_formerSink)
            _formerSink(level, line);
        else
            fmt::print(stderr, "{}\n", line);
    });
    ErrorHandlingFilter::OnFailure.Add(this, [this](const std::string& path, const RpcError& error) {
        if (error.Is(RpcStatus::Unimplemented) || error.Is(RpcStatus::Internal))
            NoteFault(fmt::format("{} was answered with {}", path, static_cast<int>(error.Status())));
    });
    Orvel::Popup::PopupObserver::Instance().OnShowPopup().Subscribe(
        this, [this](Ref<Component> frame) { _seen.insert(Catalogue::NameOfPopup(*frame->GetNode())); });
    _seen.insert(SceneManager::CurrentSceneName());
    SceneManager::OnOpened.Add(this, [this] { _seen.insert(SceneManager::CurrentSceneName()); });
    Frame::Hook(FrameStep::End, this, [this] { Look(); });
}

Watchman::~Watchman()
{
    Log::SetSink(_formerSink);
}

std::optional<std::string> Watchman::Fault() const
{
    const std::lock_guard lock(_mutex);
    return _fault;
}

std::string Watchman::Report(int steps) const
{
    std::string missedLines;
    const auto count = [&](std::string_view kind, std::vector<std::string> names) {
        const std::size_t all = names.size();
        std::erase_if(names, [this](const std::string& name) { return _seen.contains(name); });
        if (!names.empty())
            missedLines += fmt::format("missed {}: {}\n", kind, fmt::join(names, " "));
        return fmt::format("{} of {} {}", all - names.size(), all, kind);
    };
    const std::string screens = count("screens", Catalogue::Screens());
    const std::string popups = count("popups", Catalogue::Popups());
    return fmt::format("{}wandered {} steps: {}, {}\n", missedLines, steps, screens, popups);
}

void Watchman::Look()
{
    if (!InputBlockController::IsBlocking())
        _lastFreeInput = Clock::RealTime();
    else if (Clock::RealTime() - _lastFreeInput > LongestBlockSeconds)
        NoteFault("input has been blocked for a minute");
}

void Watchman::NoteFault(std::string fault)
{
    const std::lock_guard lock(_mutex);
    if (!_fault)
        _fault = std::move(fault);
}
