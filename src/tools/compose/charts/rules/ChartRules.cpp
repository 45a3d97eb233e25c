#include "tools/compose/charts/rules/ChartRules.h"

#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/charts/rules/ChartLimits.h"
#include "tools/compose/charts/rules/Effort.h"
#include "tools/compose/charts/rules/ThumbRules.h"

namespace Compose {
namespace {

// The beats at which a voice starts a note that can be heard. Voices of the kind "vinyl" are left out, because they
// only play hiss and ticks.
std::set<double> HeardBeatsOf(const Song& song)
{
    std::set<double> beats;
    for (const Voice& voice : song.Voices)
        for (const Note& note : voice.Notes)
            if (!note.IsGhost() && voice.Kind != "vinyl")
                beats.insert(note.Beat);
    return beats;
}

// Checks the shortest time between two strokes, the highest number of strokes in 2 s, and the length of the longest
// run. A run is a row of strokes that are less than `RunGap` apart.
void CheckPace(const Chart& chart, Breaches& breaches)
{
    const ChartLimits& limits = ChartLimits::Of(chart.Difficulty);
    const std::vector<Stroke> strokes = chart.Strokes();
    int runLength = 1;
    std::size_t windowStart = 0;
    for (std::size_t index = 1; index < strokes.size(); ++index) {
        const Stroke& stroke = strokes[index];
        while (stroke.Seconds - strokes[windowStart].Seconds > PeakWindowSeconds - SecondsTolerance)
            ++windowStart;
        if (std::cmp_greater(index - windowStart + 1, limits.MostInPeakWindow))
            breaches.Add(stroke,
                         fmt::format("more than {} strokes in {} s", limits.MostInPeakWindow, PeakWindowSeconds));
        if (stroke.IsSecondOfChord)
            continue;

        const double gap = stroke.Seconds - strokes[index - 1].Seconds + SecondsTolerance;
        if (gap < limits.SmallestGap)
            breaches.Add(stroke,
                         fmt::format("this stroke is {:.3f} s after the one before, but must be at least {} s after it",
                                     gap, limits.SmallestGap));
        runLength = gap < limits.RunGap ? runLength + 1 : 1;
        if (runLength == limits.LongestRun + 1)
            breaches.Add(stroke, fmt::format("more than {} strokes in a row are less than {} s apart",
                                             limits.LongestRun, limits.RunGap));
    }
}

// Refuses paths that the player could complete without moving the thumb. In a live, the fader moves to the start of a
// path by itself, and can follow the path from up to one lane away. So a path must lead further than one lane away.
void CheckPathNeedsTouch(const Gesture& path, Breaches& breaches)
{
    const auto isAway = [&](const Gesture::Point& point) { return std::abs(point.Lane - path.Start().Lane) >= 2; };
    if (path.Flick == 0 && std::ranges::none_of(path.Points, isAway))
        breaches.Add(path, "this path can be played without moving the fader: it must lead at least two lanes away, or "
                           "end in a flick");

    // By how many lanes the path moves from each turn to the next: positive to the right, negative to the left.
    std::vector<int> legs;
    for (std::size_t index = 1; index < path.Points.size(); ++index) {
        const int step = path.Points[index].Lane - path.Points[index - 1].Lane;
        if (!legs.empty() && legs.back() * step >= 0)
            legs.back() += step;
        else
            legs.push_back(step);
    }
    // If the path moves by at most two lanes both before and after a turn, the player can leave the thumb in the
    // middle, and is never off by more than one lane. So such a turn is refused.
    const auto canRest = [](int leg, int next) { return std::abs(leg) < 3 && std::abs(next) < 3; };
    if (std::ranges::adjacent_find(legs, canRest) != legs.end())
        breaches.Add(path, "where a path turns, it must cover at least three lanes before or after the turn");
}

class ChartRules {
public:
    ChartRules(const SongCharts& charts, const Chart& chart, Breaches& breaches)
        : _charts(charts), _song(charts.Music), _chart(chart), _breaches(breaches)
    {
    }

