#include "debug/wander/Wanderer.h"

#include "app/links/GoHome.h"
#include "assets/caches/TextureCache.h"
#include "debug/play/Hand.h"
#include "debug/play/Newcomer.h"
#include "engine/app/Clock.h"
#include "engine/app/Screen.h"
#include "engine/assets/Heap.h"
#include "engine/graphics/Renderer.h"
#include "engine/input/Picking.h"
#include "engine/layout/NextMark.h"
#include "engine/net/RpcError.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/TextField.h"
#include "features/home/background/HomeBackgroundSaveData.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "framework/popup/PopupContentBase.h"
#include "framework/scene/SceneManager.h"
#include "net/DifferencesFromServer.h"

#include <malloc.h>

namespace {

constexpr std::size_t StepsRemembered = 20;
constexpr int MostStepsHome = 1000; // a long story alone can take hundreds of steps
// WanderAsync() measures the memory after this many steps, when most screens have been open once.
constexpr int EarlySteps = 1000;
constexpr float LookSeconds = 0.35f;
constexpr float HoldSeconds = 0.8f;

constexpr std::array TypedTexts{
    "晚風", "", " ", "0", "12345678", "abc", "<b>粗</b>{0}", "一二三四五六七八九十一二三四五六七八九十"};

bool HasPopup()
{
    return FindFirst<Orvel::Popup::PopupContentBase>() || FindFirst<FullScreenPopupContentBase>();
}

bool IsAt(std::string_view sceneName)
{
    return SceneManager::CurrentSceneName() == sceneName && !SceneManager::IsLoading();
}

template <class Handler> void AddNodesOf(std::vector<Ref<Node>>& nodes)
{
    for (const Ref<Handler>& handler : FindEverywhere<Handler>()) {
        const Ref<Component> component = handler.template As<Component>();
        const Ref<Selectable> widget = component.As<Selectable>();
        if (component->IsActiveAndEnabled() && (!widget || widget->IsInteractable())
            && std::ranges::count(nodes, component->GetNode()) == 0)
            nodes.push_back(component->GetNode());
    }
}

// Returns how much memory is in use, with the pictures on the screen, but without those that are only kept in the
// cache. The cache can take hundreds of megabytes. Draws a frame first, so that the pictures on the screen are loaded
// and counted.
//
// With Mesa's software renderer, set LP_NUM_THREADS to 0. Otherwise the renderer also keeps pictures of earlier frames,
// and the result is too high.
int MegabytesNeeded()
{
    Renderer::Snapshot();
    TextureCache::Instance().ClearAll();
    malloc_trim(0);
    return Heap::ResidentMegabytes();
}

} // namespace

Task<> Wanderer::WanderAsync(int steps)
{
    for (int step = 0; step < steps; ++step, ++_stepsTaken) {
        // One step in four does not wait until input is free, like an impatient player who taps while effects are still
        // running.
        if (Chance(0.25f)) {
            for (int frames = _random.Int(0, 12); frames > 0; --frames)
                co_await NextFrame();
        } else {
            co_await AwaitFreeInputAsync();
        }
        co_await StepAsync();
        StopAtFault();
        if (_stepsTaken == EarlySteps)
            co_await MeasureMemoryAsync();
    }
}

std::string Wanderer::Report() const
{
    return fmt::format("memory: {}\n{}", fmt::join(_memory, ", "), _watchman.Report(_stepsTaken));
}

Task<> Wanderer::GoHomeAsync()
{
    std::string screen;
    int timesBack = 0;
    for (int step = 0; step < MostStepsHome; ++step) {
        co_await AwaitFreeInputAsync();
        if (IsAt("Home") && !HasPopup())
            co_return;

        if (screen != SceneManager::CurrentSceneName()) {
            screen = SceneManager::CurrentSceneName();
            timesBack = 0;
        }
        // The back key is the most likely choice, because other buttons may lead further away from the home screen, for
        // example to the next song. But some screens ignore the back key. On others, the first press opens a question
        // whether to leave, and the second press answers "no". So with each press on the same screen, other buttons
        // become more likely.
        std::vector<Target> targets = TargetsWithinReach();
        if (IsAt("Title")) {
            co_await LeaveTitleAsync();
        } else if (targets.empty() || Chance(std::max(1 / (1 + 0.5f * float(timesBack)), 0.3f))) {
            ++timesBack;
            co_await GoBackAsync();
        } else {
            if (std::ranges::any_of(targets, &Target::isNextStep) && Chance(0.7f))
                std::erase_if(targets, std::not_fn(&Target::isNextStep));
            const Target target = targets[_random.Int(0, int(targets.size()))];
            Note("press " + target.name);
            co_await Hand::TapAsync(target.point);
        }
    }
    Fail("it cannot get back to the home screen");
}

