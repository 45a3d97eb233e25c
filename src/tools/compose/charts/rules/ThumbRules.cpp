#include "tools/compose/charts/rules/ThumbRules.h"

#include "tools/compose/charts/rules/ChartLimits.h"

namespace Compose {
namespace {

// After letting go, a thumb still blocks its place for this time.
constexpr double LingerSeconds = 0.1;
constexpr double QuickestScratchSeconds = 0.1;

void CheckReach(const Gesture& gesture, Breaches& breaches)
{
    const auto isBeyond = [&](const Gesture::Point& point) {
        return gesture.By == Thumb::Left ? point.Lane > CentreKey : point.Lane < CentreKey;
    };
    if (gesture.On == Gesture::Control::Key && std::ranges::any_of(gesture.Points, isBeyond))
        breaches.Add(gesture, "this thumb cannot reach this key");
}

void CheckGap(const Gesture& before, const Gesture& gesture, double needed, std::string_view what, Breaches& breaches)
{
    const double gap = gesture.Start().Seconds - before.End().Seconds;
    if (gap < needed - SecondsTolerance)
        breaches.Add(gesture, fmt::format("{} takes {:.3f} s, but there are only {:.3f} s", what, needed, gap));
}

void CheckSameThumb(const Gesture& before, const Gesture& gesture, const ChartLimits& limits, Breaches& breaches)
{
    const auto isScratch = [](const Gesture& one) { return one.On == Gesture::Control::Record && !one.IsHeld(); };
    const double needed = isScratch(before) && isScratch(gesture)
                              ? std::max(limits.SmallestGap, QuickestScratchSeconds)
                              : limits.SecondsToMove(before.LaneAfterwards(), gesture.Start().Lane);
    CheckGap(before, gesture, needed,
             gesture.By == Thumb::Left ? "moving the left thumb here" : "moving the right thumb here", breaches);
}

// Whether the left thumb comes too close to the right thumb. Both move in straight lines between their points, so it is
// enough to compare their places at the times of these points.
bool DoCross(const Gesture& left, const Gesture& right)
{
    const double from = std::max(left.Start().Seconds, right.Start().Seconds);
    const double to = std::min(left.End().Seconds, right.End().Seconds) + LingerSeconds - SecondsTolerance;
    if (from > to)
        return false;
    std::vector times{to};
    for (const Gesture* gesture : {&left, &right})
        for (const Gesture::Point& point : gesture->Points)
            if (from <= point.Seconds && point.Seconds <= to)
                times.push_back(point.Seconds);
    return std::ranges::any_of(times, [&](double time) { return right.LaneAt(time) - left.LaneAt(time) < 0.999; });
}

void CheckOtherThumb(const Gesture& before, const Gesture& gesture, const ChartLimits& limits, Breaches& breaches)
{
    using enum Gesture::Control;
    if (gesture.By == Thumb::Left ? DoCross(gesture, before) : DoCross(before, gesture))
        breaches.Add(gesture, "the left thumb must stay at least one lane left of the right one");
    else if (before.On == Fader && gesture.On == Fader)
        CheckGap(before, gesture, limits.ThumbGap, "changing the thumb on the fader", breaches);
    else if (before.On == Key && gesture.On == Key && before.End().Lane == gesture.Start().Lane)
        CheckGap(before, gesture, limits.ThumbGap, "changing the thumb on this key", breaches);
}

} // namespace

void CheckThumbs(const Chart& chart, Breaches& breaches)
{
    const ChartLimits& limits = ChartLimits::Of(chart.Difficulty);
    std::map<Thumb, const Gesture*> latest;
    for (const Gesture& gesture : chart.Gestures) {
        CheckReach(gesture, breaches);
        for (const auto& [thumb, before] : latest)
            (thumb == gesture.By ? CheckSameThumb : CheckOtherThumb)(*before, gesture, limits, breaches);
        latest[gesture.By] = &gesture;
    }
}

} // namespace Compose
