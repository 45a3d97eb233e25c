#include "tools/compose/dsp/Envelope.h"
#include "tools/compose/dsp/Wavetable.h"
#include "tools/compose/instruments/Generators.h"

// Frequency modulation, for electric pianos, bells and mallets. A tone consists of up to three pairs of sine waves. In
// each pair, the modulator shifts the phase of the carrier, and only the carrier is heard.
namespace Compose {
namespace {

struct SinePair {
    float CarrierRatio;
    float ModulatorRatio;
    float Depth;
    float DepthLifetime;
    float Level;
    float LevelLifetime;

    // The members below change while a tone sounds.
    float CarrierPhase = 0;
    float ModulatorPhase = 0;
    float PresentDepth = 0;
    float PresentLevel = 0;
};

std::vector<SinePair> PairsOf(const Knobs& values)
{
    std::vector<SinePair> pairs;
    for (const std::string number : {"1", "2", "3"})
        if (values.Has("c" + number))
            pairs.push_back({values.Number("c" + number, 1), values.Number("m" + number, 1),
                             values.Number("i" + number, 1), values.Number("id" + number, 0.5f),
                             values.Number("l" + number, 1), values.Number("ad" + number, 9)});
    return pairs;
}

void PlaySide(const Tone& tone, std::vector<SinePair> pairs, const Envelope& amplitude, float detune, StereoSample side,
              Stereo& output)
{
    const Wavetable& sine = Wavetable::Of("sine", 0);
    // High notes fade sooner and have fewer overtones.
    const float richness = std::exp2((60 - tone.Pitch) / 24);
    Smoothed gain;
    float hertz = 0;
    const Frame length = ToFrames(tone.Length + amplitude.Tail());
    for (Frame frame = 0; frame < length; ++frame) {
        if (frame % ControlFrames == 0) {
            const float time = ToSeconds(frame);
            hertz = ToHertz(tone.PitchAt(time) + detune);
            for (SinePair& pair : pairs) {
                const float radians = pair.Depth * richness * tone.Velocity * 1.25f;
                pair.PresentDepth =
                    radians / (FullTurn * Wavetable::Amplitude) * Decay(time, pair.DepthLifetime * richness);
                pair.PresentLevel = pair.Level * Decay(time, pair.LevelLifetime * richness);
            }
            const float next = time + ControlSeconds;
            gain.MoveTo(tone.Gain() * amplitude.At(next, tone.Length) * tone.GateAt(next));
        }

        float sum = 0;
        for (SinePair& pair : pairs) {
            const float bent = pair.CarrierPhase + pair.PresentDepth * sine.At(pair.ModulatorPhase);
            sum += pair.PresentLevel * sine.At(bent - std::floor(bent));
            Advance(pair.CarrierPhase, hertz * pair.CarrierRatio);
            Advance(pair.ModulatorPhase, hertz * pair.ModulatorRatio);
        }
        output.Add(tone.Start + frame, side * (sum * gain.Next()));
    }
}

} // namespace

void PlayFm(const Part& part, Stereo& output)
{
    const Knobs& values = part.Values;
    const Envelope amplitude{values.Number("a", 0.002f), values.Number("d", 2), values.Number("s", 0),
                             values.Number("r", 0.25f)};
    const std::vector<SinePair> pairs = PairsOf(values);
    const float detune = values.Number("det", 3) / 100;
    for (const Tone& tone : part.Tones) {
        PlaySide(tone, pairs, amplitude, -detune, {.Left = 1}, output);
        PlaySide(tone, pairs, amplitude, detune, {.Right = 1}, output);
    }
}

} // namespace Compose
