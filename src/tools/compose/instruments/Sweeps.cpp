#include "tools/compose/dsp/Filter.h"
#include "tools/compose/dsp/Wavetable.h"
#include "tools/compose/instruments/Generators.h"

// Risers and falls, which lead from one section into the next. They consist of noise through a moving filter, and of
// saw waves that move by an octave. Their loudness pulses, first once per beat, and later two and four times.
namespace Compose {
namespace {

void PlaySweeps(const Part& part, bool falls, Stereo& output)
{
    const float lowHertz = part.Values.Number("from", 400);
    const float highHertz = part.Values.Number("to", 9000);
    const float sawLevel = 0.3f * part.Values.Number("tone", 0.35f);
    const Wavetable& saw = Wavetable::Of("saw", 1500);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        std::array<Filter, 2> bands, highs;
        std::array phases{0.0f, 0.3f, 0.6f, 0.8f};
        for (Frame frame = 0, end = ToFrames(tone.Length); frame < end; ++frame) {
            const float time = ToSeconds(frame);
            const float progress = time / tone.Length;
            const float height = falls ? 1 - progress : progress;
            if (frame % ControlFrames == 0) {
                for (const int side : {0, 1}) {
                    bands[side].Tune(lowHertz * std::pow(highHertz / lowHertz, height), 1.3f);
                    highs[side].Tune(180 + 500 * height, 0.7f);
                }
            }

            const float hertz = ToHertz(tone.Pitch + 12 * height * height);
            std::array<float, 2> saws{};
            for (int copy = 0; copy < std::ssize(phases); ++copy)
                saws[copy % 2] += saw.At(Advance(phases[copy], hertz * (1 + 0.012f * SpreadOf(copy, phases.size()))));
            const auto sideOf = [&](int side) {
                return highs[side].HighPass(bands[side].BandPass(1.5f * noise.Next()) + sawLevel * height * saws[side]);
            };

            const float pulseLength = part.BeatSeconds / (progress < 0.5f ? 1 : progress < 0.75f ? 2 : 4);
            const float pulse = 1 - 0.55f * height * Decay(std::fmod(time, pulseLength), 0.08f * part.BeatSeconds);
            const float swell = falls ? std::exp(-3.2f * progress) : 0.12f + 0.88f * progress * progress;
            const float edges = FadeIn(time, 0.02f) * FadeIn(tone.Length - time, 0.012f);
            output.Add(tone.Start + frame,
                       StereoSample{sideOf(0), sideOf(1)} * (tone.Velocity * swell * pulse * edges));
        }
    }
}

} // namespace

void PlayRiser(const Part& part, Stereo& output)
{
    PlaySweeps(part, false, output);
}

void PlayFall(const Part& part, Stereo& output)
{
    PlaySweeps(part, true, output);
}

} // namespace Compose
