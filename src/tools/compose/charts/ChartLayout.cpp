#include "tools/compose/charts/ChartLayout.h"

namespace Compose {
namespace {

using Shared::Objects::ChartData;
using Shared::Objects::NoteData;
using Shared::Objects::NoteType;

constexpr int LeftTurntable = 0;
constexpr int FirstKey = 1;
constexpr int CentreKey = 3;
constexpr int LastKey = 5;
constexpr int RightTurntable = 6;

constexpr double ShortestHoldBeats = 1.45;
constexpr double ReleaseBeats = 0.5; // a hold ends so much before its note, or before the next one
constexpr double FastestRepeatSeconds = 0.2;
constexpr int FirstLevelWithSliders = 4;
constexpr int FirstLevelWithFlicks = 12;

class ChartLayout {
public:
    ChartLayout(const Song& song, const std::vector<Onset>& onsets, int level)
        : _song(song), _onsets(onsets), _level(level)
    {
    }

    std::vector<NoteData> Notes()
    {
        for (auto onset = _onsets.begin(); onset != _onsets.end(); ++onset) {
            const double room = onset + 1 == _onsets.end() ? onset->Length : (onset + 1)->Beat - onset->Beat;
            const double length = std::min(onset->Length, room);
            const bool isLong = length >= ShortestHoldBeats && (onset->IsScratch() || !onset->Source->IsPitchless());
            const auto end = isLong ? std::optional(onset->Beat + length - ReleaseBeats) : std::nullopt;
            onset->IsScratch() ? AddScratch(*onset, end) : AddKey(*onset, end);
        }
        return std::move(_notes);
    }

private:
    void AddScratch(const Onset& onset, std::optional<double> endBeat)
    {
        _turntable = _turntable == LeftTurntable ? RightTurntable : LeftTurntable;
        if (endBeat) {
            Add(_turntable, NoteType::StopStart, onset.Beat);
            Continue(_turntable, NoteType::StopEnd, *endBeat);
        } else {
            Add(_turntable, _turntable == LeftTurntable ? NoteType::ScratchLeft : NoteType::ScratchRight, onset.Beat);
        }
    }

    void AddKey(const Onset& onset, std::optional<double> endBeat)
    {
        int lane = onset.Source->IsPitchless() ? DrumLane() : TuneLane(onset);
        const int inwards = lane > CentreKey ? -1 : 1;
        // One finger cannot strike twice so quickly.
        if (!_notes.empty() && _notes.back().LaneId == lane
            && onset.Seconds - _notes.back().Time < FastestRepeatSeconds)
            lane += inwards;

        if (!endBeat) {
            Add(lane, onset.Source->IsPitchless() ? NoteType::Tap2 : NoteType::Tap1, onset.Beat);
        } else if (_level >= FirstLevelWithSliders && EnergyAt(onset.Beat) == 3) {
            Add(lane, NoteType::Slide, onset.Beat);
            const int endLane = std::clamp(lane + 2 * inwards, FirstKey, LastKey);
            Continue(endLane, NoteType::Slide, *endBeat);
            if (_level >= FirstLevelWithFlicks)
                _notes.back().Direction = -inwards;
        } else {
            Add(lane, NoteType::LongStart, onset.Beat);
            Continue(lane, NoteType::LongEnd, *endBeat);
        }
    }

    int DrumLane() { return _drumLane = 2 * CentreKey - _drumLane; }

    // Between the lowest and the highest note that the voice has in the bars around.
    int TuneLane(const Onset& onset) const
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

    int EnergyAt(double beat) const
    {
        return std::ranges::upper_bound(_song.Sections, beat + BeatTolerance, {}, &Section::EndBeat)->Energy;
    }

    void Add(int lane, NoteType type, double beat)
    {
        _notes.push_back({.LaneId = lane, .Type = type, .Time = static_cast<float>(_song.SecondsAt(beat))});
    }

    void Continue(int lane, NoteType type, double beat)
    {
        _notes.back().NextId = std::ssize(_notes);
        Add(lane, type, beat);
    }

    const Song& _song;
    const std::vector<Onset>& _onsets;
    int _level;
    std::vector<NoteData> _notes;
    int _turntable = RightTurntable;
    int _drumLane = CentreKey + 1;
};

} // namespace

ChartData LayOutChart(const Song& song, const std::vector<Onset>& onsets, int level)
{
    ChartData chart;
    for (double beat = 0; song.SecondsAt(beat) < song.Seconds(); beat += song.Meter)
        chart.BarLineList.push_back(static_cast<float>(song.SecondsAt(beat)));
    chart.NoteDataList = ChartLayout(song, onsets, level).Notes();
    chart.OnAfterDeserialize();
    return chart;
}

} // namespace Compose
