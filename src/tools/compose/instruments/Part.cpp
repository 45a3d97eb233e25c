#include "tools/compose/instruments/Part.h"

namespace Compose {

float Tone::PitchAt(float time) const
{
    float pitch = Pitch;
    for (const Bend& bend : Bends)
        if (time >= bend.Time)
            pitch = std::lerp(bend.Pitch, pitch, Decay(time - bend.Time, Glide / 4));
    return pitch;
}

float Tone::HighestPitch() const
{
    float highest = Pitch;
    for (const Bend& bend : Bends)
        highest = std::max(highest, bend.Pitch);
    return highest;
}

Part::Part(const Song& song, const Voice& voice) : Values(voice.Values), BeatSeconds(song.BeatSeconds())
{
    constexpr float unevenness = 0.06f;
    const float earliness = Values.Number("early", 0) / 1000;
    const float glide = Values.Number("glide", 0.05f);

    for (const Note& note : voice.Notes) {
        const double start = song.SecondsAt(note.Beat);
        const std::uint32_t seed = Noise::SeedOf(voice.Name, Tones.size() + 1);
        Tone tone{
            .Start = std::max(0L, ToFrames(start - earliness)),
            .Length = static_cast<float>(song.SecondsAt(note.Beat + note.Length) - start),
            .Pitch = note.Pitch,
            .Velocity = std::min(1.0f, note.Velocity * (1 + unevenness * Noise(seed).Next())),
            .Mark = note.Mark,
            .Glide = glide,
            .Syllable = note.Syllable,
            .Seed = seed,
        };
        for (const Note::Bend& bend : note.Bends)
            tone.Bends.push_back({static_cast<float>(song.SecondsAt(bend.Beat) - start), bend.Pitch});
        Tones.push_back(std::move(tone));
    }

    if (!Values.IsOn("mono"))
        return;
    for (Tone& tone : Tones) {
        const auto next = std::ranges::upper_bound(Tones, tone.Start, {}, &Tone::Start);
        if (next != Tones.end())
            tone.CutOff = ToSeconds(next->Start - tone.Start);
        tone.Length = std::min(tone.Length, tone.CutOff);
    }
}

} // namespace Compose