Task<> Wanderer::MeasureMemoryAsync()
{
    co_await GoHomeAsync();
    // Resets the background of the home screen to the club, so that the measured values can be compared. A character in
    // the background would need 50 MB more.
    HomeBackgroundSaveData().Save();
    ::GoHomeAsync().Forget();
    co_await GoHomeAsync();
    const int held = Heap::ResidentMegabytes();
    _memory.push_back(fmt::format("{} MB after {} steps, {} MB without caches", held, _stepsTaken, MegabytesNeeded()));
}

Task<> Wanderer::CompareWithServerAsync()
{
    const Task<std::vector<std::string>> comparison = DifferencesFromServerAsync();
    // If the call to the server fails, a popup asks whether to try again, and the call waits for the answer.
    // GoHomeAsync() presses the popup's buttons.
    while (comparison.IsRunning())
        co_await GoHomeAsync();
    const auto differences = co_await Outcome(comparison);
    if (differences.As<RpcError>())
        co_return co_await CompareWithServerAsync();
    if (!differences->empty())
        Fail(fmt::format("the player's data in the game differs from that on the server: {}",
                         fmt::join(*differences, "; ")));
    StopAtFault();
}

std::vector<Wanderer::Target> Wanderer::TargetsWithinReach() const
{
    std::vector<Ref<Node>> nodes;
    AddNodesOf<IPressHandler>(nodes);
    AddNodesOf<IDragHandler>(nodes);

    std::vector<Target> targets;
    for (const Ref<Node>& node : nodes) {
        const std::optional<Vector2> point = ReachablePoint(*node);
        if (!point)
            continue;
        // The name includes the text, because buttons in a row often differ in nothing else. It has no digits, so that
        // cells which differ only in a number count as one.
        const Ref<Label> label = node->Get<Selectable>() ? node->Find<Label>() : nullptr;
        std::string name = label ? node->Path() + " " + label->TextWithoutTags() : node->Path();
        std::erase_if(name, [](char character) { return character >= '0' && character <= '9'; });
        targets.push_back({node, *point, name, bool(node->Get<NextMark>())});
    }
    return targets;
}

// Chooses one of the targets at random. Targets that have been tried less often are more likely. An empty result means
// the back key, which becomes more likely when most targets on this screen have been tried.
std::optional<Wanderer::Target> Wanderer::Choose(std::vector<Target> targets)
{
    constexpr float WeightOfGoingBack = 0.15f;
    static constexpr float LeastWeight = 0.03f;
    const auto weightOf = [this](const Target& target) {
        const float tries = float(_tries[target.name]);
        return std::max(1 / ((1 + tries) * (1 + tries)), LeastWeight);
    };

    float sum = WeightOfGoingBack;
    for (const Target& target : targets)
        sum += weightOf(target);
    float lot = _random.Float(0, sum);
    for (const Target& target : targets) {
        if ((lot -= weightOf(target)) < 0)
            return target;
    }
    return std::nullopt;
}

Task<> Wanderer::StepAsync()
{
    if (SceneManager::CurrentSceneName() == "Title")
        return LeaveTitleAsync();
    if (_robot.IsPlaying() && Chance(0.6f))
        return WatchRobotAsync();
    std::vector<Target> targets = TargetsWithinReach();
    if (InputBlockController::IsBlocking() && targets.empty() && Chance(0.8f))
        return TapAnywhereAsync();
    // Now and then, this uses the widget that the layout marks as the next step. Otherwise the wanderer would hardly
    // ever get past a screen with a hundred things to try.
    if (std::ranges::any_of(targets, &Target::isNextStep) && Chance(0.15f)) {
        std::erase_if(targets, std::not_fn(&Target::isNextStep));
        return UseAsync(targets.back());
    }
    const std::optional<Target> target = Choose(std::move(targets));
    return target ? UseAsync(*target) : GoBackAsync();
}

