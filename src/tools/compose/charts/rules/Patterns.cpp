#include "tools/compose/charts/rules/Patterns.h"

#include "tools/compose/charts/SongTimings.h"

namespace Compose {
namespace {

// The notes or strokes that start in one bar. Each entry has a position in the bar, and the pitch of the note or the
// lane of the stroke.
using BarShape = std::set<std::pair<long, int>>;

long PlaceInBar(double beat, double barBeat)
{
    return std::lround(1000 * (beat - barBeat));
}

BarShape TuneOfBar(const Song& song, double barBeat)
{
    BarShape tune;
    const Words& voices = SectionAt(song, barBeat).PlayedVoices;
    if (!voices.empty())
        for (const Note& note : song.VoiceNamed(voices.front()).Notes)
            if (note.StartsWithin(barBeat, barBeat + song.Meter))
                tune.emplace(PlaceInBar(note.Beat, barBeat), static_cast<int>(note.Pitch));
    return tune;
}

BarShape HandsOfBar(std::span<const Stroke> strokes, double barBeat, int meter, bool isMirrored)
{
    BarShape hands;
    for (const Stroke& stroke : strokes)
        if (barBeat <= stroke.Beat && stroke.Beat < barBeat + meter)
            hands.emplace(PlaceInBar(stroke.Beat, barBeat), isMirrored ? RightRecord - stroke.Lane : stroke.Lane);
    return hands;
}

} // namespace

Patterns PatternsOf(const Song& song, const Chart& chart)
{
    const std::vector<Stroke> strokes = chart.Strokes();
    Patterns patterns;
    std::map<BarShape, std::set<BarShape>> handsByTune;
    std::set<BarShape> allHands;
    const Chorus lastChorus = ChorusesOf(song).back();
    int newCount = 0;
    int returnCount = 0;
    int sameness = 0;
    BarShape handsBefore;
    for (double beat = 0; beat < song.Beats(); beat += song.Meter) {
        const BarShape hands = HandsOfBar(strokes, beat, song.Meter, false);
        sameness = hands == std::exchange(handsBefore, hands) ? sameness + 1 : 1;
        if (hands.empty())
            continue;
        if (sameness > patterns.LongestSameness) {
            patterns.LongestSameness = sameness;
            patterns.SamenessBeat = beat - (sameness - 1) * song.Meter;
        }

        const BarShape mirrored = HandsOfBar(strokes, beat, song.Meter, true);
        const bool isNew = !allHands.contains(hands) && !allHands.contains(mirrored);
        const bool isWantedNew = isNew && lastChorus.From <= beat && beat < lastChorus.To;
        newCount += isWantedNew;
        allHands.insert(hands);

        const BarShape tune = TuneOfBar(song, beat);
        if (tune.size() < 2)
            continue;
        std::set<BarShape>& known = handsByTune[tune];
        returnCount += !known.empty();
        if (!known.empty() && !known.contains(hands) && !isWantedNew)
            patterns.ChangedBeats.push_back(beat);
        known.insert({hands, mirrored});
    }
    patterns.NewInLastChorusPercent = 100 * newCount * song.Meter / (lastChorus.To - lastChorus.From);
    if (returnCount > 0)
        patterns.KeptPercent = 100 - 100.0 * patterns.ChangedBeats.size() / returnCount;
    return patterns;
}

} // namespace Compose
