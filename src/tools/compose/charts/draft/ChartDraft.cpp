#include "tools/compose/charts/draft/ChartDraft.h"

#include "tools/compose/charts/SongTimings.h"
#include "tools/compose/charts/draft/Onsets.h"
#include "tools/compose/charts/rules/ChartLimits.h"
#include "tools/compose/charts/rules/Effort.h"
#include "tools/compose/score/Arranger.h"

namespace Compose {
namespace {

constexpr double SixteenthBeats = 0.25;

class ChartDraft {
public:
    ChartDraft(const Song& song, ChartDifficulty difficulty) : _song(song), _chart{difficulty}
    {
        const std::vector<Onset> onsets = ChooseOnsets();
        for (auto onset = onsets.begin(); onset != onsets.end(); ++onset)
            Place(*onset, onset + 1 == onsets.end() ? song.Beats() : (onset + 1)->Beat);
    }

    double Level() const { return std::round(EffortOf(_chart).Level()); }

    std::string TextOf(const Section& section) const
    {
        return fmt::format("[{} {}]\nL {}\nR {}\n", section.Name, NameOf(_chart.Difficulty),
                           RowOf(section, Thumb::Left), RowOf(section, Thumb::Right));
    }

private:
    // Chooses the onsets with the greatest weight. Leaves out an onset that is closer than `RunGap` to one that is
    // already chosen. With such gaps, the draft cannot exceed `MostInPeakWindow`, the highest number of strokes in 2 s.
    std::vector<Onset> ChooseOnsets() const
    {
        std::vector<Onset> byWeight = _onsets;
        std::ranges::stable_sort(byWeight, std::greater(), &Onset::Weight);
        const double grid = _chart.Difficulty >= ChartDifficulty::Hard ? SixteenthBeats : 2 * SixteenthBeats;
        const double enough = _limits.StrokesASecond.Least * _song.Seconds();

        std::vector<Onset> chosen;
        double weightBefore = 0;
        for (const Onset& onset : byWeight) {
            // Considers all onsets of one weight before it stops. A phrase has the same weights each time it is
            // repeated. So if the choice stopped between equal weights, one repeat could get fewer notes than another.
            if (std::exchange(weightBefore, onset.Weight) != onset.Weight && chosen.size() >= enough)
                break;
            const auto isNear = [&](const Onset& other) {
                return std::abs(other.Seconds - onset.Seconds) < _limits.RunGap;
            };
            if (IsOnGrid(onset.Beat, grid) && std::ranges::none_of(chosen, isNear))
                chosen.push_back(onset);
        }
        std::ranges::sort(chosen, {}, &Onset::Beat);
        return chosen;
    }

    // Returns the key for an onset. The higher its pitch, the further right the key. The lowest and highest notes of
    // the same voice in the bars around the onset get the outer keys.
    int KeyOf(const Onset& onset) const
    {
        float lowest = onset.Pitch;
        float highest = onset.Pitch;
        for (const Onset& other : _onsets) {
            if (other.Source == onset.Source && std::abs(other.Beat - onset.Beat) < 2 * _song.Meter) {
                lowest = std::min(lowest, other.Pitch);
                highest = std::max(highest, other.Pitch);
            }
        }
        if (lowest == highest)
            return CentreKey;
        return FirstKey + std::lround((LastKey - FirstKey) * (onset.Pitch - lowest) / (highest - lowest));
    }

    bool IsInTime(Thumb thumb, int lane, double seconds) const
    {
        return std::ranges::all_of(_latest, [&](const auto& entry) {
            const Gesture::Point& before = entry.second;
            const bool matters = entry.first == thumb || before.Lane == lane;
            return !matters || seconds - before.Seconds >= _limits.SecondsToMove(before.Lane, lane);
        });
    }

