#include "engine/audio/mixer/MixerVoice.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {
namespace {

// How far back a voice remembers its positions, in samples. This is longer than the delay between the moment when a
// sample is rendered and the moment when it is heard.
constexpr int HistorySamples = SampleRate / 2;
// The greatest number of blocks in the history. It is enough for HistorySamples if the blocks last at least a
// millisecond on average.
constexpr std::size_t HistoryBlocks = HistorySamples / SamplesPerMs;

// Returns the gain at one point of a fade. `fade` is 0 when the sound is silent, and 1 when it has its full volume.
// When one sound fades out and another fades in along this curve, their total loudness stays the same.
float EqualPower(float fade)
{
    return fade >= 1 ? 1 : std::sin(fade * std::numbers::pi_v<float> / 2);
}

StereoSample PanGains(float degrees)
{
    constexpr float WidestDegrees = 45;
    const float side = std::clamp(degrees / WidestDegrees, -1.0f, 1.0f);
    return {EqualPower(1 - side), EqualPower(1 + side)};
}

} // namespace

float MixerChannel::MeterShare(float samples)
{
    constexpr float MeterSamples = 20 * SamplesPerMs;
    return -std::expm1(-samples / MeterSamples);
}

MixerVoice::MixerVoice(std::shared_ptr<const Cue> cue, Start start)
    : _cue(std::move(cue)),
      _channel(std::move(start.Channel)),
      _usesStretchPool(start.UsesStretchPool),
      _source(CueStream(*_cue, start.Sample, start.Loops), start.Sample),
      _fade(start.FadeInSamples > 0 ? 0 : 1),
      _fadeStep(start.FadeInSamples > 0 ? 1.0f / static_cast<float>(start.FadeInSamples) : 0)
{
    _history.reserve(HistoryBlocks);
}

void MixerVoice::Apply(const VoiceParameters& parameters, std::span<const std::unique_ptr<MixerBus>> buses)
{
    _panGains = PanGains(parameters.PanDegrees);
    _source.SetRatio(parameters.StretchRatio);

    _isHighPassOn = parameters.HighPass.has_value();
    if (_isHighPassOn)
        (_highPass ? *_highPass : _highPass.emplace(TwoPoleFilter::Pass::High))
            .Tune(parameters.HighPass->Frequency, parameters.HighPass->Quality);

    for (std::size_t i = 0; i < buses.size(); ++i) {
        if (i == _sends.size())
            _sends.push_back({buses[i].get(), 0, 0});
        const auto send = parameters.Sends.find(buses[i]->Name());
        _sends[i].Level = send == parameters.Sends.end() ? 0 : send->second;
    }
}

void MixerVoice::Stop(int fadeOutSamples)
{
    if (IsOver())
        return;
    if (fadeOutSamples <= 0 || IsPaused() || _state == State::Waiting)
        _state = State::Stopped;
    else
        _fadeStep = std::min(_fadeStep, -1.0f / static_cast<float>(fadeOutSamples));
}

void MixerVoice::Render(std::int64_t now, int count, float categoryVolume)
{
    const bool isFirstBlock = _state == State::Waiting;
    const bool isSounding = !IsOver() && !IsPaused();
    if (!isSounding && _lastSample == StereoSample{})
        return;

    std::array<StereoSample, MixBlockSamples> storage;
    const auto block = std::span(storage).first(count);
    if (isSounding)
        Produce(now, block);
    else
        RingOut(block);

    for (Send& send : _sends) {
        const float level = send.Level * categoryVolume;
        if (level != 0 || send.LastLevel != 0)
            send.Bus->Add(block, isFirstBlock ? level : send.LastLevel, level);
        send.LastLevel = level;
    }
}

void MixerVoice::Produce(std::int64_t now, std::span<StereoSample> block)
{
    if (_state == State::Waiting)
        _firstSoundTime = now;
    const double firstPosition = _source.Position();
    _source.Read(block);
    Remember({now, static_cast<int>(block.size()), firstPosition, _source.Position()});

    if (_highPass)
        ApplyHighPass(block);
    ApplyGain(block);
    _lastSample = block.back();

    if (_fade <= 0)
        _state = State::Stopped;
    else
        _state = _source.Position() >= static_cast<double>(_source.End()) ? State::Ended : State::Playing;
}