    void Check()
    {
        for (const Gesture& gesture : _chart.Gestures)
            CheckGesture(gesture);
        CheckStrokes();
        CheckThumbs(_chart, _breaches);
        CheckPace(_chart, _breaches);
        for (auto change = _chart.Speeds.begin(); change != _chart.Speeds.end(); ++change)
            CheckSpeed(*change, change + 1 == _chart.Speeds.end() ? _song.Beats() : (change + 1)->Beat);
        if (!_chart.Speeds.empty())
            Refuse(_chart.Speeds.back().Speed != 1, _chart.Speeds.back(),
                   "after this change, the speed never returns to 1");
    }

private:
    template <class Where> void Refuse(bool isWrong, const Where& where, const std::string& message)
    {
        if (isWrong)
            _breaches.Add(where, message);
    }

    template <class Where> void AllowFrom(ChartDifficulty first, bool occurs, const Where& where, std::string_view kind)
    {
        if (occurs && _chart.Difficulty < first)
            _breaches.Add(where, fmt::format("{} are only allowed from {} on", kind, NameOf(first)));
    }

    bool CrossesMedleyEdge(double from, double to) const
    {
        return std::ranges::any_of(_edges, [&](double edge) { return from < edge && edge <= to; });
    }

    void CheckGesture(const Gesture& gesture)
    {
        Refuse(gesture.Start().Seconds < FirstNoteSeconds, gesture,
               fmt::format("no note is allowed in the first {} s", FirstNoteSeconds));
        Refuse(gesture.End().Seconds > _song.Seconds() - LastNoteMarginSeconds, gesture,
               fmt::format("no note is allowed in the last {} s", LastNoteMarginSeconds));
        Refuse(gesture.On == Gesture::Control::Fader && !gesture.IsHeld() && gesture.Flick == 0, gesture,
               "^ takes the fader, but no path or flick follows");
        Refuse(std::abs(gesture.Flick) > 3, gesture, "a flick can cover at most three lanes");
        if (gesture.IsHeld())
            CheckHeld(gesture);
        if (gesture.IsPath()) {
            CheckPathNeedsTouch(gesture, _breaches);
            Refuse(gesture.Sweep.Effect == FaderEffect::None, gesture,
                   "this path has no effect; add a line such as \"L.high 0 > 1\"");
            Refuse(gesture.Sweep.IsRhythmic() && gesture.End().Beat - gesture.Start().Beat > _song.Meter, gesture,
                   "gate, echo and roll can last at most one bar");
        }
    }

    void CheckHeld(const Gesture& gesture)
    {
        Refuse(gesture.End().Seconds - gesture.Start().Seconds < ShortestHeldSeconds - SecondsTolerance, gesture,
               fmt::format("this is held for less than {} s", ShortestHeldSeconds));
        Refuse(CrossesMedleyEdge(gesture.Start().Beat, gesture.End().Beat), gesture,
               "this is held across the edge of a medley's window, where a medley cuts the song");
        AllowFrom(ChartDifficulty::Normal, gesture.IsStop(), gesture, "stops");
        for (std::size_t index = 1; index < gesture.Points.size(); ++index) {
            const Gesture::Point& from = gesture.Points[index - 1];
            const Gesture::Point& to = gesture.Points[index];
            AllowFrom(ChartDifficulty::Hard, gesture.IsHold() && from.Lane != to.Lane, gesture, "moving holds");
            const double speed = std::abs(to.Lane - from.Lane) / (to.Seconds - from.Seconds);
            Refuse(speed > _limits.LanesASecond + 1e-3, gesture,
                   fmt::format("this moves {:.1f} lanes per second, but at most {} are allowed", speed,
                               _limits.LanesASecond));
        }
    }