    // Gives the onset to the thumb on the side of its key. Scratches and the centre key go to the thumb that did not
    // play last. If that thumb cannot get there in time, the other thumb plays the onset on its own side: a scratch on
    // its turntable, anything else on its key next to the centre. If neither thumb is in time, the onset is left out.
    void Place(const Onset& onset, double nextBeat)
    {
        const bool wasLeft = !_chart.Gestures.empty() && _chart.Gestures.back().By == Thumb::Left;
        const int key = KeyOf(onset);
        const bool prefersRight = onset.IsScratch() || key == CentreKey ? wasLeft : key > CentreKey;
        for (const bool isRight : {prefersRight, !prefersRight}) {
            const Thumb thumb = isRight ? Thumb::Right : Thumb::Left;
            const int record = isRight ? RightRecord : LeftRecord;
            const int lane = onset.IsScratch()         ? record
                             : isRight == prefersRight ? key
                                                       : CentreKey + (isRight ? 1 : -1);
            if (IsInTime(thumb, lane, onset.Seconds))
                return Add(thumb, lane, onset, nextBeat);
        }
    }

    void Add(Thumb thumb, int lane, const Onset& onset, double nextBeat)
    {
        using enum Gesture::Control;
        Gesture gesture{thumb, onset.IsScratch() ? Record : Key, {{onset.Beat, onset.Seconds, lane}}};

        // A hold must end at least an eighth before whichever comes first: the end of the melody's note, the next
        // onset, or the end of the section.
        const double until = std::min({onset.Beat + onset.Length, nextBeat, SectionAt(_song, onset.Beat).EndBeat});
        const double end = std::floor(2 * until - 1) / 2;
        if (!onset.Source->IsPitchless() && end - onset.Beat >= 1
            && _song.SecondsAt(end) - onset.Seconds >= ShortestHeldSeconds)
            gesture.Points.push_back({end, _song.SecondsAt(end), lane});
        _latest[thumb] = gesture.End();
        _chart.Gestures.push_back(std::move(gesture));
    }

    std::string RowOf(const Section& section, Thumb thumb) const
    {
        const auto placeOf = [](double beat) { return std::lround(beat / SixteenthBeats); };
        std::string places(placeOf(_song.Beats()), '.');
        for (const Gesture& gesture : _chart.Gestures) {
            if (gesture.By != thumb)
                continue;
            const auto start = places.begin() + placeOf(gesture.Start().Beat);
            std::fill(start, places.begin() + placeOf(gesture.End().Beat) + 1, '-');
            *start = gesture.On == Gesture::Control::Record ? 'x' : static_cast<char>('0' + gesture.Start().Lane);
        }

        std::string row = "|";
        for (double beat = section.Beat; beat < section.EndBeat; beat += _song.Meter)
            row += fmt::format(" {} |", Coarsened(places.substr(placeOf(beat), placeOf(_song.Meter))));
        return row;
    }

    // Writes the bar in eighths, or in sixteenths if something starts between two eighths.
    static std::string Coarsened(const std::string& sixteenths)
    {
        std::string eighths;
        for (std::size_t index = 0; index < sixteenths.size(); index += 2) {
            if (sixteenths[index + 1] != '.' && sixteenths[index + 1] != '-')
                return sixteenths;
            eighths += sixteenths[index];
        }
        return eighths;
    }

    const Song& _song;
    Chart _chart;
    const ChartLimits& _limits = ChartLimits::Of(_chart.Difficulty);
    std::vector<Onset> _onsets = OnsetsOf(_song);
    std::map<Thumb, Gesture::Point> _latest;
};

// Returns the numbers of the bars in which the five skills start. They are evenly spaced, and the fifth skill starts
// with the last chorus.
std::vector<long> SkillBarsOf(const Song& song)
{
    constexpr int skillCount = 5;
    std::vector<long> bars;
    for (int skill = 1; skill <= skillCount; ++skill)
        bars.push_back(1 + std::lround(ChorusesOf(song).back().From / song.Meter * skill / skillCount));
    return bars;
}

} // namespace

std::string DraftCharts(const Score& score)
{
    using enum ChartDifficulty;
    const Song song = Arrange(score, score.Form);
    std::vector<double> levels;
    std::string sections;
    for (const ChartDifficulty difficulty : {Easy, Normal, Hard, Expert}) {
        const ChartDraft draft(song, difficulty);
        levels.push_back(draft.Level());
        sections += "\n";
        std::set<std::string> written;
        for (const Section& section : song.Sections)
            if (written.insert(section.Name).second)
                sections += draft.TextOf(section);
    }
    return fmt::format("levels    {}\ndesigners 3 3 1 1\nskills    {}\n{}", fmt::join(levels, " "),
                       fmt::join(SkillBarsOf(song), " "), sections);
}

} // namespace Compose
