#include "debug/play/Newcomer.h"

#include "app/tutorial/TutorialNavigator.h"
#include "core/Strings.h"
#include "core/Utf8.h"
#include "debug/play/Hand.h"
#include "debug/robot/Robot.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Picking.h"
#include "engine/layout/NextMark.h"
#include "engine/scene/Scenes.h"
#include "engine/tasks/Waits.h"
#include "engine/text/Label.h"
#include "engine/widgets/FindWidget.h"
#include "engine/widgets/TextField.h"
#include "engine/widgets/Toggle.h"
#include "framework/scene/SceneManager.h"
#include "live/sound/SoundManager.h"
#include "shared/Player.h"

namespace {

constexpr float LookSeconds = 0.25f;
constexpr double PatienceSeconds = 90;
// When there has been nothing to press for this long, the newcomer presses the back button, but only a few times in
// all.
constexpr double SecondsUntilBack = 15;
constexpr int MostBacks = 5;
// How often the newcomer may press the same widget in a row. This is enough for the longest story, because each page of
// a story takes two presses.
constexpr int MostUsesInARow = 200;
constexpr int MostUses = 1000;

// The priority of a marked widget; 0 when there is nothing to do with it. Text fields and toggles come before buttons,
// because a button may be disabled until they are filled in.
int Urgency(const NextMark& mark)
{
    const Node& node = *mark.GetNode();
    const auto widget = node.Get<Selectable>();
    if ((widget && !widget->IsInteractable()) || !ReachablePoint(node))
        return 0;
    if (const auto field = node.Get<TextField>())
        return field->Text() == mark.Text() ? 0 : 2;
    if (const auto toggle = node.Get<Toggle>())
        return toggle->IsOn() ? 0 : 2;
    return 1;
}

// The widget that the tutorial wants to be pressed next; null when there is none.
Ref<Node> TutorialTarget()
{
    for (const Ref<TutorialNavigator>& navigator : FindEverywhere<TutorialNavigator>())
        if (const Ref<Rect> target = navigator->Target(); target && ReachablePoint(*target->GetNode()))
            return target->GetNode();
    // Between its first and its second part, the tutorial points at nothing. The second part begins in the club, so the
    // newcomer presses the button that leads there.
    if (Player::Data && Player::Data->TutorialPhase == Shared::Objects::TutorialPhase::FinishBeginning
        && SceneManager::CurrentSceneName() == "Home")
        if (const Ref<Selectable> club = FindWidget("club"))
            return club->GetNode();
    return nullptr;
}

Ref<Node> NextWidget()
{
    if (const Ref<Node> target = TutorialTarget())
        return target;
    // Of several equally urgent widgets, the last one in document order is chosen, because it can lie on top of the
    // others, like the answers in a story.
    auto marks = FindEverywhere<NextMark>();
    std::ranges::reverse(marks);
    const auto urgency = [](const Ref<NextMark>& mark) { return Urgency(*mark); };
    const auto next = std::ranges::max_element(marks, {}, urgency);
    return next != marks.end() && urgency(*next) > 0 ? (*next)->GetNode() : nullptr;
}

std::string TopmostTexts()
{
    constexpr std::size_t Most = 6;
    std::deque<std::string> texts;
    for (const Ref<Canvas>& canvas : Canvas::All())
        for (const Ref<Label>& label : canvas->GetNode()->FindAll<Label>())
            if (!label->Text().empty() && Canvas::Of(*label->GetNode()) == canvas)
                texts.push_back(ReplaceAll(Utf8::Substring(label->TextWithoutTags(), 0, 40), "\n", " "));
    while (texts.size() > Most)
        texts.pop_front();
    return fmt::format("{}", fmt::join(texts, " | "));
}

} // namespace

Task<> Newcomer::PlayUntilAsync(std::function<bool()> hasArrived)
{
    const Robot robot({});
    double lastAction = Clock::RealTime();
    Ref<Node> former;
    for (int uses = 0, usesInARow = 0, backs = 0; !hasArrived();) {
        if (const Ref<Node> widget = NextWidget()) {
            usesInARow = widget == std::exchange(former, widget) ? usesInARow + 1 : 0;
            if (++uses > MostUses || usesInARow > MostUsesInARow)
                GiveUp("has pressed the same buttons too often");
            co_await UseAsync(widget);
            lastAction = Clock::RealTime();
        } else if (robot.IsPlaying()) {
            lastAction = Clock::RealTime();
        } else if (const double idle = Clock::RealTime() - lastAction; idle > PatienceSeconds) {
            GiveUp("has found nothing to press for a while");
        } else if (const Ref<Selectable> back = FindWidget("backButton");
                   back && idle > SecondsUntilBack && backs < MostBacks) {
            ++backs;
            co_await UseAsync(back->GetNode());
            lastAction = Clock::RealTime();
        }
        co_await Delay(LookSeconds, TimeBase::Real);
    }
}

Task<> Newcomer::PressAsync(std::string nameOrText)
{
    double start = Clock::RealTime();
    do {
        co_await Delay(LookSeconds, TimeBase::Real);
        // The time that a song takes does not count, because many buttons appear only after it.
        if (const Ref<SoundManager> music = FindFirst<SoundManager>(); music && music->IsPlaying())
            start = Clock::RealTime();
        if (Clock::RealTime() - start > PatienceSeconds)
            GiveUp(fmt::format("has found no '{}' to press", nameOrText));
    } while (!FindWidget(nameOrText));
    co_await UseAsync(FindWidget(nameOrText)->GetNode());
}

Task<> Newcomer::UseAsync(Ref<Node> widget)
{
    _lastUsed = widget->Path();
    const Vector2 point = *ReachablePoint(*widget);
    const auto mark = widget->Get<NextMark>();
    const std::string text = mark && widget->Get<TextField>() ? mark->Text() : "";

    co_await Hand::TapAsync(point);
    if (!text.empty())
        co_await Hand::TypeAsync(text);
}

void Newcomer::GiveUp(std::string_view reason) const
{
    std::vector<std::string> scenes;
    for (const Ref<LoadedScene>& scene : LoadedScene::All())
        if (scene.Get() != &LoadedScene::Forever())
            scenes.push_back(scene->Name());
    throw std::runtime_error(
        fmt::format("The automatic player {}. Open scenes: {}. Last pressed: {}. Texts on the screen: {}", reason,
                    fmt::join(scenes, " + "), _lastUsed.empty() ? "nothing" : _lastUsed, TopmostTexts()));
}
