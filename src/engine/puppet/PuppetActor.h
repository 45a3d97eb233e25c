#pragma once

#include "core/Random.h"
#include "engine/puppet/PuppetMotions.h"

#include <memory>

namespace Engine {

// What a puppet is doing, as its values. Each frame they are made anew: expression, motions and sways added, gaze,
// blink, speech, followers.
class PuppetActor {
public:
    static constexpr int NoExpression = -1;
    static constexpr float ExpressionSeconds = 0.25f;

    explicit PuppetActor(std::shared_ptr<const PuppetData> data);

    const PuppetData& Data() const { return *_data; }

    // An unknown name throws std::invalid_argument. False when the layer's motion does not give way.
    bool PlayMotion(std::string_view name, PuppetMotionOptions options = {});
    // Empty when the layer is at rest.
    std::string MotionName(int layer = 0) const;

    // An index into the data's list; any other is none.
    int Expression() const { return _expression; }
    void SetExpression(int index);
    void SkipExpressionFade() { _expressionFade = 1; }

    bool Blinks() const { return _blinks; }
    void SetBlinks(bool blinks) { _blinks = blinks; }

    // From 0, shut, to 1.
    float MouthOpening() const { return _mouthOpening; }
    void SetMouthOpening(float opening) { _mouthOpening = opening; }
    // Above 0 the mouth opens and shuts by itself, at so many radians a second.
    void SetMouthSwing(float timeScale) { _mouthSwing = timeScale; }

    // From (-1, -1), far to the viewer's lower left, to (1, 1). Without one it looks where its motions say.
    void LookAt(std::optional<Vector2> direction) { _lookDirection = direction; }

    // Runs the callbacks of ended motions last; they may destroy the actor.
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
    // Its own, so that being looked at draws none of the game's numbers.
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
