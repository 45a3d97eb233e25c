#include "tools/compose/dsp/Filter.h"
#include "tools/compose/dsp/Wavetable.h"
#include "tools/compose/instruments/Generators.h"

namespace Compose {
namespace {

// Returns the sound that is on the scratched record: a shout whose pitch falls.
Channel RecordedShout(float hertz)
{
    struct Throat {
        float Ratio;
        float Level;
        float Phase = 0;
    };
    struct Resonance {
        Filter Band;
        float Level;
    };
    std::array<Throat, 4> throats{{{1, 0.5f}, {1.003f, 0.5f}, {1.5f, 0.22f}, {2.005f, 0.22f}}};
    std::array<Resonance, 4> resonances{{{{780, 5}, 1}, {{1250, 5}, 0.7f}, {{2600, 5}, 0.5f}, {{3600, 5}, 0.35f}}};
    const Wavetable& saw = Wavetable::Of("saw", 2000);
    Noise noise(7);

    Channel record(SampleRate);
    for (Frame frame = 0; frame < std::ssize(record); ++frame) {
        const float falling = hertz * (1 + 0.35f * Decay(ToSeconds(frame), 0.12f));
        float source = 0.12f * noise.Next();
        for (Throat& throat : throats)
            source += throat.Level * saw.At(Advance(throat.Phase, falling * throat.Ratio));
        record[frame] = 0.15f * source;
        for (Resonance& resonance : resonances)
            record[frame] += resonance.Level * resonance.Band.BandPass(source);
    }
    return record;
}

// Returns how far the hand has pushed the record, in seconds of the recorded sound. `progress` is the share of the
// scratch that is over, from 0 to 1. `mark` is the kind of movement. x: forth and back; X: forth and back twice; o: a
// short push; O: a long push.
float HandAt(char mark, float progress)
{
    if (mark == 'O')
        return 0.5f * (1 - (1 - progress) * (1 - progress));
    if (mark == 'o')
        return 0.09f * progress * progress;
    return 0.08f * (1 - std::cos(FullTurn * (mark == 'X' ? 2 : 1) * std::pow(progress, 0.85f)));
}

} // namespace

void PlayScratch(const Part& part, Stereo& output)
{
    const Channel record = RecordedShout(part.Values.Number("hz", 233));
    for (const Tone& tone : part.Tones) {
        const auto needleAt = [&](float time) { return (0.02f + HandAt(tone.Mark, time / tone.Length)) * SampleRate; };
        OnePole left, right;
        float needle = needleAt(0);
        for (Frame frame = 0, end = ToFrames(tone.Length); frame < end; ++frame) {
            const float time = ToSeconds(frame);
            const float before = std::exchange(needle, needleAt(time));
            // A record that moves slowly sounds dull and soft.
            const float speed = std::abs(needle - before);
            if (frame % ControlFrames == 0) {
                left.Tune(std::min(16000.0f, 700 + 9000 * speed));
                right.Tune(std::min(15000.0f, 700 + 8000 * speed));
            }
            const auto index = static_cast<Frame>(needle);
            const float sample = std::lerp(record[index], record[index + 1], needle - index);
            const float fader = FadeIn(time, 0.00125f) * FadeIn(tone.Length - time, 0.002f) * FadeIn(speed, 0.4f);
            output.Add(tone.Start + frame,
                       StereoSample{left.LowPass(sample), right.LowPass(sample)} * (fader * tone.Gain()));
        }
    }
}

// Plays hiss and ticks as long as the notes last, like a needle on a record. With many more ticks, it sounds like rain
// or applause.
void PlayVinyl(const Part& part, Stereo& output)
{
    const float tickChance = part.Values.Number("ticks", 9) / SampleRate;
    const float hiss = part.Values.Number("hiss", 0.05f);
    const float hertz = part.Values.Number("hz", 2600);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        for (const StereoSample side : {StereoSample{.Left = 1}, StereoSample{.Right = 1}}) {
            Filter hissBand(hertz, 0.5f);
            Filter tickBand(1.1f * hertz, 1.5f);
            float tick = 0;
            for (Frame frame = 0, end = ToFrames(tone.Length); frame < end; ++frame) {
                tick = noise.NextShare() < tickChance ? 0.4f + 6 * std::pow(noise.NextShare(), 4.0f)
                                                      : 0.97f * tick + NoiseFloor;
                const float rush = hiss * hissBand.BandPass(noise.Next());
                const float sample = rush + tickBand.BandPass(tick * noise.Next());
                const float edges = FadeIn(ToSeconds(std::min(frame, end - frame)), 0.1f);
                output.Add(tone.Start + frame, side * (sample * edges * tone.Velocity));
            }
        }
    }
}

} // namespace Compose
