#include "engine/graphics/mesh/PartialFill.h"

#include "engine/graphics/Mesh.h"

#include <algorithm>
#include <vector>

namespace Engine {
namespace {

using Polygon = std::vector<Vertex>;

// The part of the plane on one side of a straight line. The line goes through `point`, which is given as fractions of
// the bounds. `inwards` points from the line into the half plane, at a right angle.
struct HalfPlane {
    Vector2 point;
    Vector2 inwards;
};

// The area that lies inside all of these half planes.
using Region = std::vector<HalfPlane>;

std::vector<Region> FilledRegions(FillOrigin origin, float amount)
{
    switch (origin) {
    case FillOrigin::Left:
        return {{{{amount, 0}, {-1, 0}}}};
    case FillOrigin::Right:
        return {{{{1 - amount, 0}, {1, 0}}}};
    case FillOrigin::Bottom:
        return {{{{0, amount}, {0, -1}}}};
    case FillOrigin::Top:
        return {{{{0, 1 - amount}, {0, 1}}}};
    case FillOrigin::Clock:
    case FillOrigin::CounterClock:
        break;
    }
    const Vector2 center{0.5f, 0.5f};
    const Vector2 firstHalf{origin == FillOrigin::Clock ? 1.0f : -1.0f, 0};
    const HalfPlane behindHand{center, -firstHalf.Turned(-360 * amount * firstHalf.x)};
    if (amount <= 0.5f)
        return {Region{{center, firstHalf}, behindHand}};
    return {Region{HalfPlane{center, firstHalf}}, Region{{center, -firstHalf}, behindHand}};
}

Vertex Between(const Vertex& from, const Vertex& to, float t)
{
    return {Lerp(from.position, to.position, t), Lerp(from.color, to.color, t), Lerp(from.uv, to.uv, t),
            Lerp(from.uv1, to.uv1, t), Lerp(from.extra, to.extra, t)};
}

Polygon Cut(const Polygon& polygon, HalfPlane plane, Box bounds)
{
    const auto depthOf = [&](const Vertex& vertex) {
        return Dot(bounds.FractionOf(vertex.position.XY()) - plane.point, plane.inwards);
    };
    Polygon kept;
    for (std::size_t index = 0; index < polygon.size(); ++index) {
        const Vertex& from = polygon[index];
        const Vertex& to = polygon[(index + 1) % polygon.size()];
        if (depthOf(from) >= 0)
            kept.push_back(from);
        if ((depthOf(from) >= 0) != (depthOf(to) >= 0))
            kept.push_back(Between(from, to, depthOf(from) / (depthOf(from) - depthOf(to))));
    }
    return kept;
}

} // namespace

void KeepFilledPart(Mesh& mesh, Box bounds, FillOrigin origin, float amount)
{
    if (amount >= 1)
        return;
    const std::vector<Vertex> vertices = std::exchange(mesh.vertices, {});
    const std::vector<std::uint32_t> indices = std::exchange(mesh.indices, {});
    if (amount <= 0)
        return;

    for (const Region& region : FilledRegions(origin, amount)) {
        for (std::size_t index = 0; index + 2 < indices.size(); index += 3) {
            Polygon polygon{vertices[indices[index]], vertices[indices[index + 1]], vertices[indices[index + 2]]};
            for (const HalfPlane& plane : region)
                polygon = Cut(polygon, plane, bounds);

            const auto first = std::uint32_t(mesh.vertices.size());
            mesh.vertices.insert(mesh.vertices.end(), polygon.begin(), polygon.end());
            for (std::uint32_t corner = 2; corner < polygon.size(); ++corner)
                mesh.AddTriangle(first, first + corner - 1, first + corner);
        }
    }
}

} // namespace Engine
