#include "tools/compose/charts/draft/Onsets.h"

#include "tools/compose/charts/rules/ChartLimits.h"

namespace Compose {
namespace {

double WeightOf(const Note& note, int meter)
{
    const auto isOn = [&](double grid) { return IsOnGrid(note.Beat, grid); };
    const double place = isOn(meter) ? 4 : meter % 2 == 0 && isOn(2) ? 3 : isOn(1) ? 2.4 : isOn(0.5) ? 1.3 : 0.5;
    return place + 0.7 * std::min(note.Length, 2.0) + (note.Velocity > 0.95f ? 0.8 : 0);
}

// Adds an onset. If there is already an onset at the same moment, changes the old onset instead: it gets the higher
// pitch if both are from the same voice, as in a chord, and more weight if they are from different voices.
void Merge(std::vector<Onset>& onsets, const Onset& added)
{
    const auto same =
        std::ranges::find_if(onsets, [&](const Onset& old) { return std::abs(old.Beat - added.Beat) < 0.05; });
    if (same == onsets.end())
        onsets.push_back(added);
    else if (same->Source == added.Source)
        same->Pitch = std::max(same->Pitch, added.Pitch);
    else
        same->Weight += 0.4;
}

} // namespace

std::vector<Onset> OnsetsOf(const Song& song)
{
    constexpr double weightOfRank = 0.9;
    std::vector<Onset> onsets;
    for (const Section& section : song.Sections) {
        for (std::size_t rank = 0; rank < section.PlayedVoices.size(); ++rank) {
            const Voice& voice = song.VoiceNamed(section.PlayedVoices[rank]);
            for (const Note& note : voice.Notes) {
                const double seconds = song.SecondsAt(note.Beat);
                if (note.StartsWithin(section.Beat, section.EndBeat) && !note.IsGhost() && seconds >= FirstNoteSeconds)
                    Merge(onsets, {note.Beat, note.Length, seconds, note.Pitch, &voice,
                                   WeightOf(note, song.Meter) - weightOfRank * rank});
            }
        }
    }
    std::ranges::sort(onsets, {}, &Onset::Beat);
    return onsets;
}

} // namespace Compose
