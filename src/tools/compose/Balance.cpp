#include "tools/compose/Balance.h"

#include "tools/compose/dsp/Filter.h"
#include "tools/compose/instruments/Generators.h"
#include "tools/compose/mix/Loudness.h"
#include "tools/compose/mix/Mastering.h"
#include "tools/compose/mix/Mixdown.h"
#include "tools/compose/mix/Strip.h"

#include <numeric>

namespace Compose {
namespace {

// The number of frequency bands in which the loudness of the tune is compared with that of the other voices. Each band
// is a third of an octave wide, and the lowest is at 200 Hz.
constexpr int BandCount = 16;
constexpr Frame BlockLength = 50 * SamplesPerMs;
constexpr float ClearDecibels = 3;

using Powers = std::array<float, BandCount>;

std::vector<Powers> PowersOf(const Stereo& sound)
{
    std::vector<Powers> blocks(sound.Frames() / BlockLength);
    for (int band = 0; band < BandCount; ++band) {
        const float hertz = 200 * std::exp2(band / 3.0f);
        std::array stages{Filter(0.95f * hertz, 5), Filter(1.05f * hertz, 5)};
        for (Frame frame = 0; frame < std::ssize(blocks) * BlockLength; ++frame) {
            const auto [left, right] = sound.At(frame);
            const float sample = stages[1].BandPass(stages[0].BandPass((left + right) / 2));
            blocks[frame / BlockLength][band] += sample * sample;
        }
    }
    return blocks;
}

// Whether a voice doubles the tune in this section: most of its notes are also in the tune, in the same or another
// octave.
bool Doubles(const Voice& voice, const Voice& tune, const Section& section)
{
    int shared = 0, own = 0;
    for (const Note& note : voice.Notes) {
        if (voice.IsPitchless() || !note.StartsWithin(section.Beat, section.EndBeat))
            continue;
        ++own;
        shared += std::ranges::any_of(tune.Notes, [&](const Note& other) {
            return std::abs(other.Beat - note.Beat) < BeatTolerance && std::fmod(other.Pitch - note.Pitch, 12.0f) == 0;
        });
    }
    return shared > 0.7f * own;
}

// Returns how many decibels the tune is louder than the other voices, with one value for each block of 50 ms in which
// the tune sounds. Each value is the average of the three frequency bands in which the difference is largest. The
// values are sorted, the lowest first.
std::vector<float> Clearances(const Stereo& tune, const Stereo& rest)
{
    constexpr float silence = 1e-9f;
    const std::vector<Powers> tunePowers = PowersOf(tune);
    const std::vector<Powers> restPowers = PowersOf(rest);
    const auto sumOf = [](const Powers& powers) { return std::accumulate(powers.begin(), powers.end(), 0.0f); };
    const float loudest = sumOf(std::ranges::max(tunePowers, {}, sumOf));

    std::vector<float> clearances;
    for (std::size_t block = 0; block < tunePowers.size(); ++block) {
        if (sumOf(tunePowers[block]) < 0.03f * loudest)
            continue;
        Powers ratios;
        for (int band = 0; band < BandCount; ++band)
            ratios[band] = 10 * std::log10((tunePowers[block][band] + silence) / (restPowers[block][band] + silence));
        std::ranges::sort(ratios, std::greater());
        clearances.push_back((ratios[0] + ratios[1] + ratios[2]) / 3);
    }
    std::ranges::sort(clearances);
    return clearances;
}

} // namespace

std::vector<SectionBalance> BalanceOf(const Song& song)
{
    const Stereo mix = MixDown(song);
    Stereo master = mix;
    Master(song, song.Mix.Number("lufs", -14), master);

    std::map<std::string, Stereo> stems;
    const auto stemOf = [&](const Voice& voice) -> const Stereo& {
        if (!stems.contains(voice.Name)) {
            Stereo stem = PlayVoice(song, voice);
            ApplyStrip(song, voice, stem);
            stems.emplace(voice.Name, std::move(stem));
        }
        return stems.at(voice.Name);
    };

    std::vector<SectionBalance> balances;
    for (const Section& section : song.Sections) {
        if (section.PlayedVoices.empty())
            continue;
        const Frame from = ToFrames(song.SecondsAt(section.Beat));
        const Frame to = ToFrames(song.SecondsAt(section.EndBeat));
        const Voice& lead = song.VoiceNamed(section.PlayedVoices.front());
        Stereo tune(to - from);
        for (const Voice& voice : song.Voices)
            if (&voice == &lead || Doubles(voice, lead, section))
                tune.Add(stemOf(voice).Part(from, to));
        Stereo rest = mix.Part(from, to);
        rest.Add(tune, -1);

        const std::vector<float> clearances = Clearances(tune, rest);
        const auto masked = std::ranges::lower_bound(clearances, ClearDecibels) - clearances.begin();
        balances.push_back({.Name = section.Name,
                            .Loudness = LoudnessOf(master.Part(from, to)),
                            .TuneAbove = clearances[clearances.size() / 2],
                            .Masked = static_cast<float>(masked) / clearances.size()});
    }
    return balances;
}

} // namespace Compose
