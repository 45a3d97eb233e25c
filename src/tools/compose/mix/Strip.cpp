#include "tools/compose/mix/Strip.h"

#include "tools/compose/dsp/DelayLine.h"
#include "tools/compose/dsp/Filter.h"
#include "tools/compose/mix/Dynamics.h"
#include "tools/compose/mix/Loudness.h"

namespace Compose {
namespace {

double BeatAt(const Song& song, Frame frame)
{
    return static_cast<double>(frame) / SampleRate / song.BeatSeconds();
}

// Passes all samples through `process`. Filters store earlier samples, so each side gets its own copy of `process`.
template <class Process> void ForEachSample(Stereo& sound, const Process& process)
{
    for (Channel& side : sound.Sides)
        std::ranges::transform(side, side.begin(), Process(process));
}

void Equalise(const Knobs& values, Stereo& sound)
{
    if (const float hertz = values.Number("high", 0); hertz > 0)
        ForEachSample(sound, [first = Filter(hertz, 0.54f), second = Filter(hertz, 1.3f)](float sample) mutable {
            return second.HighPass(first.HighPass(sample));
        });
    if (const float hertz = values.Number("low", 0); hertz > 0)
        ForEachSample(sound, [filter = Filter(hertz, 0.7f)](float sample) mutable { return filter.LowPass(sample); });
    for (const char* knob : {"eq", "eq2"}) {
        if (!values.Has(knob))
            continue;
        const auto [hertz, decibels, quality] = values.Numbers<3>(knob, {1000, 0, 1});
        ForEachSample(sound, [filter = Filter(hertz, quality), gain = FromDecibels(decibels)](float sample) mutable {
            return filter.Bell(sample, gain);
        });
    }
}

void AddChorus(float amount, Stereo& sound)
{
    DelayLine left(20 * SamplesPerMs), right(20 * SamplesPerMs);
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        left.Write(sound.At(frame).Left);
        right.Write(sound.At(frame).Right);
        const auto sway = [&](double hertz, double phase) {
            const double turns = hertz * frame / SampleRate + phase;
            return std::sin(FullTurn * static_cast<float>(turns - std::floor(turns)));
        };
        const auto tap = [](const DelayLine& line, float milliseconds) {
            return line.Between(milliseconds * SamplesPerMs);
        };
        const float across = 2.4f * sway(0.81, 0.6);
        const StereoSample copies{tap(left, 9.2f + 2.1f * sway(0.53, 0)) - tap(right, 13.7f + across) / 2,
                                  tap(right, 10.1f + 2.1f * sway(0.53, 0.25)) - tap(left, 12.9f - across) / 2};
        sound.Add(frame, copies * (0.8f * amount));
    }
}

// Moves the sound from one side to the other and back. One such movement lasts `beats` beats.
void AddTremolo(const Song& song, float beats, float depth, Stereo& sound)
{
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const auto swing = static_cast<float>(0.5 + 0.5 * std::sin(FullTurn * BeatAt(song, frame) / beats));
        sound.Sides[0][frame] *= 1 - depth * swing;
        sound.Sides[1][frame] *= 1 - depth * (1 - swing);
    }
}

void Place(float width, float pan, Stereo& sound)
{
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const auto [left, right] = sound.At(frame);
        const float middle = (left + right) / 2;
        const float side = width * (left - right) / 2;
        sound.Set(frame, {(middle + side) * std::min(1.0f, 1 - pan), (middle - side) * std::min(1.0f, 1 + pan)});
    }
}

enum class Scale { Even, Octaves };

// Returns the value of a knob at a beat, or `otherwise` when no ramp includes the beat. When several ramps include it,
// the last one in the score counts.
float ValueAt(const std::vector<Ramp>& ramps, double beat, float otherwise, Scale scale = Scale::Even)
{
    for (auto ramp = ramps.rbegin(); ramp != ramps.rend(); ++ramp) {
        if (beat < ramp->From || beat >= ramp->To)
            continue;
        const auto share = static_cast<float>((beat - ramp->From) / (ramp->To - ramp->From));
        return scale == Scale::Even ? std::lerp(ramp->First, ramp->Last, share)
                                    : ramp->First * std::pow(ramp->Last / ramp->First, share);
    }
    return otherwise;
}

