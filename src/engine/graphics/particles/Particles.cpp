#include "engine/graphics/particles/Particles.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/math/Angles.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

constexpr float RunAheadStep = 1.0f / 30;

float FactorAt(const std::vector<float>& factors, float t)
{
    if (factors.size() < 2)
        return factors.empty() ? 1 : factors.front();
    const float place = t * float(factors.size() - 1);
    const std::size_t before = std::min(std::size_t(place), factors.size() - 2);
    return Lerp(factors[before], factors[before + 1], place - float(before));
}

} // namespace

REGISTER_COMPONENT(Particles, Graphic);

void ParseSetting(std::string_view text, RandomRange& range)
{
    Vector2 ends;
    ParseSetting(text, ends);
    range = {ends.x, ends.y};
}

void Particles::Play(Reach reach)
{
    for (const Ref<Particles>& particles : Within(reach)) {
        if (particles->IsActiveAndEnabled() && !particles->_isPlaying)
            particles->Begin();
    }
}

void Particles::Stop(Reach reach)
{
    for (const Ref<Particles>& particles : Within(reach))
        particles->_isPlaying = false;
}

void Particles::Clear(Reach reach)
{
    for (const Ref<Particles>& particles : Within(reach)) {
        particles->_particles.clear();
        particles->InvalidateMesh();
    }
}

void Particles::Emit(int count)
{
    if (!IsActiveAndEnabled())
        return;
    StayBehindNode();
    for (count = std::min(count, _limit - Count()); count > 0; --count) {
        const Vector2 heading = Vector2{1, 0}.Turned(Draw(_direction));
        const Vector2 source = _fillsRect ? Bounds().PointAt({_random.Float(), _random.Float()}) : Vector2{};
        _particles.push_back({.position = source + heading * Draw(_radius),
                              .velocity = heading * Draw(_speed),
                              .color = _startColors->At(_random.Float()),
                              .size = Draw(_startSize),
                              .turn = Draw(_startTurn),
                              .spin = Draw(_spin),
                              .lifetime = Draw(_lifetime)});
    }
    InvalidateMesh();
}

void Particles::OnActive()
{
    // Uses its own random generator. Otherwise the decoration on the screen would change the random numbers that the
    // game gets.
    static std::uint64_t activations = 0;
    _random = Random(++activations);

    _stepping = Frame::Hook(FrameStep::Animation, this, [this] { Advance(Clock::Delta()); }, Frame::Last);
    if (_autoPlay)
        Begin();
}

void Particles::OnInactive()
{
    _stepping.End();
    Stop(Reach::Node);
    Clear(Reach::Node);
}

void Particles::OnBuildMesh(Mesh& mesh)
{
    const Picture* picture = _picture->get();
    const Box uv = picture ? picture->Uv() : Box::Unit();
    const Vector2 proportions = picture ? picture->Size() / picture->Size().x : Vector2{1, 1};
    const Vector2 pivot = picture ? picture->Pivot() : Vector2{0.5f, 0.5f};
    mesh.Use(picture ? picture->GetTexture() : nullptr);

    for (const Particle& particle : _particles) {
        const float life = particle.lifetime > 0 ? particle.age / particle.lifetime : 1;
        const Color color = particle.color * _colors->At(life) * GetColor();
        const float heading = _facesMotion ? ToDegrees(std::atan2(-particle.velocity.x, particle.velocity.y)) : 0;
        const Vector2 right = Vector2{particle.size * FactorAt(_sizes, life), 0}.Turned(particle.turn + heading);
        const Vector2 up{-right.y, right.x};
        const auto corner = [&](Vector2 fraction) {
            const Vector2 offset = (fraction - pivot) * proportions;
            return Vertex{particle.position + right * offset.x + up * offset.y, color, uv.PointAt(fraction), fraction};
        };
        mesh.AddQuad(corner({0, 0}), corner({0, 1}), corner({1, 1}), corner({1, 0}));
    }
}

std::vector<Ref<Particles>> Particles::Within(Reach reach)
{
    return reach == Reach::Branch ? GetNode()->FindAll<Particles>(WithInactive) : std::vector{Ref(this)};
}

void Particles::Begin()
{
    _isPlaying = true;
    _isBurstDue = true;
    _owedParticles = 0;
    _timeInRound = -std::max(0.0f, *_delay);
    for (float ahead = -_delay; ahead > 0; ahead -= RunAheadStep)
        Advance(std::min(ahead, RunAheadStep));
}

void Particles::StayBehindNode()
{
    if (_followsNode)
        return;
    const Ref<Rect> rect = GetRect();
    const Matrix formerPlace = std::exchange(_lastPlace, rect->LocalToWorld());
    if (formerPlace == _lastPlace)
        return;
    const Matrix back = _lastPlace.Inverse().value_or(Matrix{}) * formerPlace;
    for (Particle& particle : _particles) {
        particle.position = back.TransformPoint(particle.position).XY();
        particle.velocity = back.TransformDirection(particle.velocity).XY();
    }
}

void Particles::Advance(float seconds)
{
    if (!IsAlive())
        return;
    StayBehindNode();
    const float keptSpeed = std::exp(-_drag * seconds);
    for (Particle& particle : _particles) {
        particle.age += seconds;
        particle.velocity = particle.velocity * keptSpeed + *_gravity * seconds;
        particle.position += particle.velocity * seconds;
        particle.turn += particle.spin * seconds;
    }
    std::erase_if(_particles, [](const Particle& particle) { return particle.age >= particle.lifetime; });
    if (_isPlaying)
        EmitDue(seconds);
    InvalidateMesh();
}

void Particles::EmitDue(float seconds)
{
    const float before = std::max(0.0f, _timeInRound);
    _timeInRound += seconds;
    if (_timeInRound < 0)
        return;

    _owedParticles += _rate * ((_loops ? _timeInRound : std::min(_timeInRound, *_duration)) - before);
    const int due = FloorToInt(_owedParticles + 1e-3f);
    _owedParticles -= float(due);
    const int burst = std::exchange(_isBurstDue, false) ? *_burst : 0;
    if (_isEmitting)
        Emit(burst + due);

    if (_timeInRound >= _duration) {
        _timeInRound = _duration > 0 ? std::fmod(_timeInRound, *_duration) : 0;
        _isPlaying = _isBurstDue = _loops;
    }
}

} // namespace Engine
