#include "debug/wander/Watchman.h"

#include "app/header/BackButtonModule.h"
#include "debug/wander/Catalogue.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/FindWidget.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/input/PopupUnblocker.h"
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
            NoteFault(fmt::format("the server answered {} with status {}", path, static_cast<int>(error.Status())));
    });
    Orvel::Popup::PopupObserver::Instance().OnShowPopup().Subscribe(this,
                                                                    [this](Ref<Component> frame) { NotePopup(frame); });
    _seen.insert(SceneManager::CurrentSceneName());
    SceneManager::OnOpened.Add(this, [this] { _seen.insert(SceneManager::CurrentSceneName()); });
    Frame::Hook(FrameStep::Early, this, [this] { CheckKeys(); });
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

void Watchman::NotePopup(Ref<Component> frame)
{
    const OpenPopup popup{frame, Catalogue::NameOfPopup(*frame->GetNode()), Clock::RealTime()};
    _seen.insert(popup.Name);
    _timesBackInVain = 0;
    // While there is a PopupUnblocker, the popup is a question about the connection. It belongs to no screen, and may
    // stay open over any of them.
    if (PopupUnblocker::Exists())
        return;
    std::erase_if(_popups, [](const OpenPopup& each) { return !each.Frame; });
    // In seconds. If the same popup opens twice within this time, a single press has opened both, because nobody
    // presses that fast on purpose. SimplePopup is left out, because two messages may follow each other quickly.
    constexpr double AtOnceSeconds = 0.5;
    if (popup.Name != "SimplePopup" && std::ranges::any_of(_popups, [&popup](const OpenPopup& each) {
            return each.Name == popup.Name && popup.ShownAt - each.ShownAt < AtOnceSeconds;
        }))
        NoteFault(popup.Name + " opened twice within half a second");
    _popups.push_back(popup);
}

void Watchman::Look()
{
    // In seconds. When input has been free and no screen has been loading for this long, the screen is checked once.
    constexpr double RestSeconds = 0.5;
    if (InputBlockController::IsBlocking() || SceneManager::IsLoading()) {
        _lastChange = Clock::RealTime();
    } else if (_lastChange && Clock::RealTime() - *_lastChange > RestSeconds) {
        _lastChange.reset();
        CheckPopups();
        CheckBackKey();
        CheckBackButton();
    }
    if (!InputBlockController::IsBlocking())
        _lastFreeInput = Clock::RealTime();
    else if (Clock::RealTime() - _lastFreeInput > LongestBlockSeconds)
        NoteFault("input has been blocked for a minute");
}

// Notes a fault when a popup is still open although the screen below it has changed. For example, a popup with a link
// must not hide the screen to which the link has led.
void Watchman::CheckPopups()
{
    std::erase_if(_popups, [](const OpenPopup& popup) { return !popup.Frame; });
    const Ref<IModule> screen = SceneManager::CurrentScene();
    for (OpenPopup& popup : _popups) {
        if (popup.ScreenName.empty()) {
            popup.Screen = screen;
            popup.ScreenName = SceneManager::CurrentSceneName();
        }
        if (popup.Screen != screen)
            NoteFault(fmt::format("the popup {} of the screen {} is still open, although the screen is now {}",
                                  popup.Name, popup.ScreenName, SceneManager::CurrentSceneName()));
    }
}

// Notes a fault when the back key would press a button that the player cannot reach, although the player could reach
// another button that closes or cancels something. The key should press that other button.
//
// The panels of the stand-ins for outside services are left out, because they react to the key by themselves.
void Watchman::CheckBackKey()
{
    const Ref<Button> pressed = AndroidBackKey::PressedButton();
    if (!pressed || ReachablePoint(*pressed->GetNode()))
        return;
    for (const char* nameOrText : {"關閉", "取消", "返回", "close"}) {
        const Ref<Selectable> lit = FindWidget(nameOrText);
        if (lit && !lit->GetNode()->Path().contains("Panel/Shape/"))
            NoteFault(fmt::format("the back key cannot press its button, although {} can be pressed",
                                  lit->GetNode()->Path()));
    }
}

// Runs before the game reacts to the back key, and notes the screen whose back button the key is about to press.
void Watchman::CheckKeys()
{
    if (!Input::KeyPressed(Key::Escape) || InputBlockController::IsBlocking())
        return;
    const Ref<Button> pressed = AndroidBackKey::PressedButton();
    if (!pressed || !pressed->GetNode()->FindAbove<BackButtonModule>() || !ReachablePoint(*pressed->GetNode()))
        return;
    _screenToLeave = SceneManager::CurrentScene();
    _lastChange = Clock::RealTime();
}

// Notes a fault when the back button of a screen has been pressed twice and the screen is still there. One failure is
// allowed, because its cause may be temporary. When a popup appears, the count starts again, because the popup may have
// told the player why the screen stays.
void Watchman::CheckBackButton()
{
    constexpr int MostInVain = 2;
    const Ref<IModule> former = std::exchange(_screenToLeave, nullptr);
    if (!former)
        return;
    _timesBackInVain = former == SceneManager::CurrentScene() ? _timesBackInVain + 1 : 0;
    if (_timesBackInVain >= MostInVain)
        NoteFault("the back button has no effect on the screen " + SceneManager::CurrentSceneName());
}

void Watchman::NoteFault(std::string fault)
{
    const std::lock_guard lock(_mutex);
    if (!_fault)
        _fault = std::move(fault);
}
