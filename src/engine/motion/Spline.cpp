#include "engine/motion/Spline.h"

#include "core/Numbers.h"

#include <algorithm>

namespace Engine {

namespace {

constexpr int StepsPerStretch = 10;

Vector3 CatmullRom(Vector3 before, Vector3 from, Vector3 to, Vector3 after, float t)
{
    const Vector3 linear = to - before;
    const Vector3 square = 2 * before - 5 * from + 4 * to - after;
    const Vector3 cubic = 3 * (from - to) + after - before;
    return from + (linear + (square + cubic * t) * t) * t / 2;
}

} // namespace

Spline::Spline(const std::vector<Vector3>& points, bool isClosed) : _isClosed(isClosed)
{
    const int count = static_cast<int>(points.size());
    const auto point = [&](int index) {
        return points[isClosed ? (index + count) % count : std::clamp(index, 0, count - 1)];
    };
    _steps.push_back({0, points.front()});
    for (int from = 0; from < (isClosed ? count : count - 1); ++from) {
        for (int step = 1; step < StepsPerStretch; ++step) {
            const float t = static_cast<float>(step) / StepsPerStretch;
            GoOnTo(CatmullRom(point(from - 1), point(from), point(from + 1), point(from + 2), t));
        }
        GoOnTo(point(from + 1));
    }
}

Vector3 Spline::At(float fraction) const
{
    const float distance = (_isClosed && fraction > 1 ? fraction - 1 : fraction) * _steps.back().distance;
    const auto next = std::ranges::upper_bound(_steps, distance, {}, &Step::distance);
    if (next == _steps.begin())
        return next->point;
    const Step& last = *(next - 1);
    if (next == _steps.end())
        return last.point;
    return Lerp(last.point, next->point, InverseLerp(last.distance, next->distance, distance));
}

void Spline::GoOnTo(Vector3 point)
{
    _steps.push_back({_steps.back().distance + Distance(_steps.back().point, point), point});
}

} // namespace Engine
