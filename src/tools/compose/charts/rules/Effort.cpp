#include "tools/compose/charts/rules/Effort.h"

namespace Compose {

Effort EffortOf(const Chart& chart)
{
    constexpr double quickGap = 0.16;
    const std::vector<Stroke> strokes = chart.Strokes();
    if (strokes.empty())
        return {};

    std::vector<double> weights;
    double momentBefore = 0;
    for (const Stroke& stroke : strokes) {
        const bool isQuick =
            !stroke.IsSecondOfChord && stroke.Seconds - std::exchange(momentBefore, stroke.Seconds) < quickGap;
        const int hardships =
            (stroke.IsScratch() || stroke.IsFlick) + stroke.IsBesideHeld + stroke.IsSyncopated + isQuick;
        weights.push_back((stroke.IsSecondOfChord ? 0.5 : 1) + 0.5 * hardships);
    }

    Effort effort{.Seconds = std::max(strokes.back().Seconds - strokes.front().Seconds, Effort::PeakSeconds)};
    for (std::size_t first = 0; first < strokes.size(); ++first) {
        effort.MeanWeight += weights[first] / effort.Seconds;
        const double end = strokes[first].Seconds + Effort::PeakSeconds - SecondsTolerance;
        double weight = 0;
        for (std::size_t index = first; index < strokes.size() && strokes[index].Seconds < end; ++index)
            weight += weights[index] / Effort::PeakSeconds;
        if (weight >= effort.PeakWeight) {
            effort.PeakWeight = weight;
            effort.PeakStart = strokes[first].Seconds;
        }
    }
    return effort;
}

std::array<float, 5> TrendsOf(const Chart& chart)
{
    const Effort effort = EffortOf(chart);
    const std::vector<Stroke> strokes = chart.Strokes();
    double onRecords = 0;
    double onFader = 0;
    double intricate = 0;
    for (const Stroke& stroke : strokes) {
        onRecords += stroke.Of->On == Gesture::Control::Record;
        if (stroke.Of->On == Gesture::Control::Fader)
            onFader += stroke.IsFlick ? 1 : stroke.Of->Points.size();
        intricate += stroke.IsSecondOfChord + stroke.IsBesideHeld + !IsOnGrid(stroke.Beat, 0.5);
    }

    // `full` is the value that the hardest charts reach. The square root raises small values, so that the radar of an
    // easy chart does not shrink to a dot.
    const auto axis = [](double value, double full) {
        return static_cast<float>(std::sqrt(std::min(value / full, 1.0)));
    };
    const double seconds = std::max(effort.Seconds, 1.0);
    return {axis(strokes.size() / seconds, 6), axis(effort.PeakWeight, 9), axis(onRecords / seconds, 1),
            axis(onFader / seconds, 0.7), axis(intricate / seconds, 3)};
}

} // namespace Compose
