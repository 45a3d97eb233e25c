#include "tools/compose/dsp/Envelope.h"
#include "tools/compose/dsp/Filter.h"
#include "tools/compose/dsp/Wavetable.h"
#include "tools/compose/instruments/Generators.h"
#include "tools/compose/instruments/Syllable.h"

// Sings syllables. The source is a mixture of breath and of pulses like those of the vocal cords. It passes through
// five filters for the resonances of the mouth, which change from one sound of the syllable to the next.
namespace Compose {
namespace {

class Throat {
public:
    Throat(const Mouth& start, float size) : _shape(start), _size(size) {}

    // Moves the mouth as far as it gets within `ControlFrames` samples of sound. So this function must be called once
    // for every `ControlFrames` samples.
    void MoveTowards(const Mouth& target, float sungHertz)
    {
        const float share = 1 - Decay(ControlSeconds, 0.018f);
        for (std::size_t index = 0; index < _shape.size(); ++index) {
            Formant& formant = _shape[index];
            formant = {std::lerp(formant.Hertz, target[index].Hertz, share),
                       std::lerp(formant.Decibels, target[index].Decibels, share),
                       std::lerp(formant.Width, target[index].Width, share)};
            // Singers open the mouth further for high notes. So the first resonance is never lower than the sung pitch.
            const float centre = std::max(formant.Hertz * _size, index == 0 ? sungHertz * 1.02f : 0);
            _resonances[index].Tune(centre, centre / (formant.Width * (1 + sungHertz / 350)));
            _gains[index] = FromDecibels(formant.Decibels) * (index % 2 == 0 ? 1 : -1);
        }
    }

    float Resonate(float source)
    {
        float sum = 0;
        for (std::size_t index = 0; index < _shape.size(); ++index)
            sum += _gains[index] * _resonances[index].BandPass(source);
        return sum;
    }

private:
    Mouth _shape;
    float _size;
    std::array<Filter, 5> _resonances;
    std::array<float, 5> _gains{};
};

class Singers {
public:
    explicit Singers(const Knobs& values) : _values(values) {}

    void Sing(const Tone& tone, Stereo& output) const
    {
        const Syllable syllable(tone.Syllable.empty() ? _values.Text("word", "a") : tone.Syllable, tone.Length);
        for (int singer = 0; singer < _count; ++singer)
            SingAlone(tone, syllable, singer, output);
    }

private:
    void SingAlone(const Tone& tone, const Syllable& syllable, int singer, Stereo& output) const
    {
        const float spread = SpreadOf(singer, _count);
        const StereoSample place = Panned(_width * spread) * (tone.Gain() / std::sqrt(static_cast<float>(_count)));
        const Wavetable& pulses = Wavetable::Of("glottis", ToHertz(tone.HighestPitch()) * 1.02f);
        Noise noise(tone.Seed + 77 * singer);
        Throat throat(syllable.MouthAt(-1), _size);
        Filter consonantBand(syllable.NoiseHertz(), 0.9f);
        Filter airBand(5000, 0.7f);
        Filter voicedBand(4200, 0.6f); // above this frequency, a voice is only breath
        Smoothed voiced, consonant;
        float phase = noise.NextShare();
        float hertz = 0;
        // Small random changes of pitch and loudness, because nobody holds a note quite still.
        float drift = 0;
        float shimmer = 0;

        const Frame first = -std::min(ToFrames(syllable.LeadTime()), tone.Start);
        const Frame end = ToFrames(tone.Length + _amplitude.Tail());
        for (Frame frame = first; frame < end; ++frame) {
            if ((frame - first) % ControlFrames == 0) {
                const float time = ToSeconds(frame);
                drift += 0.02f * noise.Next() - 0.01f * drift;
                shimmer += 0.03f * noise.Next() - 0.015f * shimmer;
                hertz = ToHertz(PitchAt(tone, time, syllable.LeadTime(), spread) + drift);
                throat.MoveTowards(syllable.MouthAt(time), hertz);
                const float gate = tone.GateAt(time, 0.012f);
                voiced.MoveTo(gate * std::max(time < 0 ? 0 : _amplitude.At(time, tone.Length), syllable.HumAt(time)));
                consonant.MoveTo(gate * syllable.NoiseAt(time) / 4);
            }

            const float pulse = pulses.At(Advance(phase, hertz));
            const float rush = noise.Next();
            const float breath = _breath * rush * (0.4f + std::max(0.0f, pulse));
            const float voicedGain = voiced.Next();
            const float hiss = consonant.Next() * (syllable.IsAspirated() ? rush : consonantBand.BandPass(rush));

            const float source = voicedGain * (1 + shimmer) * (voicedBand.LowPass(pulse) + breath);
            const float mouth =
                syllable.IsAspirated() ? throat.Resonate(source + hiss) : throat.Resonate(source) + hiss;
            output.Add(tone.Start + frame, place * (mouth + airBand.HighPass(voicedGain * breath) / 4));
        }
    }

    float PitchAt(const Tone& tone, float time, float leadTime, float spread) const
    {
        const float vibrato = FadeIn(time - _vibratoDelay, 0.3f) * std::sin(FullTurn * 5.6f * time + spread);
        return tone.PitchAt(time) + (_detuneCents * spread + _vibratoCents * vibrato) / 100
               - _scoop * Decay(time + leadTime, 0.035f);
    }

    const Knobs& _values;
    int _count = _values.Whole("uni", 2);
    float _detuneCents = _values.Number("det", 7);
    float _width = _values.Number("wide", 0.5f);
    float _size = _values.Number("size", 1.06f);
    float _breath = _values.Number("breath", 0.08f);
    float _scoop = _values.Number("scoop", 0.7f);
    float _vibratoCents = _values.Number("vib", 22);
    float _vibratoDelay = _values.Number("vibdelay", 0.28f);
    Envelope _amplitude{_values.Number("a", 0.018f), _values.Number("d", 0.4f), _values.Number("s", 0.85f),
                        _values.Number("r", 0.07f)};
};

} // namespace

void PlaySinger(const Part& part, Stereo& output)
{
    const Singers singers(part.Values);
    for (const Tone& tone : part.Tones)
        singers.Sing(tone, output);
}

} // namespace Compose