Task<> Wanderer::UseAsync(Target target)
{
    const bool isFirstTry = _tries[target.name]++ == 0;
    if (target.node->Get<TextField>()) {
        const std::string text = TypedTexts[_random.Int(0, int(TypedTexts.size()))];
        Note(fmt::format("type '{}' into {}", text, target.name));
        co_await Hand::TapAsync(target.point);
        co_await Hand::TypeAsync(text);
    } else if (target.node->Get<IDragHandler>() || (!isFirstTry && Chance(0.05f))) {
        const Vector2 way = Vector2{_random.Float(-0.4f, 0.4f), _random.Float(-0.4f, 0.4f)} * Screen::Size();
        Note(fmt::format("drag {} by {:.0f} {:.0f}", target.name, way.x, way.y));
        co_await Hand::DragAsync(target.point, target.point + way, _random.Int(2, 20));
    } else if (Chance(isFirstTry ? 0.1f : 0.25f)) {
        Note("hold " + target.name);
        co_await Hand::HoldAsync(target.point, HoldSeconds);
    } else {
        Note("press " + target.name);
        co_await Hand::TapAsync(target.point);
    }
}

Task<> Wanderer::GoBackAsync()
{
    Note("back");
    return Hand::PressKeyAsync({Key::Escape});
}

// Lets the robot play until the end of the song, or until a random moment before that.
Task<> Wanderer::WatchRobotAsync()
{
    constexpr float LongestSongSeconds = 300;
    Note("let the robot play");
    const double end = Clock::RealTime() + _random.Float(0, LongestSongSeconds);
    while (_robot.IsPlaying() && Clock::RealTime() < end && !_watchman.Fault())
        co_await NextFrame();
}

// Starts the game again from the title, as a newcomer would. The title's other buttons are left alone, because they can
// end the program or move the account to another device.
Task<> Wanderer::LeaveTitleAsync()
{
    Note("start again");
    const auto started = co_await Outcome(std::make_shared<Newcomer>()->PlayUntilAsync([] { return IsAt("Home"); }));
    if (!started)
        Fail(MessageOf(started.Error()));
}

// Waits until input is free. If input stays blocked for long, taps at random places, because an animation may be
// waiting for a tap anywhere on the screen.
Task<> Wanderer::AwaitFreeInputAsync()
{
    constexpr double LongestPatience = 5;
    double lastTap = Clock::RealTime();
    for (;;) {
        co_await Delay(LookSeconds, TimeBase::Real);
        StopAtFault();
        // Some buttons work even while input is blocked, such as the one that cancels a download.
        if (!InputBlockController::IsBlocking() || !TargetsWithinReach().empty())
            co_return;
        if (Clock::RealTime() - lastTap < LongestPatience)
            continue;
        co_await TapAnywhereAsync();
        lastTap = Clock::RealTime();
    }
}

Task<> Wanderer::TapAnywhereAsync()
{
    const Vector2 point = Vector2{_random.Float(), _random.Float()} * Screen::Size();
    Note(fmt::format("press at {:.0f} {:.0f}", point.x, point.y));
    return Hand::TapAsync(point);
}

void Wanderer::Note(std::string step)
{
    _lastSteps.push_back(fmt::format("{:5} {}: {}", _stepsTaken, SceneManager::CurrentSceneName(), step));
    LOG_INFO("{}", _lastSteps.back());
    if (_lastSteps.size() > StepsRemembered)
        _lastSteps.pop_front();
}

void Wanderer::StopAtFault() const
{
    if (const std::optional<std::string> fault = _watchman.Fault())
        Fail(*fault);
}

void Wanderer::Fail(std::string_view reason) const
{
    throw std::runtime_error(
        fmt::format("The random walk has stopped: {}\nIts last steps:\n{}", reason, fmt::join(_lastSteps, "\n")));
}
