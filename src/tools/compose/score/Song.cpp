#include "tools/compose/score/Song.h"

namespace Compose {

bool Chord::Contains(int pitch) const
{
    return std::ranges::any_of(Tones, [&](int tone) { return (Root + tone - pitch) % 12 == 0; });
}

double Song::SecondsAt(double beat) const
{
    const double eighths = std::floor(beat * 2 + 1e-9);
    const double within = beat * 2 - eighths;
    const double swung = within < 0.5 ? within * 2 * Swing : Swing + (within - 0.5) * 2 * (1 - Swing);
    return (eighths + swung) / 2 * BeatSeconds();
}

const Chord& Song::ChordAt(double beat) const
{
    if (Chords.empty())
        throw std::runtime_error("this note follows the chords, but the song has none");
    const auto next = std::ranges::upper_bound(Chords, beat + BeatTolerance, {}, &Chord::Beat);
    return next == Chords.begin() ? *next : *std::prev(next);
}

const Voice& Song::VoiceNamed(std::string_view name) const
{
    const auto found = std::ranges::find(Voices, name, &Voice::Name);
    if (found == Voices.end())
        throw std::runtime_error(fmt::format("there is no voice \"{}\"", name));
    return *found;
}

Voice& Song::VoiceNamed(std::string_view name)
{
    return const_cast<Voice&>(std::as_const(*this).VoiceNamed(name));
}

} // namespace Compose
