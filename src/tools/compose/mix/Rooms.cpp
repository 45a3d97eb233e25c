#include "tools/compose/mix/Rooms.h"

#include "tools/compose/dsp/DelayLine.h"
#include "tools/compose/dsp/Filter.h"

namespace Compose {
namespace {

// Smears a sound in time, without changing the strength of any frequency.
class AllPass {
public:
    explicit AllPass(Frame length) : _line(length), _length(length), _gain(length < 300 ? 0.72f : 0.62f) {}

    float Run(float input)
    {
        const float delayed = _line.Back(_length);
        const float stored = input - _gain * delayed + NoiseFloor;
        _line.Write(stored);
        return delayed + _gain * stored;
    }

private:
    DelayLine _line;
    Frame _length;
    float _gain;
};

// Prepares the left or the right channel for the reverb: delays it a little, removes the low frequencies, and smears
// the sound in time.
class Entrance {
public:
    Entrance(const Room& room, std::initializer_list<Frame> smears)
        : _delay(ToFrames(room.FirstReflectionSeconds) + 1), _line(_delay), _smears(smears.begin(), smears.end())
    {
    }

    float Run(float input)
    {
        _line.Write(input);
        float sample = _lowCut.HighPass(_line.Back(_delay));
        for (AllPass& smear : _smears)
            sample = smear.Run(sample);
        return sample;
    }

private:
    Frame _delay;
    DelayLine _line;
    Filter _lowCut{190, 0.7f};
    std::vector<AllPass> _smears;
};

// One delay line of the reverb. It stands for the path of the sound from one wall to another. Its length varies a
// little all the time, because otherwise some frequencies would ring.
struct Path {
    static constexpr float SwayFrames = 7;

    Path(float length, const Room& room)
        : Length(length),
          Gain(FromDecibels(-60 * length / (room.Seconds * SampleRate))),
          Line(std::lround(length + SwayFrames) + 1),
          Damping(room.DampingHertz)
    {
    }

    float Arrival() { return Gain * Damping.LowPass(Line.Between(Length + Sway)); }

    float Length;
    float Gain;
    DelayLine Line;
    OnePole Damping;
    float Sway = 0;
};

constexpr std::array PathLengths{1427, 1601, 1787, 1949, 2113, 2311, 2473, 2663,
                                 2843, 3041, 3253, 3467, 3691, 3931, 4177, 4421};
constexpr int PathCount = PathLengths.size();

// Mixes the samples of all paths with each other, by a Hadamard matrix. This multiplies the amplitude by 4, so the
// caller has to divide by 4.
void Scatter(std::array<float, PathCount>& samples)
{
    for (int distance = 1; distance < PathCount; distance *= 2) {
        for (int group = 0; group < PathCount; group += 2 * distance) {
            for (int index = group; index < group + distance; ++index) {
                const float partner = samples[index + distance];
                samples[index + distance] = samples[index] - partner;
                samples[index] += partner;
            }
        }
    }
}

} // namespace

Stereo Reverberate(const Stereo& input, const Room& room)
{
    std::array entrances{Entrance(room, {229, 173, 611, 447}), Entrance(room, {241, 181, 593, 461})};
    std::vector<Path> paths;
    for (const int length : PathLengths)
        paths.emplace_back(length * room.Size, room);

    Stereo output(input.Frames());
    for (Frame frame = 0; frame < input.Frames(); ++frame) {
        if (frame % (2 * ControlFrames) == 0)
            for (int index = 0; index < PathCount; ++index)
                paths[index].Sway =
                    Path::SwayFrames
                    * std::sin(FullTurn * ((0.31f + 0.067f * index) * ToSeconds(frame) + 0.13f * index));

        const std::array entering{entrances[0].Run(input.At(frame).Left), entrances[1].Run(input.At(frame).Right)};
        std::array<float, PathCount> arrivals;
        std::ranges::transform(paths, arrivals.begin(), &Path::Arrival);

        // The left side gets the sound of the paths with even numbers, and the right side that of the others. Some
        // paths are inverted.
        StereoSample heard;
        for (int index = 0; index < PathCount; index += 2)
            heard += {index & 4 ? -arrivals[index] : arrivals[index],
                      index & 8 ? -arrivals[index + 1] : arrivals[index + 1]};
        output.Set(frame, heard * 0.9f + StereoSample{entering[0], entering[1]} * 0.45f);

        Scatter(arrivals);
        for (int index = 0; index < PathCount; ++index)
            paths[index].Line.Write(arrivals[index] / 4 + entering[index % 2] * (index & 2 ? -0.5f : 0.5f));
    }
    return output;
}

Stereo Echo(const Stereo& input, double seconds, float feedback)
{
    struct Side {
        DelayLine Line;
        Filter HighCut{4200, 0.6f};
        Filter LowCut{350, 0.6f};

        void Write(float sample) { Line.Write(LowCut.HighPass(HighCut.LowPass(sample))); }
    };

    const Frame delay = ToFrames(seconds);
    Side left{DelayLine(delay)}, right{DelayLine(delay)};
    Stereo output(input.Frames());
    for (Frame frame = 0; frame < input.Frames(); ++frame) {
        const StereoSample sent = input.At(frame);
        const StereoSample heard{left.Line.Back(delay), right.Line.Back(delay)};
        left.Write((sent.Left + sent.Right) / 2 + feedback * heard.Right);
        right.Write(0.15f * sent.Right + feedback * heard.Left);
        output.Set(frame, heard);
    }
    return output;
}

} // namespace Compose
