#include "tools/compose/instruments/Part.h"

namespace Compose {
namespace {

// Makes a voice play less exactly, like a musician. The notes of a chord start one after the other, the voice is a
// little early or late, and it is softer between the beats. A voice with chart notes always plays exactly, because the
// player has to hit its notes.
class Breath {
public:
    Breath(const Song& song, const Voice& voice) : _voice(voice)
    {
        const auto isFollowed = [&](const Section& section) {
            return std::ranges::count(section.PlayedVoices, voice.Name) > 0;
        };
        if (std::ranges::any_of(song.Sections, isFollowed))
            return;
        _strumSeconds = voice.Values.Number("strum", 0) / 1000;
        _driftSeconds = voice.Values.Number("drift", 0) / 1000;
        _softening = voice.Values.Number("between", 0);
    }

    float LatenessOf(const Note& note) const
    {
        if (_strumSeconds == 0 && _driftSeconds == 0)
            return 0;
        const auto notesBelow = std::ranges::count_if(_voice.Notes, [&](const Note& other) {
            return std::abs(other.Beat - note.Beat) < BeatTolerance && other.Pitch < note.Pitch;
        });
        return _strumSeconds * notesBelow + _driftSeconds * DriftAt(note.Beat);
    }

    float WeightOf(const Note& note) const
    {
        const bool isOnBeat = std::abs(note.Beat - std::round(note.Beat)) < BeatTolerance;
        const bool isAccent = note.Mark == 'X' || note.Mark == 'O';
        return isOnBeat || isAccent ? 1 : FromDecibels(-_softening / DecibelsOfVelocity);
    }

private:
    // The exponent in Tone::Gain(), which is the velocity to the power of this number. So when the velocity changes by
    // 1 dB, the loudness of the tone changes by this number of decibels.
    static constexpr float DecibelsOfVelocity = 1.5f;

    // Returns how late the voice is at a beat, as a share of `_driftSeconds` from -1 (early) to 1 (late). The share
    // moves to a new random target every two beats. It is 0 at beat 0, because scores also describe sound effects,
    // which must start on time.
    float DriftAt(double beat) const
    {
        const auto targetOf = [&](std::uint32_t place) {
            return place == 0 ? 0 : Noise(Noise::SeedOf(_voice.Name, place)).Next();
        };
        const double place = beat / 2;
        const auto last = static_cast<std::uint32_t>(place);
        return std::lerp(targetOf(last), targetOf(last + 1), static_cast<float>(place - last));
    }

    const Voice& _voice;
    float _strumSeconds = 0;
    float _driftSeconds = 0;
    float _softening = 0;
};

} // namespace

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
    const Breath breath(song, voice);

    for (const Note& note : voice.Notes) {
        const double start = song.SecondsAt(note.Beat);
        const std::uint32_t seed = Noise::SeedOf(voice.Name, Tones.size() + 1);
        Tone tone{
            .Start = std::max(0L, ToFrames(start - earliness + breath.LatenessOf(note))),
            .Length = static_cast<float>(song.SecondsAt(note.Beat + note.Length) - start),
            .Pitch = note.Pitch,
            .Velocity = std::min(1.0f, note.Velocity * breath.WeightOf(note) * (1 + unevenness * Noise(seed).Next())),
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
