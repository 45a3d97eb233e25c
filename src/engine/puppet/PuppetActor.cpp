#include "engine/puppet/PuppetActor.h"

#include "engine/puppet/PuppetGraphs.h"

#include <fmt/core.h>

#include <cmath>
#include <numbers>
#include <stdexcept>

namespace Engine {
namespace {

constexpr double FullCircle = 2 * std::numbers::pi;
constexpr float BlinkSeconds = 0.2f;
constexpr float ShortestBlinkPause = 2;
constexpr float LongestBlinkPause = 4;
constexpr float SpringStep = 1 / 120.0f;

// If an expression holds the mouth open, one cannot see the puppet speak. So while the puppet speaks, the effect of the
// expression on the mouth is reduced by this fraction. After SpeechPauseSeconds of silence, the expression has its full
// effect again.
constexpr float ExpressionReduction = 0.75f;
constexpr float AudibleOpening = 0.03f;
constexpr float SpeechStartSeconds = 0.08f;
constexpr float SpeechPauseSeconds = 0.6f;

std::uint64_t actorsMade = 0;

template <class Named> const Named& EntryNamed(const std::vector<Named>& list, std::string_view name)
{
    const auto found = std::ranges::find(list, name, &Named::name);
    if (found == list.end())
        throw std::invalid_argument(fmt::format("The puppet has no motion, expression or value named {}", name));
    return *found;
}

} // namespace

PuppetActor::PuppetActor(std::shared_ptr<const PuppetData> data)
    : _data(std::move(data)), _random(++actorsMade), _gazes(_data->gazes.size())
{
    for (const PuppetData::Value& value : _data->values)
        _values.push_back(value.rest);
    _formerExpression = _values;
    for (const PuppetData::Follower& follower : _data->followers)
        _springs.push_back({_values[follower.leader]});

    // Puppets that stand side by side must not breathe and blink at the same moment.
    _time = _random.Float(0, 60);
    _untilBlinkEnds = _random.Float(ShortestBlinkPause / 2, LongestBlinkPause);
}

bool PuppetActor::PlayMotion(std::string_view name, PuppetMotionOptions options)
{
    return _motions.Play(EntryNamed(_data->motions, name), std::move(options));
}

std::string PuppetActor::MotionName(int layer) const
{
    const PuppetData::Motion* motion = _motions.Current(layer);
    return motion ? motion->name : std::string();
}

void PuppetActor::SetExpression(int index)
{
    if (index < 0 || std::cmp_greater_equal(index, _data->expressions.size()))
        index = NoExpression;
    if (index == _expression)
        return;
    for (std::size_t value = 0; value < _values.size(); ++value)
        _formerExpression[value] = ExpressedValue(value);
    _expression = index;
    _expressionFade = 0;
}

float PuppetActor::Value(std::string_view name) const
{
    return _values[std::size_t(&EntryNamed(_data->values, name) - _data->values.data())];
}

void PuppetActor::Advance(float seconds)
{
    _time += seconds;
    _expressionFade = Clamp01(_expressionFade + seconds / ExpressionSeconds);
    const auto endings = _motions.Advance(seconds);

    for (std::size_t value = 0; value < _values.size(); ++value)
        _values[value] = ExpressedValue(value);
    _motions.AddTo(_values);
    Sway();
    Gaze(seconds);
    Blink(seconds);
    Speak(seconds);
    Follow(seconds);
    for (std::size_t value = 0; value < _values.size(); ++value)
        _values[value] = Clamp(_values[value], _data->values[value].low, _data->values[value].high);

    for (const auto& ending : endings)
        ending();
}

float PuppetActor::ExpressedValue(std::size_t index) const
{
    const float wanted =
        _expression == NoExpression ? _data->values[index].rest : _data->expressions[_expression].values[index];
    return Lerp(_formerExpression[index], wanted, Softened(_expressionFade));
}

void PuppetActor::Sway()
{
    for (const PuppetData::Sway& sway : _data->sways)
        _values[sway.value] += sway.amount * float(std::sin(_time * FullCircle / sway.seconds));
}

void PuppetActor::Gaze(float seconds)
{
    const Vector2 direction = Max({-1, -1}, Min(_lookDirection.value_or(Vector2{}), {1, 1}));
    for (std::size_t index = 0; index < _gazes.size(); ++index) {
        const PuppetData::Gaze& gaze = _data->gazes[index];
        _gazes[index] = Lerp(_gazes[index], Dot(gaze.gain, direction), 1 - std::exp(-gaze.quickness * seconds));
        _values[gaze.value] += _gazes[index];
    }
}

void PuppetActor::Blink(float seconds)
{
    // A blink that has begun is finished even if blinking has been switched off, otherwise the eyelids would jump.
    if (_blinks || _untilBlinkEnds < BlinkSeconds)
        _untilBlinkEnds -= seconds;
    if (_untilBlinkEnds <= 0)
        _untilBlinkEnds = BlinkSeconds + _random.Float(ShortestBlinkPause, LongestBlinkPause);
    const float opening = Softened(Clamp01(std::abs(2 * _untilBlinkEnds / BlinkSeconds - 1)));
    for (const std::size_t value : _data->blinkValues)
        _values[value] *= opening;
}

void PuppetActor::Speak(float seconds)
{
    if (_mouthSwing > 0)
        _mouthOpening = float(std::abs(std::sin(_time * _mouthSwing)));
    const bool isAudible = _mouthOpening > AudibleOpening;
    _speaking = Clamp01(_speaking + seconds / (isAudible ? SpeechStartSeconds : -SpeechPauseSeconds));
    for (const std::size_t value : _data->speechValues)
        _values[value] = std::max(_values[value] * (1 - ExpressionReduction * Softened(_speaking)), _mouthOpening);
}

void PuppetActor::Follow(float seconds)
{
    const int steps = CeilToInt(seconds / SpringStep);
    for (std::size_t index = 0; index < _springs.size(); ++index) {
        const PuppetData::Follower& follower = _data->followers[index];
        const float leader = _values[follower.leader];
        const float pace = float(FullCircle) * follower.frequency;
        auto& [place, speed] = _springs[index];
        for (int step = 0; step < steps; ++step) {
            speed += (pace * (leader - place) - 2 * follower.damping * speed) * pace * seconds / float(steps);
            place += speed * seconds / float(steps);
        }
        _values[follower.value] += follower.gain * (place - leader);
    }
}

} // namespace Engine