    void CheckStrokes()
    {
        using enum ChartDifficulty;
        constexpr double nearbyBeats = 1e-3;
        const std::set<double> heard = HeardBeatsOf(_song);
        const std::vector<Stroke> strokes = _chart.Strokes();
        for (std::size_t index = 0; index < strokes.size(); ++index) {
            const Stroke& stroke = strokes[index];
            const auto note = heard.lower_bound(stroke.Beat - nearbyBeats);
            Refuse(note == heard.end() || *note > stroke.Beat + nearbyBeats, stroke,
                   "no voice of the score starts a note here");
            AllowFrom(Normal, stroke.IsFlick, stroke, "flicks");
            AllowFrom(Normal, stroke.IsSecondOfChord && strokes[index - 1].Lane + stroke.Lane != 2 * CentreKey, stroke,
                      "chords that are not symmetric");
            AllowFrom(Normal, stroke.IsBesideHeld, stroke, "strokes beside a held note");
            AllowFrom(Hard, stroke.IsBesideHeld && !IsOnGrid(stroke.Beat, 1), stroke,
                      "strokes off the beat beside a held note");
            AllowFrom(Hard, !IsOnGrid(stroke.Beat, 0.5), stroke, "strokes between the eighths");
        }
    }

    void CheckSpeed(const SpeedChange& change, double endBeat)
    {
        Refuse(!IsOnGrid(change.Beat, 0.5), change, "the speed can only change on an eighth");
        Refuse(change.Speed < -1 || change.Speed > 1.5f, change, "the speed must be between -1 and 1.5");
        Refuse(change.Records < 0 || change.Records > 3, change,
               "the last number must be 0 for no record, 1 for the left, 2 for the right or 3 for both");
        if (change.Speed == 1)
            return;
        Refuse(_chart.Difficulty < ChartDifficulty::Hard, change, "halts are only allowed from hard on");
        Refuse(_chart.Difficulty == ChartDifficulty::Hard && change.Speed != 0, change,
               "speeds other than 0 and 1 are only allowed in expert");
        Refuse(CrossesMedleyEdge(change.Beat, endBeat), change,
               "the speed is not 1 at the edge of a medley's window, where a medley cuts the song");
        if (change.Speed > 0)
            return;

        const auto movesOn = std::ranges::find_if(
            _chart.Speeds, [&](const SpeedChange& later) { return later.Beat > change.Beat && later.Speed > 0; });
        Refuse(movesOn == _chart.Speeds.end() || movesOn->Beat - change.Beat > _song.Meter, change,
               "halts and rewinds can last at most one bar");
        constexpr double secondsToLookAgain = 0.3;
        const double clearFrom = _song.SecondsAt(endBeat) + secondsToLookAgain - SecondsTolerance;
        for (const Gesture& gesture : _chart.Gestures)
            Refuse(gesture.On != Gesture::Control::Record && gesture.End().Beat >= change.Beat
                       && gesture.Start().Seconds < clearFrom,
                   gesture,
                   fmt::format("keys and fader must not be used during a halt or a rewind, nor for {} s after it",
                               secondsToLookAgain));
    }

    const SongCharts& _charts;
    const Song& _song;
    const Chart& _chart;
    Breaches& _breaches;
    const ChartLimits& _limits = ChartLimits::Of(_chart.Difficulty);
    std::set<double> _edges = MedleyEdgesOf(_charts);
};

} // namespace

Words BreachesOf(const SongCharts& charts)
{
    Words lines;
    for (const Chart& chart : charts.Charts) {
        Breaches breaches(charts.Music, chart.Difficulty);
        ChartRules(charts, chart, breaches).Check();
        std::ranges::copy(breaches.Lines(), std::back_inserter(lines));

        if (const double level = EffortOf(chart).Level(); std::abs(level - chart.Level) > 1)
            lines.push_back(fmt::format(
                "{}: the {} chart has the calculated level {:.1f}, which is more than 1 away from the written {}",
                charts.LevelsPlace, NameOf(chart.Difficulty), level, chart.Level));
    }
    return lines;
}

} // namespace Compose
