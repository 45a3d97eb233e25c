#include "engine/audio/mixer/BusEffect.h"

#include "engine/audio/mixer/TwoPoleFilter.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>
#include <vector>

namespace Engine {
namespace {

constexpr int LongestDelay = BusEffect::LongestDelayMs * SamplesPerMs;

int ToDelay(float milliseconds)
{
    return static_cast<int>(std::clamp(milliseconds * SamplesPerMs, 1.0f, float{LongestDelay}));
}

class Echo final : public BusEffect {
public:
    void SetParameter(int index, float value) override
    {
        if (index == 0)
            _delay = ToDelay(value);
        else if (index == 1)
            _feedback = std::clamp(value, 0.0f, 0.95f);
        else if (index == 2)
            _directLevel = std::clamp(value, 0.0f, 1.0f);
    }

    void Restart() override { std::ranges::fill(_line, StereoSample{}); }

    void Process(std::span<StereoSample> samples) override
    {
        for (StereoSample& sample : samples) {
            const StereoSample delayed = _line[(_next + LongestDelay - _delay) % LongestDelay];
            _line[_next] = sample + delayed * _feedback;
            _next = (_next + 1) % LongestDelay;
            sample = sample * _directLevel + delayed;
        }
    }

private:
    std::vector<StereoSample> _line = std::vector<StereoSample>(LongestDelay);
    int _next = 0;
    int _delay = ToDelay(250);
    float _feedback = 0.4f;
    float _directLevel = 1;
};

// Eight delay lines that feed into each other. Their lengths have no common factor, so that their echoes do not
// coincide. Each line loses some of its treble on every pass.
class Reverb final : public BusEffect {
public:
    Reverb()
    {
        constexpr std::array<int, LineCount> Lengths{1049, 1327, 1601, 1867, 2137, 2459, 2753, 3119};
        for (int i = 0; i < LineCount; ++i)
            _lines[i].Samples.resize(Lengths[i]);
        SetParameter(0, 1200);
    }

    void SetParameter(int index, float value) override
    {
        if (index != 0)
            return;
        const float decaySamples = std::clamp(value, 50.0f, 10'000.0f) * SamplesPerMs;
        for (Line& line : _lines)
            line.Gain = std::pow(0.001f, static_cast<float>(line.Samples.size()) / decaySamples);
    }

    void Restart() override
    {
        for (Line& line : _lines) {
            std::ranges::fill(line.Samples, 0.0f);
            line.Output = 0;
        }
    }

    void Process(std::span<StereoSample> samples) override
    {
        constexpr float Brightness = 0.6f;
        constexpr float Level = 0.35f;
        for (StereoSample& sample : samples) {
            float sum = 0;
            for (Line& line : _lines) {
                line.Output += (line.Samples[line.Next] * line.Gain - line.Output) * Brightness;
                sum += line.Output;
            }

            StereoSample answer;
            for (int i = 0; i < LineCount; ++i) {
                Line& line = _lines[i];
                const bool isLeft = i % 2 == 0;
                // Subtracting twice the mean spreads the sound over all lines without changing its total energy.
                line.Samples[line.Next] = (isLeft ? sample.Left : sample.Right) + line.Output - sum * 2 / LineCount;
                line.Next = (line.Next + 1) % line.Samples.size();
                (isLeft ? answer.Left : answer.Right) += i % 4 < 2 ? line.Output : -line.Output;
            }
            sample = answer * Level;
        }
    }

private:
    static constexpr int LineCount = 8;

    struct Line {
        std::vector<float> Samples;
        std::size_t Next = 0;
        float Gain = 0;
        float Output = 0;
    };

    std::array<Line, LineCount> _lines;
};

class Roll final : public BusEffect {
public:
    void SetParameter(int index, float value) override
    {
        if (index == 0 && ToDelay(value) != _length) {
            _length = ToDelay(value);
            Restart();
        }
    }

    void Restart() override
    {
        _played = 0;
        BreakOff();
    }

    void Process(std::span<StereoSample> samples) override
    {
        // Records the beginning of the sound that arrives, and then repeats this piece in place of the rest of the
        // sound. While no sound arrives, nothing is repeated.
        const bool isSent = std::ranges::any_of(samples, [](StereoSample sample) { return sample != StereoSample{}; });
        if (!isSent)
            BreakOff();

        constexpr float SeamSamples = SamplesPerMs;
        for (StereoSample& sample : samples) {
            if (isSent) {
                const auto place = static_cast<int>(_played % _length);
                if (_played++ < _length)
                    _piece[place] = sample;
                _last = sample = _piece[place] * std::min(std::min(place + 1, _length - place) / SeamSamples, 1.0f);
            }
            if (_restSamples > 0)
                sample += _rest * (static_cast<float>(_restSamples--) / RestSamples);
        }
    }

private:
    static constexpr int RestSamples = 5 * SamplesPerMs;

    // Ends the repeated piece. Its last sample fades to zero, because a sudden end would be heard as a click.
    void BreakOff()
    {
        if (_last == StereoSample{})
            return;
        _rest = std::exchange(_last, {});
        _restSamples = RestSamples;
    }

    std::vector<StereoSample> _piece = std::vector<StereoSample>(LongestDelay);
    int _length = ToDelay(250);
    std::int64_t _played = 0;
    StereoSample _last;
    StereoSample _rest;
    int _restSamples = 0;
};

// A filter whose cutoff glides to each new value. The cutoff follows a finger and is set only once a frame, so without
// the glide each change would be heard as a click.
class SweptFilter final : public BusEffect {
public:
    explicit SweptFilter(TwoPoleFilter::Pass pass) : _pass(pass) {}

    void SetParameter(int index, float value) override
    {
        if (index == 0)
            _wantedFrequency = TwoPoleFilter::FrequencyOf(value);
        else if (index == 1)
            _quality = std::clamp(value, 0.5f, 8.0f);
    }

    void Restart() override
    {
        _filter = TwoPoleFilter(_pass);
        _frequency = _wantedFrequency;
    }

    void Process(std::span<StereoSample> samples) override
    {
        constexpr std::size_t StepSamples = 32;
        constexpr float ShareOfAStep = 0.06f;
        for (std::size_t first = 0; first < samples.size(); first += StepSamples) {
            _frequency = std::lerp(_frequency, _wantedFrequency, ShareOfAStep);
            _filter.Tune(_frequency, _quality);
            _filter.Process(samples.subspan(first, std::min(StepSamples, samples.size() - first)));
        }
    }

private:
    TwoPoleFilter::Pass _pass;
    TwoPoleFilter _filter{_pass};
    float _wantedFrequency = _pass == TwoPoleFilter::Pass::Low ? 1 : 0;
    float _frequency = _wantedFrequency;
    float _quality = 1.4f;
};

} // namespace

std::unique_ptr<BusEffect> BusEffect::Create(BusEffectKind kind)
{
    switch (kind) {
    case BusEffectKind::Echo:
        return std::make_unique<Echo>();
    case BusEffectKind::Reverb:
        return std::make_unique<Reverb>();
    case BusEffectKind::Roll:
        return std::make_unique<Roll>();
    case BusEffectKind::LowPass:
        return std::make_unique<SweptFilter>(TwoPoleFilter::Pass::Low);
    case BusEffectKind::HighPass:
        return std::make_unique<SweptFilter>(TwoPoleFilter::Pass::High);
    }
    return nullptr;
}

} // namespace Engine