void MixerVoice::Remember(const RenderedBlock& block)
{
    // Removes the blocks that are older than HistorySamples, except for the newest of them. After a long pause, the new
    // block is rendered some time before it is heard. Until then, PositionAt() returns the end of that old block.
    auto oldest = _history.begin();
    while (_history.end() - oldest > 1 && oldest[1].Time < block.Time - HistorySamples)
        ++oldest;
    if (oldest == _history.begin() && _history.size() == HistoryBlocks)
        ++oldest;
    _history.erase(_history.begin(), oldest);
    _history.push_back(block);
}

// Fades the filter in or out over one block, because a sudden change of the bass would click. If the filter is switched
// off and on again between two blocks, it keeps running.
void MixerVoice::ApplyHighPass(std::span<StereoSample> block)
{
    const float wantedShare = _isHighPassOn ? 1 : 0;
    float share = _state == State::Waiting ? wantedShare : _highPassShare;
    const float step = (wantedShare - share) / static_cast<float>(block.size());

    std::array<StereoSample, MixBlockSamples> storage;
    const auto filtered = std::span(storage).first(block.size());
    std::ranges::copy(block, filtered.begin());
    _highPass->Process(filtered);
    for (std::size_t i = 0; i < block.size(); ++i) {
        share += step;
        block[i] += (filtered[i] - block[i]) * share;
    }

    _highPassShare = wantedShare;
    if (!_isHighPassOn)
        _highPass.reset();
}

void MixerVoice::ApplyGain(std::span<StereoSample> block)
{
    const auto count = static_cast<float>(block.size());
    // Unless a fade-in was requested, a cue that is played from its beginning starts at full volume, because the attack
    // of a short sound lies in its first millisecond. A cue that is played from its middle is faded in, otherwise it
    // would click.
    const bool beginsWithAttack = _state == State::Waiting && _history.back().FirstPosition <= 0;
    const float firstGain = beginsWithAttack ? _channel->Volume * EqualPower(_fade) : _lastGain;
    _fade = std::clamp(_fade + _fadeStep * count, 0.0f, 1.0f);
    _lastGain = _channel->Volume * EqualPower(_fade);

    const float step = (_lastGain - firstGain) / count;
    float gain = firstGain;
    StereoSample squares;
    for (StereoSample& sample : block) {
        gain += step;
        sample = {sample.Left * gain * _panGains.Left, sample.Right * gain * _panGains.Right};
        squares += {sample.Left * sample.Left, sample.Right * sample.Right};
    }
    _channel->MeanSquare += squares * (MixerChannel::MeterShare(count) / count);
}

// Called when the sound has ended, or is stopped or paused. Repeats the last sample and fades it to zero, because a
// sudden end would click. When the sound goes on after a pause, it is faded in.
void MixerVoice::RingOut(std::span<StereoSample> block)
{
    for (std::size_t i = 0; i < block.size(); ++i)
        block[i] = _lastSample * (1 - static_cast<float>(i + 1) / static_cast<float>(block.size()));
    _lastSample = {};
    _lastGain = 0;
}

std::optional<double> MixerVoice::PositionAt(std::int64_t time, std::int64_t lead) const
{
    if (_history.empty() || time <= _firstSoundTime)
        return std::nullopt;

    auto block = _history.end() - 1;
    while (block != _history.begin() && block->Time >= time)
        --block;
    const bool isNewest = time - lead <= block->Time + block->Count;
    const double latest = isNewest ? std::numeric_limits<double>::infinity() : 1;
    const double share = std::clamp(static_cast<double>(time - block->Time) / block->Count, 0.0, latest);
    return std::min(std::lerp(block->FirstPosition, block->LastPosition, share), static_cast<double>(_source.End()));
}

} // namespace Engine
