#include "tools/compose/charts/Onsets.h"

namespace Compose {
namespace {

// The player needs time to look.
constexpr double FirstNoteSeconds = 3;

double WeightOf(const Note& note, int meter)
{
    const auto isOn = [&](double grid) { return std::abs(std::remainder(note.Beat, grid)) < 1e-3; };
    const double place = isOn(meter) ? 4 : meter % 2 == 0 && isOn(2) ? 3 : isOn(1) ? 2.4 : isOn(0.5) ? 1.3 : 0.5;
    return place + 0.7 * std::min(note.Length, 2.0) + (note.Velocity > 0.95f ? 0.8 : 0);
}

// The voice that came first keeps a moment. Another one adds weight; a chord counts as its highest note.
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

// What a level may ask for.
struct Pace {
    explicit Pace(int level)
        : NotesPerSecond(0.6 + 0.1 * level + 0.002 * level * level), ShortestGap(0.6 * std::pow(0.92, level))
    {
    }

    // In the busiest places.
    long NotesInTwoSeconds() const { return std::lround(2.8 * NotesPerSecond); }

    double NotesPerSecond; // over the whole song
    double ShortestGap;
};

bool HasRoom(const std::set<double>& taken, double seconds, const Pace& pace)
{
    const auto countWithin = [&](double reach) {
        return std::distance(taken.upper_bound(seconds - reach), taken.lower_bound(seconds + reach));
    };
    return countWithin(pace.ShortestGap) == 0 && countWithin(1) < pace.NotesInTwoSeconds();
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

std::vector<std::vector<Onset>> ChooseOnsets(const std::vector<Onset>& onsets, std::span<const int> levels)
{
    std::vector<Onset> byWeight = onsets;
    std::ranges::stable_sort(byWeight, std::greater(), &Onset::Weight);

    std::set<double> taken;
    std::vector<std::vector<Onset>> charts;
    for (const int level : levels) {
        const Pace pace(level);
        const double enough = onsets.empty() ? 0 : pace.NotesPerSecond * onsets.back().Seconds;
        double weightBefore = 0;
        for (const Onset& onset : byWeight) {
            // Notes of one weight come all or not at all, or a phrase would be thinner when it returns.
            if (std::exchange(weightBefore, onset.Weight) != onset.Weight && taken.size() >= enough)
                break;
            if (HasRoom(taken, onset.Seconds, pace))
                taken.insert(onset.Seconds);
        }
        std::ranges::copy_if(onsets, std::back_inserter(charts.emplace_back()),
                             [&](const Onset& onset) { return taken.contains(onset.Seconds); });
    }
    return charts;
}

} // namespace Compose
