#include "engine/motion/Paths.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "engine/canvas/Rect.h"
#include "engine/math/Angles.h"
#include "engine/motion/Spline.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float LookAhead = 0.1f; // Of the whole way.

// The offsets between which a shake goes to and fro; the first and the last are zero.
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

void TurnTowards(Rect& rect, Vector3 direction)
{
    if (direction.x != 0 || direction.z != 0)
        rect.SetWorldRotation(Quaternion::FromEuler({0, std::atan2(direction.x, direction.z) * 180 / Pi, 0}));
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
            position.set(progress == 1 ? end : LerpFree(start, end, progress) + lift);
        };
    };
    return Motion::Of(position.target, seconds, begin, LinearUnlessEased(std::move(options)));
}

Motion FollowPath(PlaceOf place, Route route, float seconds, TweenOptions options)
{
    const auto begin = [rect = place.rect, route = std::move(route)] {
        std::vector<Vector3> points = route.points;
        if (points.empty() || points.front() != rect->WorldPosition())
            points.insert(points.begin(), rect->WorldPosition());
        return [rect, spline = Spline(points, route.isClosed), turns = route.turns](float progress) {
            const Vector3 point = spline.At(progress);
            rect->SetWorldPosition(point);
            if (turns)
                TurnTowards(*rect, spline.At(progress + LookAhead) - point);
        };
    };
    return Motion::Of(place.rect, seconds, begin, LinearUnlessEased(std::move(options)));
}

} // namespace Engine
