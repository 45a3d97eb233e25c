#include "engine/motion/Paths.h"

#include "core/Numbers.h"
#include "core/Random.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace Engine {

namespace {

// The offsets through which a shake passes, one after the other. The first and the last are zero.
std::vector<Vector3> DrawShakePoints(const Shaking& shaking)
{
    Random& random = Random::Shared();
    const int count = std::max(2, Truncate(shaking.seconds * static_cast<float>(shaking.perSecond)));
    std::vector<Vector3> points(count + 1);
    float degrees = random.Float(0, 360);
    for (int index = 1; index < count; ++index) {
        const float share = shaking.fadesOut ? 1 - static_cast<float>(index - 1) / static_cast<float>(count) : 1;
        const Vector3 direction(Vector2{1, 0}.Turned(degrees), random.Float(-1, 1));
        points[index] = direction * shaking.strength * share;
        degrees += 180 + random.Float(-shaking.randomness, shaking.randomness);
    }
    return points;
}

} // namespace

Motion Shake(AnimatedValue<Vector3> property, Shaking shaking, TweenOptions options)
{
    const auto begin = [property, shaking] {
        return [set = property.set, rest = property.get(), points = DrawShakePoints(shaking)](float progress) {
            const int stretches = static_cast<int>(points.size()) - 1;
            const float place = Clamp01(progress) * static_cast<float>(stretches);
            const int index = std::min(FloorToInt(place), stretches - 1);
            const float along = Eased(Ease::OutQuad, place - static_cast<float>(index));
            set(rest + Lerp(points[index], points[index + 1], along));
        };
    };
    return Motion::Of(property.target, shaking.seconds, begin, LinearUnlessEased(std::move(options)));
}

Motion Jump(AnimatedValue<Vector3> position, Vector3 end, float height, int hops, float seconds, TweenOptions options)
{
    const auto begin = [=] {
        return [=, start = position.get()](float progress) {
            const float hop = std::fmod(Clamp01(progress) * static_cast<float>(std::max(1, hops)), 1.0f);
            const Vector3 lift(0, 4 * height * hop * (1 - hop), 0);
            position.set(progress == 1 ? end : LerpUnclamped(start, end, progress) + lift);
        };
    };
    return Motion::Of(position.target, seconds, begin, LinearUnlessEased(std::move(options)));
}

} // namespace Engine
