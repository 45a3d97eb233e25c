#include "tools/compose/charts/rules/ChartFigures.h"

#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/charts/rules/Effort.h"
#include "tools/compose/charts/rules/Patterns.h"

namespace Compose {
namespace {

constexpr double SkillSeconds = 6;

class ChartMeasurer {
public:
    ChartMeasurer(const SongCharts& charts, const Chart& chart) : _charts(charts), _song(charts.Music), _chart(chart) {}

    std::vector<Figure> Measure()
    {
        Add("strokes", _strokes.size(), {1});
        if (_strokes.empty())
            return _figures;
        MeasureTimings();
        if (!_charts.IsLesson()) {
            MeasurePace();
            MeasureBreath();
            MeasureKinds();
            MeasureBalance();
            MeasureForm();
            MeasureStepFromEasier();
        }
        return std::move(_figures);
    }

private:
    void Add(std::string name, double value, Range wanted, const std::vector<double>& beats = {})
    {
        Figure& figure = _figures.emplace_back(Figure{std::move(name), value, wanted});
        for (const double beat : beats)
            figure.Places.push_back(NameOfBeat(_song, beat));
    }

    template <class Test> double PercentOfStrokes(Test test) const
    {
        return 100.0 * std::ranges::count_if(_strokes, test) / _strokes.size();
    }

    double CountBetween(double from, double to) const
    {
        return std::ranges::count_if(_strokes, [&](const Stroke& stroke) {
            return stroke.Seconds > from - SecondsTolerance && stroke.Seconds < to - SecondsTolerance;
        });
    }

    // Returns the number of strokes per second in the sections for which `isMeant` is true. The time before the first
    // and after the last stroke of the chart does not count.
    template <class Test> double DensityOf(Test isMeant) const
    {
        double count = 0;
        double seconds = 0;
        for (const Section& section : _song.Sections) {
            const double from = _song.SecondsAt(section.Beat);
            const double to = _song.SecondsAt(section.EndBeat);
            if (isMeant(section)) {
                count += CountBetween(from, to);
                seconds +=
                    std::max(std::min(to, _strokes.back().Seconds) - std::max(from, _strokes.front().Seconds), 0.0);
            }
        }
        return seconds > 0 ? count / seconds : 0;
    }

    bool IsInChorus(double from, double to) const
    {
        return std::ranges::any_of(_choruses, [&](const Chorus& chorus) {
            return from < _song.SecondsAt(chorus.To) && to > _song.SecondsAt(chorus.From);
        });
    }

    void MeasureTimings()
    {
        const ChartCommonData common = CommonDataOf(_charts);
        Add("strokes in the eight bars before the fever", CountBetween(common.FeverPrepareTime, common.FeverTime),
            {12});

        const std::vector<float>& skills = common.SkillTimes;
        double closest = _song.Seconds();
        for (std::size_t index = 1; index < skills.size(); ++index)
            closest = std::min<double>(closest, skills[index] - skills[index - 1]);
        Add("shortest time between skills, s", closest, {8});

        const double last = skills.back();
        const bool isInFever =
            last >= common.FeverTime && last + SkillSeconds <= common.FeverTime + _song.Seconds() / 5;
        Add("fifth skill is in a chorus and in the fever, 1 for yes", isInFever && IsInChorus(last + 0.01, last + 0.01),
            {1, 1});

        const auto countOf = [&](double beat) {
            return CountBetween(_song.SecondsAt(beat), _song.SecondsAt(beat) + SkillSeconds);
        };
        const double thinnest = std::ranges::min(_charts.SkillBeats, {}, countOf);
        if (!_charts.IsLesson())
            Add("fewest strokes during a skill, % of the chart's mean",
                100 * countOf(thinnest) / SkillSeconds / _density, {80}, {thinnest});
    }

    void MeasurePace()
    {
        const double chords = std::ranges::count_if(_strokes, &Stroke::IsSecondOfChord);
        Add("level", _chart.Level, {_limits.Level.Least, _limits.Level.Most + 0.5});
        Add("strokes per second", _density, _limits.StrokesASecond);
        Add("chords, % of moments", 100 * chords / (_strokes.size() - chords), _limits.ChordPercent);
    }

    void MeasureBreath()
    {
        // the longest time without a pause: the number of seconds, and the beat at which it begins
        std::pair<double, double> toil;
        const Stroke* sincePause = &_strokes.front();
        for (std::size_t index = 1; index < _strokes.size(); ++index) {
            if (_strokes[index].Seconds - _strokes[index - 1].Seconds > _limits.Pause - SecondsTolerance)
                sincePause = &_strokes[index];
            toil = std::max(toil, {_strokes[index].Seconds - sincePause->Seconds, sincePause->Beat});
        }
        Add("longest time without a pause, s", toil.first, {0, 20}, {toil.second});

        std::pair<double, double> rest;
        Gesture::Point busyUntil = _chart.Gestures.front().End();
        for (const Gesture& gesture : _chart.Gestures) {
            rest = std::max(rest, {gesture.Start().Seconds - busyUntil.Seconds, busyUntil.Beat});
            busyUntil = std::ranges::max(busyUntil, gesture.End(), {}, &Gesture::Point::Beat);
        }
        Add("longest rest, s", rest.first, {0, 4}, {rest.second});
    }

