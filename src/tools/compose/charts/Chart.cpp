#include "tools/compose/charts/Chart.h"

#include "core/Strings.h"

namespace Compose {

double Gesture::LaneAt(double seconds) const
{
    if (seconds > End().Seconds + SecondsTolerance)
        return LaneAfterwards();
    const auto next = std::ranges::upper_bound(Points, seconds, {}, &Point::Seconds);
    if (next == Points.begin() || next == Points.end())
        return next == Points.begin() ? Start().Lane : End().Lane;
    const Point& last = *std::prev(next);
    return std::lerp<double>(last.Lane, next->Lane, (seconds - last.Seconds) / (next->Seconds - last.Seconds));
}

std::vector<Stroke> Chart::Strokes() const
{
    std::vector<Stroke> strokes;
    for (const Gesture& gesture : Gestures) {
        if (gesture.IsHeld() || gesture.Flick == 0)
            strokes.push_back({gesture.Start(), &gesture});
        if (gesture.Flick != 0)
            strokes.push_back({gesture.End(), &gesture, true});
    }
    std::ranges::stable_sort(strokes, {}, &Stroke::Beat);

    std::optional<long> latestBeat;
    for (std::size_t index = 0; index < strokes.size(); ++index) {
        Stroke& stroke = strokes[index];
        if (IsOnGrid(stroke.Beat, 1))
            latestBeat = std::lround(stroke.Beat);
        stroke.IsSyncopated = latestBeat != std::lround(std::floor(stroke.Beat + BeatTolerance));
        stroke.IsSecondOfChord = index > 0 && strokes[index - 1].Beat == stroke.Beat;
        stroke.IsBesideHeld = std::ranges::any_of(Gestures, [&](const Gesture& other) {
            return other.By != stroke.Of->By && other.Start().Beat < stroke.Beat && stroke.Beat <= other.End().Beat;
        });
    }
    return strokes;
}

const Section& SectionAt(const Song& song, double beat)
{
    const auto found = std::ranges::upper_bound(song.Sections, beat + BeatTolerance, {}, &Section::EndBeat);
    return found == song.Sections.end() ? song.Sections.back() : *found;
}

std::string NameOfBeat(const Song& song, double beat)
{
    const Section& section = SectionAt(song, beat);
    const int bar = static_cast<int>((beat - section.Beat + BeatTolerance) / song.Meter);
    return fmt::format("{} {}:{:.3g}", section.Name, bar + 1, beat - section.Beat - bar * song.Meter + 1);
}

std::string NameOf(ChartDifficulty difficulty)
{
    return ToLower(EnumName(difficulty));
}

} // namespace Compose
