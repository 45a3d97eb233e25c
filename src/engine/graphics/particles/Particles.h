#pragma once

#include "core/Random.h"
#include "engine/base/Subscription.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/math/Matrix.h"
#include "engine/scene/Node.h"

#include <vector>

namespace Engine {

// Each particle draws its own number between the two. In layouts "least most", or one number.
struct RandomRange {
    float least = 0;
    float most = 0;
};
void ParseSetting(std::string_view text, RandomRange& range);

// Many small pictures that are born, fly and fade, on the game's clock: on a canvas or in the world, in the units of
// their node. They start with the node, unless `autoPlay` is off. The graphic's colour tints them all.
class Particles : public Graphic {
public:
    // Does nothing to what is emitting already, or is inactive.
    void Play(Reach reach = Reach::Branch);
    // No more are born; those that fly live out their time, unless they are cleared.
    void Stop(Reach reach = Reach::Branch);
    void Clear(Reach reach = Reach::Branch);
    // At once, whether playing or not.
    void Emit(int count);

    // Still emitting, or with particles left. Those of other nodes do not count.
    bool IsAlive() const { return _isPlaying || !_particles.empty(); }
    bool IsPlaying() const { return _isPlaying; }
    int Count() const { return int(_particles.size()); }

    // While it is off, time passes and none are born.
    void SetEmitting(bool isEmitting) { _isEmitting = isEmitting; }
    Color StartColor() const { return _startColors->At(0); }
    // For those born from now on.
    void SetStartColor(Color color) { _startColors = Gradient{{color}}; }

protected:
    void OnActive() override;
    void OnInactive() override;
    void OnBuildMesh(Mesh& mesh) override;

private:
    struct Particle {
        Vector2 position;
        Vector2 velocity;
        Color color;
        float size = 0;
        float turn = 0;
        float spin = 0;
        float age = 0;
        float lifetime = 0;
    };

    std::vector<Ref<Particles>> Within(Reach reach);
    void Begin();
    void StayBehindNode();
    void Advance(float seconds);
    void EmitDue(float seconds);
    float Draw(RandomRange range) { return _random.Float(range.least, range.most); }

    // Plain squares without one.
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};

    // When they are born: `burst` at the start of each round of `duration`, and `rate` per second throughout. With a
    // delay below 0 they begin as if they had been running for that long.
    Setting<bool> _autoPlay{this, "autoPlay", true};
    Setting<bool> _isEmitting{this, "emitting", true};
    Setting<bool> _loops{this, "loop"};
    Setting<float> _delay{this, "delay"};
    Setting<float> _duration{this, "duration", 1.0f};
    Setting<int> _burst{this, "burst"};
    Setting<float> _rate{this, "rate"};
    Setting<int> _limit{this, "limit", 500};

    // Where: anywhere in the node's rectangle or at its pivot, and from there `radius` along their way.
    Setting<bool> _fillsRect{this, "fillsRect"};
    Setting<RandomRange> _radius{this, "radius"};

    // How they begin. The direction is in degrees, 90 upwards; the colour is any of the gradient.
    Setting<RandomRange> _lifetime{this, "lifetime", {1, 1}};
    Setting<RandomRange> _direction{this, "direction", {0, 360}};
    Setting<RandomRange> _speed{this, "speed"};
    Setting<RandomRange> _startSize{this, "startSize", {16, 16}};
    Setting<RandomRange> _startTurn{this, "startTurn"};
    Setting<RandomRange> _spin{this, "spin"};
    Setting<Gradient> _startColors{this, "startColor"};

    // How they go on. Sizes and colours are factors, evenly spread over a life; drag takes speed away per second.
    Setting<Vector2> _gravity{this, "gravity"};
    Setting<float> _drag{this, "drag"};
    Setting<std::vector<float>> _sizes{this, "sizes"};
    Setting<Gradient> _colors{this, "colors"};
    // The top of the picture points where they fly.
    Setting<bool> _facesMotion{this, "facesMotion"};
    // Off, they leave a trail when the node moves.
    Setting<bool> _followsNode{this, "followsNode", true};

    std::vector<Particle> _particles;
    Random _random;
    Subscription _stepping;
    Matrix _lastPlace;
    bool _isPlaying = false;
    bool _isBurstDue = false;
    float _timeInRound = 0;
    float _owedParticles = 0;
};

} // namespace Engine
