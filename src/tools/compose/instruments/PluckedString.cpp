#include "tools/compose/dsp/DelayLine.h"
#include "tools/compose/dsp/Filter.h"
#include "tools/compose/instruments/Generators.h"

// A plucked string. A short burst of noise, one period long, circulates in a delay line, and loses some of its high
// frequencies each time.
namespace Compose {
namespace {

// Returns the noise that starts a note, mixed with its inverted echo from one end of the string. `pickPosition` is the
// distance from this end to the place where the string is plucked, as a share of the string's length.
Channel PluckOf(const Tone& tone, float pickPosition, Noise& noise)
{
    const Frame period = std::lround(SampleRate / ToHertz(tone.Pitch));
    const Frame echo = std::max(1L, std::lround(period * pickPosition));
    OnePole fingertip(6000 * (0.4f + 0.75f * tone.Velocity));
    Channel pluck(period + echo);
    for (Frame frame = 0; frame < period; ++frame) {
        const float sample = fingertip.LowPass(noise.Next());
        pluck[frame] += sample;
        pluck[frame + echo] -= 0.9f * sample;
    }
    return pluck;
}

} // namespace

void PlayString(const Part& part, Stereo& output)
{
    const float ringTime = part.Values.Number("ring", 2.5f);
    const float release = part.Values.Number("r", 0.08f);
    for (const Tone& tone : part.Tones) {
        Noise noise(tone.Seed);
        const Channel pluck = PluckOf(tone, part.Values.Number("pick", 0.18f), noise);
        const StereoSample place = Panned(0.13f * noise.Next()) * tone.Gain();
        // The delay line must be long enough for a note that bends down by an octave.
        DelayLine string(std::lround(SampleRate / ToHertz(tone.Pitch - 13)));
        OnePole damping(part.Values.Number("bright", 5000));
        const float dampingDelay = damping.DelayAt(ToHertz(tone.Pitch));

        float delay = 0;
        float feedback = 1;
        const Frame length = ToFrames(tone.Length + 3 * release);
        for (Frame frame = 0; frame < length; ++frame) {
            const float time = ToSeconds(frame);
            if (frame % ControlFrames == 0) {
                const float hertz = ToHertz(tone.PitchAt(time));
                delay = std::max(2.0f, SampleRate / hertz - dampingDelay);
                feedback = FromDecibels(-60 / (hertz * (time < tone.Length ? ringTime : release)));
            }
            const float sample =
                (frame < std::ssize(pluck) ? pluck[frame] : 0) + feedback * damping.LowPass(string.Between(delay));
            string.Write(sample);
            output.Add(tone.Start + frame, place * (sample * tone.GateAt(time)));
        }
    }
}

} // namespace Compose
