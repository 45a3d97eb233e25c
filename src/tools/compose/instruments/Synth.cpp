#include "tools/compose/dsp/Envelope.h"
#include "tools/compose/dsp/Filter.h"
#include "tools/compose/dsp/Wavetable.h"
#include "tools/compose/instruments/Generators.h"

namespace Compose {
namespace {

// Copies of one wave, a little out of tune with each other.
struct WaveBank {
    std::string Wave;
    int Copies;
    float DetuneCents;
    float Level;
    float Semitones;
};

struct Oscillator {
    const Wavetable* Table;
    float Ratio; // factor for the frequency of the note
    StereoSample Gains;
    float Phase;
};

// A synthesizer: one or two banks of waves go through a low-pass filter whose frequency changes.
class Synth {
public:
    explicit Synth(const Part& part) : _values(part.Values), _beatSeconds(part.BeatSeconds)
    {
        _banks.push_back({_values.Text("wave", "saw"), _values.Whole("uni", 1), _values.Number("det", 12), 1, 0});
        if (_values.Has("wave2"))
            _banks.push_back({_values.Text("wave2", ""), _values.Whole("uni2", 1), _values.Number("det2", 8),
                              _values.Number("lev2", 0.5f), _values.Number("semi2", 12)});
    }

    void Play(const Tone& tone, Stereo& output) const
    {
        std::vector<Oscillator> oscillators = OscillatorsOf(tone);
        std::array<Filter, 2> first, second;
        Smoothed gain;
        float hertz = 0;
        const Frame length = ToFrames(tone.Length + _amplitude.Tail());
        for (Frame frame = 0; frame < length; ++frame) {
            if (frame % ControlFrames == 0) {
                const float time = ToSeconds(frame);
                const float pitch = PitchAt(tone, time);
                const float cutoff = CutoffAt(tone, time, pitch);
                hertz = ToHertz(pitch);
                for (const int side : {0, 1}) {
                    first[side].Tune(cutoff, _hasFourPoles ? 0.6f : _quality);
                    if (_hasFourPoles)
                        second[side].Tune(cutoff, 0.75f + 1.4f * _quality);
                }
                const float next = time + ControlSeconds;
                gain.MoveTo(tone.Gain() * _amplitude.At(next, tone.Length) * tone.GateAt(next));
            }

            StereoSample sample;
            for (Oscillator& oscillator : oscillators) {
                sample += oscillator.Gains * oscillator.Table->At(oscillator.Phase);
                oscillator.Phase += hertz * oscillator.Ratio * (1.0f / SampleRate);
                oscillator.Phase -= oscillator.Phase >= 1;
            }
            sample = {first[0].LowPass(sample.Left), first[1].LowPass(sample.Right)};
            if (_hasFourPoles)
                sample = {second[0].LowPass(sample.Left), second[1].LowPass(sample.Right)};
            output.Add(tone.Start + frame, sample * gain.Next());
        }
    }

private:
    std::vector<Oscillator> OscillatorsOf(const Tone& tone) const
    {
        Noise chance(tone.Seed);
        std::vector<Oscillator> oscillators;
        for (const WaveBank& bank : _banks) {
            for (int copy = 0; copy < bank.Copies; ++copy) {
                const float spread = SpreadOf(copy, bank.Copies);
                const float ratio = std::exp2((bank.Semitones + bank.DetuneCents * spread / 100) / 12);
                // The copies form pairs: one copy is tuned too low, and the other one, on the opposite side, too high.
                // In every second pair, the low copy is on the right, so that neither side sounds lower than the other.
                const float side = std::min(copy, bank.Copies - 1 - copy) % 2 == 0 ? spread : -spread;
                oscillators.push_back({
                    .Table = &Wavetable::Of(bank.Wave, ToHertz(tone.HighestPitch()) * ratio * 1.01f),
                    .Ratio = ratio,
                    .Gains = Panned(_width * side) * (bank.Level * std::sqrt(2.0f / bank.Copies)),
                    .Phase = bank.Copies == 1 ? 0 : chance.NextShare(),
                });
            }
        }
        return oscillators;
    }

    float PitchAt(const Tone& tone, float time) const
    {
        const float vibrato = FadeIn(time - _vibratoDelay, 0.25f) * std::sin(FullTurn * _vibratoHertz * time);
        return tone.PitchAt(time) + vibrato * _vibratoCents / 100 + _drop * Decay(time, _dropTime);
    }

    float CutoffAt(const Tone& tone, float time, float pitch) const
    {
        float octaves = _sweepOctaves * _sweep.At(time, tone.Length);
        octaves += 0.3f * (pitch - 60) / 12 + 2 * (tone.Velocity - 0.8f);
        if (_wobbleOctaves > 0) {
            const float turns = (ToSeconds(tone.Start) + time) / (_beatSeconds * _wobbleBeats);
            octaves -= _wobbleOctaves * (0.5f + 0.5f * std::cos(FullTurn * turns));
        }
        return std::clamp(_cutoff * std::exp2(octaves), 25.0f, 20000.0f);
    }

    const Knobs& _values;
    float _beatSeconds;
    std::vector<WaveBank> _banks;
    float _width = _values.Number("wide", 0.7f);
    Envelope _amplitude{_values.Number("a", 0.004f), _values.Number("d", 0.3f), _values.Number("s", 0.8f),
                        _values.Number("r", 0.12f)};

    float _cutoff = _values.Number("cut", 18000);
    float _quality = 0.6f + 7 * std::pow(_values.Number("res", 0.1f), 2.0f);
    bool _hasFourPoles = _values.Whole("poles", 2) > 2;
    float _sweepOctaves = _values.Number("env", 0);
    Envelope _sweep{_values.Number("fa", 0.002f), _values.Number("fd", 0.25f), _values.Number("fs", 0),
                    _values.Number("fr", 0.3f)};
    float _wobbleOctaves = _values.Number("wob", 0);
    float _wobbleBeats = _values.Number("wobbeats", 1);

    float _vibratoCents = _values.Number("vib", 0);
    float _vibratoHertz = _values.Number("vibrate", 5.4f);
    float _vibratoDelay = _values.Number("vibdelay", 0.3f);
    float _drop = _values.Number("drop", 0);
    float _dropTime = _values.Number("droptime", 0.03f);
};

} // namespace

void PlaySynth(const Part& part, Stereo& output)
{
    const Synth synth(part);
    for (const Tone& tone : part.Tones)
        synth.Play(tone, output);
}

} // namespace Compose