    void MeasureKinds()
    {
        const auto& gestures = _chart.Gestures;
        Add("strokes on the records, %",
            PercentOfStrokes([](const Stroke& stroke) { return stroke.Of->On == Gesture::Control::Record; }), {8, 25});
        Add("holds", std::ranges::count_if(gestures, &Gesture::IsHold), {4});
        Add("paths", std::ranges::count_if(gestures, &Gesture::IsPath), {4});
        Add("paths between the same two lanes, %", PercentOfCommonestPath(), {0, 60});
        if (_chart.Difficulty >= ChartDifficulty::Normal) {
            Add("flicks", std::ranges::count_if(_strokes, &Stroke::IsFlick), {4});
            Add("stops", std::ranges::count_if(gestures, &Gesture::IsStop), {1});
        }
        Add("returns to normal speed", std::ranges::count(_chart.Speeds, 1.0f, &SpeedChange::Speed), {0, 4});

        const auto muffles = [&](const Gesture& gesture) {
            return gesture.IsPath() && !gesture.Sweep.IsRhythmic()
                   && std::ranges::any_of(_choruses, [&](const Chorus& chorus) {
                          return gesture.Start().Beat < chorus.From && chorus.From <= gesture.End().Beat;
                      });
        };
        Add("low or high filters that last into a chorus", std::ranges::count_if(gestures, muffles), {0, 0});
    }

    void MeasureBalance()
    {
        Add("strokes of the left thumb, %",
            PercentOfStrokes([](const Stroke& stroke) { return stroke.Of->By == Thumb::Left; }), {40, 60});
        for (int key = FirstKey; key <= LastKey; ++key)
            Add(fmt::format("strokes in lane {}, %", key),
                PercentOfStrokes([&](const Stroke& stroke) { return stroke.Lane == key; }), {6, 30});
        Add("taps on the same key as the thumb's last one, %", PercentOfStays(), {0, 50});
        Add("off-beat strokes without one on the beat before, %", PercentOfStrokes(&Stroke::IsSyncopated), {0, 20});
    }

    // Returns what percentage of all paths have the most common combination of first lane and last lane.
    double PercentOfCommonestPath() const
    {
        std::map<std::pair<int, int>, int> countByEnds;
        int count = 0;
        int most = 0;
        for (const Gesture& gesture : _chart.Gestures) {
            if (!gesture.IsPath())
                continue;
            ++count;
            most = std::max(most, ++countByEnds[{gesture.Start().Lane, gesture.End().Lane}]);
        }
        return 100.0 * most / std::max(count, 1);
    }

    // Returns in what percentage of cases a thumb taps the same key again, and not a different one.
    double PercentOfStays() const
    {
        std::map<Thumb, const Gesture*> latest;
        int count = 0;
        int stays = 0;
        for (const Gesture& gesture : _chart.Gestures) {
            const Gesture* before = std::exchange(latest[gesture.By], &gesture);
            if (before && before->On == Gesture::Control::Key && gesture.On == Gesture::Control::Key) {
                ++count;
                stays += before->End().Lane == gesture.Start().Lane;
            }
        }
        return 100.0 * stays / std::max(count, 1);
    }

    void MeasureForm()
    {
        const Patterns patterns = PatternsOf(_song, _chart);
        Add("returning tunes that keep their pattern, %", patterns.KeptPercent, {70, 100}, patterns.ChangedBeats);
        Add("new bars in the last chorus, %", patterns.NewInLastChorusPercent,
            {_chart.Difficulty == ChartDifficulty::Easy ? 0.0 : 25.0, 100});
        Add("equal bars in a row", patterns.LongestSameness, {0, 4}, {patterns.SamenessBeat});

        if (const double calm = DensityOf([](const Section& section) { return section.Energy <= 1; }); calm > 0)
            Add("strokes per second in choruses, divided by those in calm sections",
                DensityOf(std::mem_fn(&Section::IsChorus)) / calm, {1.25});
        const auto densityOf = [&](const Chorus& chorus) {
            return DensityOf(
                [&](const Section& section) { return chorus.From <= section.Beat && section.Beat < chorus.To; });
        };
        Add("strokes per second in the last chorus, divided by those in the first",
            densityOf(_choruses.back()) / densityOf(_choruses.front()), {1});
        Add("busiest 8 s are at least partly in a chorus, 1 for yes",
            IsInChorus(_effort.PeakStart, _effort.PeakStart + Effort::PeakSeconds), {1, 1});
    }

    void MeasureStepFromEasier()
    {
        if (&_chart == &_charts.Charts.front())
            return;
        const Chart& easier = *(&_chart - 1);
        Add("strokes, divided by those of the next easier chart", 1.0 * _strokes.size() / easier.Strokes().size(),
            {1.3, 2.1});
        Add("levels above the next easier chart", _chart.Level - easier.Level, {4, 8});
    }

    const SongCharts& _charts;
    const Song& _song;
    const Chart& _chart;
    const ChartLimits& _limits = ChartLimits::Of(_chart.Difficulty);
    std::vector<Stroke> _strokes = _chart.Strokes();
    std::vector<Chorus> _choruses = ChorusesOf(_song);
    Effort _effort = EffortOf(_chart);
    double _density = _strokes.size() / std::max(_effort.Seconds, 1.0);
    std::vector<Figure> _figures;
};

} // namespace

std::string Figure::Text() const
{
    const std::string range = std::isinf(Wanted.Most) ? fmt::format("{:.3g} or more", Wanted.Least)
                              : Wanted.Least == Wanted.Most
                                  ? fmt::format("{:.3g}", Wanted.Least)
                                  : fmt::format("{:.3g} to {:.3g}", Wanted.Least, Wanted.Most);
    return fmt::format("{}: {:.3g}{}{} (should be {})", Name, Value, Places.empty() ? "" : " at ",
                       fmt::join(Places, ", "), range);
}

std::vector<Figure> FiguresOf(const SongCharts& charts, const Chart& chart)
{
    return ChartMeasurer(charts, chart).Measure();
}

} // namespace Compose
