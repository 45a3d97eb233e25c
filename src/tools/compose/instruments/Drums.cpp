#include "tools/compose/dsp/Filter.h"
#include "tools/compose/instruments/Generators.h"

namespace Compose {
namespace {

// Adds the sound of one stroke. `sampleAt` is called for each frame. It gets the seconds since the stroke, and returns
// the sample.
template <class SampleAt> void Strike(const Tone& tone, float longest, Stereo& output, SampleAt sampleAt)
{
    const float length = std::min(longest, tone.CutOff);
    for (Frame frame = 0, end = ToFrames(length); frame < end; ++frame) {
        const float time = ToSeconds(frame);
        output.Add(tone.Start + frame, sampleAt(time) * (tone.Gain() * FadeIn(length - time, 0.004f)));
    }
}

StereoSample Centred(float sample)
{
    return {sample, sample};
}

// Returns a sample of noise for the left and for the right side. `common` is the amplitude of the noise that both sides
// share. `apart` is the amplitude of the noise that is added to one side and subtracted from the other.
std::array<float, 2> WideNoise(Noise& noise, float common, float apart)
{
    const float middle = common * noise.Next();
    const float side = apart * noise.Next();
    return {middle - side, middle + side};
}

float Sine(float& phase, float hertz)
{
    return std::sin(FullTurn * Advance(phase, hertz));
}

} // namespace

// A sine wave whose pitch falls, and a click.
void PlayKick(const Part& part, Stereo& output)
{
    const Knobs& values = part.Values;
    const float lowHertz = values.Number("hz", 50);
    const float topHertz = values.Number("top", 220);
    const float fallTime = values.Number("fall", 0.028f);
    const float snapHertz = values.Number("snap", 900);
    const float holdTime = values.Number("hold", 0.06f);
    const float lifetime = values.Number("d", 0.11f);
    const float click = values.Number("click", 0.25f);
    const float drive = values.Number("drive", 1.6f);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        Filter clickBand(3500, 0.8f);
        float phase = 0;
        Strike(tone, holdTime + 6 * lifetime, output, [&](float time) {
            const float hertz = std::lerp(lowHertz, topHertz, Decay(time, fallTime)) + snapHertz * Decay(time, 0.0025f);
            const float level = FadeIn(time, 0.0008f) * Decay(std::max(time - holdTime, 0.0f), lifetime);
            const float body = std::tanh(drive * Sine(phase, hertz)) / std::tanh(drive);
            return Centred(level * body + 3 * click * clickBand.BandPass(noise.Next()) * Decay(time, 0.004f));
        });
    }
}

// Two sine waves for the shell, noise for the wires, and the crack of the stick.
void PlaySnare(const Part& part, Stereo& output)
{
    const Knobs& values = part.Values;
    const float hertz = values.Number("hz", 190);
    const float body = values.Number("body", 0.8f);
    const float bodyLifetime = values.Number("bd", 0.07f);
    const float lifetime = values.Number("d", 0.11f);
    const float drive = values.Number("drive", 1.5f);
    const float crack = values.Number("crack", 0.6f);
    const Filter wireBand(values.Number("from", 1400), 0.7f);
    const Filter wirePeak(values.Number("peak", 4200), 1.1f);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        std::array bands{wireBand, wireBand};
        std::array peaks{wirePeak, wirePeak};
        Filter crackBand(2600, 1.2f);
        std::array<float, 2> phases{};
        Strike(tone, 0.02f + 7 * lifetime, output, [&](float time) {
            const float bent = hertz * (1 + 0.6f * Decay(time, 0.009f));
            const float shell = Sine(phases[0], bent) * Decay(time, bodyLifetime)
                                + 0.5f * Sine(phases[1], 1.68f * bent) * Decay(time, 0.6f * bodyLifetime);
            const float stick = 2.5f * crack * tone.Velocity * crackBand.BandPass(noise.Next()) * Decay(time, 0.0035f);
            const float wireLevel = 0.54f * Decay(time, lifetime / 4) + 0.5f * Decay(time, lifetime);
            const auto rush = WideNoise(noise, 0.85f, 0.5f);
            const auto sideOf = [&](int side) {
                const float high = bands[side].HighPass(rush[side]);
                const float wires = wireLevel * (0.5f * high + 1.1f * peaks[side].BandPass(high));
                return 1.4f / drive * std::tanh(drive * FadeIn(time, 0.0005f) * (body * shell + stick + wires));
            };
            return StereoSample{sideOf(0), sideOf(1)};
        });
    }
}

