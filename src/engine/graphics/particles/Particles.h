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

// Each particle gets a random number from `least` to `most`. Layouts write "least most", or a single number.
struct RandomRange {
    float least = 0;
    float most = 0;
};
void ParseSetting(std::string_view text, RandomRange& range);

// Many small pictures that appear, fly and fade, on a canvas or in the world. Lengths are in units of the node, and
// times in seconds of the game's clock. The particles start when the node becomes active, unless `autoPlay` is off. The
// colour of the graphic multiplies the colours of all particles.
class Particles : public Graphic {
public:
    // Starts the particles of this node or, by default, of the whole branch. Skips components that are inactive or
    // already playing.
    void Play(Reach reach = Reach::Branch);
    // After Stop(), no new particles appear, and those that exist stay until their lifetime is over. Clear() removes
    // them at once.
    void Stop(Reach reach = Reach::Branch);
    void Clear(Reach reach = Reach::Branch);
    // Adds this many particles at once, or fewer if there would be more than `limit`. The component must be active, but
    // need not be playing.
    void Emit(int count);

    // Whether this component is playing or still has particles. Particles on other nodes do not matter, even if Play()
    // has started them too.
    bool IsAlive() const { return _isPlaying || !_particles.empty(); }
    bool IsPlaying() const { return _isPlaying; }
    int Count() const { return int(_particles.size()); }

    // While this is off, the component goes on playing, but creates no new particles. Only Emit() still does.
    void SetEmitting(bool isEmitting) { _isEmitting = isEmitting; }
    Color StartColor() const { return _startColors->At(0); }
    // Changes only particles that appear from now on.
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

    // Without a picture, particles are plain squares.
    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};

    // When particles appear: `burst` of them at the start of each round, and `rate` in every second. A round lasts for
    // `duration`. With a negative `delay`, the component starts as if it had been playing for that long.
    Setting<bool> _autoPlay{this, "autoPlay", true};
    Setting<bool> _isEmitting{this, "emitting", true};
    Setting<bool> _loops{this, "loop"};
    Setting<float> _delay{this, "delay"};
    Setting<float> _duration{this, "duration", 1.0f};
    Setting<int> _burst{this, "burst"};
    Setting<float> _rate{this, "rate"};
    Setting<int> _limit{this, "limit", 500};

    // Where particles appear: anywhere in the node's rectangle or, with `fillsRect` off, at its pivot. From there they
    // are moved by `radius` in the direction in which they will fly.
    Setting<bool> _fillsRect{this, "fillsRect"};
    Setting<RandomRange> _radius{this, "radius"};

    // The values with which a particle starts. Directions and turns are in degrees; a direction of 90 is upwards. The
    // colour is taken from a random place of the gradient.
    Setting<RandomRange> _lifetime{this, "lifetime", {1, 1}};
    Setting<RandomRange> _direction{this, "direction", {0, 360}};
    Setting<RandomRange> _speed{this, "speed"};
    Setting<RandomRange> _startSize{this, "startSize", {16, 16}};
    Setting<RandomRange> _startTurn{this, "startTurn"};
    Setting<RandomRange> _spin{this, "spin"};
    Setting<Gradient> _startColors{this, "startColor"};

    // How particles change. `sizes` and `colors` multiply the size and the colour with which a particle has started.
    // The entries of both lists apply at equal intervals over the lifetime, and the factor changes gradually from one
    // entry to the next. `drag` slows the particles down: after a second, their speed has been multiplied by e^-drag.
    Setting<Vector2> _gravity{this, "gravity"};
    Setting<float> _drag{this, "drag"};
    Setting<std::vector<float>> _sizes{this, "sizes"};
    Setting<Gradient> _colors{this, "colors"};
    // Turns each particle so that the top of its picture points in the direction of flight.
    Setting<bool> _facesMotion{this, "facesMotion"};
    // When this is off, particles that have appeared do not move with the node. A moving node then leaves a trail.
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
