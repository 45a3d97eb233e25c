#include "engine/motion/clips/Clip.h"

#include "core/Log.h"
#include "core/Numbers.h"
#include "engine/layout/ThemeSheet.h"
#include "engine/math/Color.h"
#include "engine/motion/Curve.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/scene/Node.h"
#include "engine/scene/Operation.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace Engine {

namespace {

// Reads "yes", "no", a colour, or up to four numbers. A single number is used for all four. Empty when the text is none
// of these.
std::optional<ClipNumbers> NumbersIn(std::string_view text)
{
    if (text == "yes" || text == "no")
        return NumbersIn(text == "yes" ? "1" : "0");
    if (const auto color = text.starts_with('#') ? ParseColor(text) : std::nullopt)
        return ClipNumbers{color->r, color->g, color->b, color->a};

    const auto words = WordsOf(text);
    ClipNumbers numbers{};
    if (words.empty() || words.size() > numbers.size())
        return std::nullopt;
    for (std::size_t index = 0; index < words.size(); ++index) {
        const auto [end, error] = std::from_chars(words[index].begin(), words[index].end(), numbers[index]);
        if (error != std::errc() || end != words[index].end())
            return std::nullopt;
    }
    if (words.size() == 1)
        numbers.fill(numbers[0]);
    return numbers;
}

ClipCurve ReadCurve(const XmlAttribute& attribute, std::string target)
{
    ClipCurve curve{.target = std::move(target), .property = attribute.name, .source = attribute.source};
    ReadAttribute(attribute, [&curve](std::string_view text) {
        for (const KeyText& key : ParseKeys(text)) {
            const auto numbers = NumbersIn(key.value);
            curve.isNumeric &= numbers.has_value();
            curve.keys.push_back({key.time, std::string(key.value), numbers.value_or(ClipNumbers()), key.ease});
        }
    });
    if (curve.keys.empty())
        attribute.Fail("needs at least one key, such as \"0: 1\"");
    return curve;
}

TimedCall ReadEvent(const XmlElement& element)
{
    RefuseOtherAttributes(element, {"at", "call", "value"});
    TimedCall event{.operation = element.Require("call").value, .source = element.source};
    ReadIfGiven(element, "at", event.time);
    ReadIfGiven(element, "value", event.value);
    return event;
}

// Returns the time at which the clip passes the event in this round. Round 0 begins at the time 0. Empty when it does
// not pass the event in this round.
std::optional<float> TimeInRound(const Clip& clip, const TimedCall& event, int round)
{
    const float start = static_cast<float>(round) * clip.length;
    const bool goesBack = clip.ending == ClipEnding::Swing && round % 2 != 0;
    if (!goesBack)
        return start + event.time;
    // A clip that swings turns round at its ends. An event exactly at an end is passed once, not once in each
    // direction.
    if (event.time <= 0 || event.time >= clip.length)
        return std::nullopt;
    return start + (clip.length - event.time);
}

} // namespace

const EnumTable& DescribeEnum(ClipEnding)
{
    using enum ClipEnding;
    static const EnumTable table{{Once, "Once"}, {Loop, "Loop"}, {Swing, "Swing"}, {Hold, "Hold"}};
    return table;
}

ClipNumbers ClipCurve::NumbersAt(float time) const
{
    const Key& last = KeyAt(time);
    if (&last == &keys.back() || time <= last.time)
        return last.numbers;
    const Key& next = *(&last + 1);
    const float progress = Eased(next.ease, InverseLerp(last.time, next.time, time));
    ClipNumbers numbers;
    for (std::size_t index = 0; index < numbers.size(); ++index)
        numbers[index] = LerpUnclamped(last.numbers[index], next.numbers[index], progress);
    return numbers;
}

const ClipCurve::Key& ClipCurve::KeyAt(float time) const
{
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    return next == keys.begin() ? *next : *(next - 1);
}

void TimedCall::CallOn(const Node& node) const
{
    const Operation* found = Operation::Find(node, operation);
    if (!found)
        return LOG_ERROR("{}: no component of the node '{}' has an operation {}", source.ToString(), node.Path(),
                         operation);
    RunGuarded([&] { found->Call(NumbersIn(value).value_or(ClipNumbers())[0], value); });
}

Clip Clip::Read(const XmlElement& element)
{
    RefuseOtherAttributes(element, {"name", "length", "ends", "layer"});
    Clip clip{.name = element.Require("name").value};
    for (const XmlElement& child : element.children) {
        if (child.tag == "Event") {
            clip.length = std::max(clip.length, clip.events.emplace_back(ReadEvent(child)).time);
            continue;
        }
        if (child.tag != "Move")
            child.Fail("is not allowed here; a clip contains Move and Event elements");
        const XmlAttribute* target = child.Find("target");
        for (const XmlAttribute& attribute : child.attributes) {
            if (&attribute == target)
                continue;
            clip.curves.push_back(ReadCurve(attribute, target ? target->value : ""));
            clip.length = std::max(clip.length, clip.curves.back().keys.back().time);
        }
    }
    std::ranges::stable_sort(clip.events, {}, &TimedCall::time);
    ReadIfGiven(element, "length", clip.length);
    ReadIfGiven(element, "ends", clip.ending);
    ReadIfGiven(element, "layer", clip.layer);
    return clip;
}

float Clip::TimeInside(float time) const
{
    if (length <= 0)
        return 0;
    const auto wrapped = [time](float period) { return time - period * std::floor(time / period); };
    if (ending == ClipEnding::Loop)
        return wrapped(length);
    if (ending == ClipEnding::Swing)
        return length - std::abs(length - wrapped(2 * length));
    return Clamp(time, 0.0f, length);
}

std::vector<const TimedCall*> Clip::EventsPassed(float from, float to, bool endsThere) const
{
    if (events.empty())
        return {};
    const auto [low, high] = std::minmax(from, to);
    int firstRound = 0;
    int lastRound = 0;
    if (length > 0 && (ending == ClipEnding::Loop || ending == ClipEnding::Swing)) {
        // An event at the very end of a round happens at the same time as the start of the next round. So if `low` is
        // the start of a round, the round before it is searched too.
        firstRound = FloorToInt(low / length) - 1;
        lastRound = FloorToInt(high / length);
        // There is no round before round 0, unless the clip was played backwards past the time 0.
        if (low >= 0)
            firstRound = std::max(0, firstRound);
    }

    std::vector<std::pair<float, const TimedCall*>> passed;
    for (int round = firstRound; round <= lastRound; ++round) {
        for (const TimedCall& event : events) {
            const std::optional<float> time = TimeInRound(*this, event, round);
            if (time && *time >= low && *time <= high && (*time != to || endsThere))
                passed.emplace_back(std::abs(*time - from), &event);
        }
    }
    std::ranges::stable_sort(passed, {}, [](const auto& each) { return each.first; });
    std::vector<const TimedCall*> calls;
    for (const auto& [distance, event] : passed)
        calls.push_back(event);
    return calls;
}

Node* FindMotionTarget(Node& root, std::string_view path)
{
    if (Node* below = root.AtPath(path).Get())
        return below;
    for (Node* child : root.ChildList()) {
        if (Node* deeper = FindMotionTarget(*child, path))
            return deeper;
    }
    return nullptr;
}

} // namespace Engine