// A burst of noise for each pair of hands. The first is the loudest, so that the ear hears the beat there.
void PlayClap(const Part& part, Stereo& output)
{
    const Knobs& values = part.Values;
    const float hertz = values.Number("hz", 1300);
    const float quality = values.Number("q", 0.9f);
    const float lifetime = values.Number("d", 0.09f);
    const float gap = values.Number("gap", 0.0095f);
    const int hands = values.Whole("hands", 4);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        const std::array gaps{gap * (1 + 0.12f * noise.Next()), gap * (1 + 0.12f * noise.Next())};
        std::array bands{Filter(0.97f * hertz, quality), Filter(1.04f * hertz, quality)};
        std::array highs{Filter(500, 0.7f), Filter(500, 0.7f)};
        Strike(tone, 0.04f + 7 * lifetime, output, [&](float time) {
            const auto rush = WideNoise(noise, 0.9f, 0.4f);
            const auto sideOf = [&](int side) {
                const float lastBurst = gaps[side] * (hands - 1);
                const float level = time >= lastBurst
                                        ? 0.95f * Decay(time - lastBurst, lifetime)
                                        : (time < gaps[side] ? 1 : 0.75f) * Decay(std::fmod(time, gaps[side]), 0.0035f);
                return level * (2.2f * bands[side].BandPass(rush[side]) + 0.22f * highs[side].HighPass(rush[side]));
            };
            return StereoSample{sideOf(0), sideOf(1)};
        });
    }
}

// A hi-hat: noise, and six square waves. The frequencies of the waves have no simple ratios, which sounds like metal.
// In the score, the note O is an open hat, and every other note is a closed one.
void PlayHat(const Part& part, Stereo& output)
{
    constexpr std::array squareHertz{1683.5f, 2496.1f, 3030.7f, 4286.1f, 4428.0f, 6560.0f};
    const Knobs& values = part.Values;
    const float closedLifetime = values.Number("d", 0.03f);
    const float openLifetime = values.Number("open", 0.22f);
    const float metal = values.Number("metal", 0.6f);
    const float lowestHertz = values.Number("from", 7000);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        std::array<float, squareHertz.size()> phases;
        std::ranges::generate(phases, [&] { return noise.NextShare(); });
        std::array highs{Filter(lowestHertz * (1 + 0.06f * noise.Next()), 0.8f),
                         Filter(lowestHertz * (1 + 0.06f * noise.Next()), 0.8f)};
        Filter ring(9500, 0.9f);
        const float lifetime = (tone.Mark == 'O' ? openLifetime : closedLifetime * 0.55f * (1 + tone.Velocity))
                               * (1 + 0.12f * noise.Next());
        const float tune = values.Number("tune", 1) * (1 + 0.01f * noise.Next());
        Strike(tone, 7 * lifetime, output, [&](float time) {
            float squares = 0;
            for (std::size_t index = 0; index < phases.size(); ++index)
                squares += Advance(phases[index], squareHertz[index] * tune) < 0.5f ? 0.32f : -0.32f;
            const float clang = metal * ring.BandPass(squares);
            const auto rush = WideNoise(noise, 0.56f, 0.315f);
            return StereoSample{highs[0].HighPass(clang + rush[0]), highs[1].HighPass(clang + rush[1])}
                   * ((Decay(time, 0.3f * lifetime) + Decay(time, lifetime)) / 2);
        });
    }
}

// A sine wave whose pitch falls to that of the note, and the slap of the skin.
void PlayTom(const Part& part, Stereo& output)
{
    const float lifetime = part.Values.Number("d", 0.16f);
    const float drive = part.Values.Number("drive", 1.3f);
    const float bend = part.Values.Number("bend", 0.5f);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        Filter skinBand(1800, 0.7f);
        const float hertz = ToHertz(tone.Pitch);
        float phase = 0;
        Strike(tone, 7 * lifetime, output, [&](float time) {
            const float body = Sine(phase, hertz * (1 + bend * Decay(time, 0.03f))) * Decay(time, lifetime);
            const float skin = 0.8f * skinBand.BandPass(noise.Next()) * Decay(time, 0.012f);
            return Centred(std::tanh(drive * (body + skin)) * FadeIn(time, 0.001f));
        });
    }
}

// A deep boom, and noise that gets duller as it fades.
void PlayImpact(const Part& part, Stereo& output)
{
    const float lifetime = part.Values.Number("d", 0.7f);

    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        std::array<Filter, 2> dust;
        float phase = 0;
        Frame frame = 0;
        Strike(tone, 6 * lifetime, output, [&](float time) {
            if (frame++ % ControlFrames == 0)
                for (Filter& side : dust)
                    side.Tune(250 + 7000 * Decay(time, 0.35f * lifetime), 0.7f);
            const float boom = 0.9f * Sine(phase, 34 + 70 * Decay(time, 0.09f)) * Decay(time, 0.6f * lifetime);
            const StereoSample rush{dust[0].LowPass(noise.Next()), dust[1].LowPass(noise.Next())};
            return Centred(boom) + rush * (0.5f * Decay(time, lifetime) * FadeIn(time, 0.002f));
        });
    }
}

} // namespace Compose
