#pragma once

#include "core/Random.h"
#include "engine/puppet/PuppetMotions.h"

#include <memory>

namespace Engine {

// Animates a puppet by calculating its values, such as how far its head is turned. Each frame starts with the values of
// the expression, and changes them in this order: motions, sways, gaze, blinking, speech, followers.
class PuppetActor {
public:
    static constexpr int NoExpression = -1;
    static constexpr float ExpressionSeconds = 0.25f;

    explicit PuppetActor(std::shared_ptr<const PuppetData> data);

    const PuppetData& Data() const { return *_data; }

    // Plays the motion on the layer that `options` names. Returns false when this layer keeps its present motion,
    // because that has the same or a higher priority. Throws std::invalid_argument for an unknown name.
    bool PlayMotion(std::string_view name, PuppetMotionOptions options = {});
    // Empty when no motion is playing on the layer.
    std::string MotionName(int layer = 0) const;

    // An index into PuppetData::expressions. Any other number stands for no expression.
    int Expression() const { return _expression; }
    void SetExpression(int index);
    void SkipExpressionFade() { _expressionFade = 1; }

    bool Blinks() const { return _blinks; }
    void SetBlinks(bool blinks) { _blinks = blinks; }

    // From 0 (closed) to 1 (wide open).
    float MouthOpening() const { return _mouthOpening; }
    void SetMouthOpening(float opening) { _mouthOpening = opening; }
    // Above 0, the mouth opens and closes by itself, following a sine wave of this many radians a second.
    void SetMouthSwing(float radiansPerSecond) { _mouthSwing = radiansPerSecond; }

    // Makes the puppet look in this direction, as the viewer sees it: (-1, -1) is far to the lower left, and (1, 1) is
    // far to the upper right. Without a direction, the puppet's motions decide where it looks.
    void LookAt(std::optional<Vector2> direction) { _lookDirection = direction; }

    // Moves the puppet on by this time. At the very end, calls the `onEnd` functions of motions that have ended,
    // because these functions may destroy the actor.
    void Advance(float seconds);

    std::span<const float> Values() const { return _values; }
    // An unknown name throws std::invalid_argument.
    float Value(std::string_view name) const;

private:
    struct Spring {
        float place = 0;
        float speed = 0;
    };

    float ExpressedValue(std::size_t index) const;
    void Sway();
    void Gaze(float seconds);
    void Blink(float seconds);
    void Speak(float seconds);
    void Follow(float seconds);

    std::shared_ptr<const PuppetData> _data;
    std::vector<float> _values;
    PuppetMotions _motions;
    // The puppet has a generator of its own, so that the game's random numbers do not depend on whether a puppet is
    // shown.
    Random _random;
    double _time = 0;

    int _expression = NoExpression;
    std::vector<float> _formerExpression;
    float _expressionFade = 1;

    std::optional<Vector2> _lookDirection;
    std::vector<float> _gazes;

    bool _blinks = true;
    float _untilBlinkEnds = 0;

    float _mouthOpening = 0;
    float _mouthSwing = 0;
    float _speaking = 0;

    std::vector<Spring> _springs;
};

} // namespace Engine