void MoveGain(const Song& song, const std::vector<Ramp>& ramps, Stereo& sound)
{
    float gain = FromDecibels(ValueAt(ramps, 0, 0));
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        if (frame % ControlFrames == 0)
            gain = std::lerp(gain, FromDecibels(ValueAt(ramps, BeatAt(song, frame), 0)), 0.04f);
        sound.Scale(frame, gain);
    }
}

void MoveFilter(const Song& song, const std::vector<Ramp>& ramps, bool isLowPass, Stereo& sound)
{
    const float open = isLowPass ? 20000 : 15;
    for (Channel& side : sound.Sides) {
        Filter first, second;
        float hertz = ValueAt(ramps, 0, open);
        for (Frame frame = 0; frame < sound.Frames(); ++frame) {
            if (frame % ControlFrames == 0) {
                hertz *= std::pow(ValueAt(ramps, BeatAt(song, frame), open, Scale::Octaves) / hertz, 0.1f);
                first.Tune(hertz, 0.6f);
                second.Tune(hertz, 1.1f);
            }
            float& sample = side[frame];
            sample = isLowPass ? second.LowPass(first.LowPass(sample)) : second.HighPass(first.HighPass(sample));
        }
    }
}

} // namespace

void ApplyStrip(const Song& song, const Voice& voice, Stereo& sound)
{
    const Knobs& values = voice.Values;
    if (values.IsOn("sat"))
        Saturate(sound, values.Number("sat", 0));
    Equalise(values, sound);
    if (values.Has("comp")) {
        const auto [belowPeak, ratio, attackMs, releaseMs] = values.Numbers<4>("comp", {-12, 3, 10, 120});
        Compress(sound, {ToDecibels(sound.Peak()) + belowPeak, ratio, attackMs, releaseMs});
    }
    if (values.Has("crest"))
        RoundPeaks(sound, values.Number("crest", 0));
    if (values.IsOn("chorus"))
        AddChorus(values.Number("chorus", 0), sound);
    if (const auto [beats, depth] = values.Numbers<2>("trem", {1, 0}); depth > 0)
        AddTremolo(song, beats, depth, sound);
    Place(values.Number("width", 1), values.Number("pan", 0), sound);

    sound.Scale(FromDecibels(values.Number("level", -22) - LoudnessOf(sound)));

    for (const auto& [knob, ramps] : voice.Ramps) {
        if (knob == "gain")
            MoveGain(song, ramps, sound);
        else if (knob == "low" || knob == "high")
            MoveFilter(song, ramps, knob == "low", sound);
    }
    Duck(song, values.Number("duck", 0), values.Number("ducktime", 0.5f), sound);
}

void Duck(const Song& song, float depth, float beats, Stereo& sound)
{
    const auto kick = std::ranges::find(song.Voices, "kick", &Voice::Name);
    if (depth <= 0 || kick == song.Voices.end())
        return;

    constexpr Frame lead = 4 * SamplesPerMs;
    constexpr float heldShare = 0.15f;
    const Frame length = ToFrames(beats * song.BeatSeconds());
    Channel dips(sound.Frames());
    for (const Note& note : kick->Notes) {
        if (note.IsGhost())
            continue;
        const Frame stroke = ToFrames(song.SecondsAt(note.Beat));
        for (Frame frame = std::max(stroke - lead, 0L); frame < std::min(stroke + length, sound.Frames()); ++frame) {
            const auto since = static_cast<float>(frame - stroke);
            const float recovery = FadeIn(since / length - heldShare, 1 - heldShare);
            dips[frame] = std::max(dips[frame], FadeIn(since + lead, lead) * (1 + std::cos(HalfTurn * recovery)) / 2);
        }
    }
    for (Frame frame = 0; frame < sound.Frames(); ++frame)
        sound.Scale(frame, 1 - depth * dips[frame]);
}

void Send(const Song& song, const Voice& voice, const std::string& knob, const Stereo& sound, Stereo& input)
{
    const float amount = voice.Values.Number(knob, 0);
    if (const auto ramps = voice.Ramps.find(knob); ramps != voice.Ramps.end()) {
        for (Frame frame = 0; frame < sound.Frames(); ++frame)
            input.Add(frame, sound.At(frame) * ValueAt(ramps->second, BeatAt(song, frame), amount));
    } else if (amount > 0) {
        input.Add(sound, amount);
    }
}

} // namespace Compose
