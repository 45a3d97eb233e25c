#include "engine/graphics/mesh/OutlineMesh.h"

#include "engine/math/Angles.h"

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// An arc is drawn as straight segments. This is the longest distance that they may have from the true arc, in pixels.
constexpr float EdgeTolerance = 0.1f;
constexpr float MostSegments = 48;

// The edge of a blurred area is drawn as several rings of vertices. These are the distances of the rings from the edge
// of the unblurred area, in standard deviations of the blur. Rings with a negative distance lie inside the area.
constexpr float BlurRings[] = {-2.2f, -1.4f, -0.7f, 0, 0.7f, 1.3f, 1.9f};
constexpr float BlurEnd = 2.8f;

float NormalDistribution(float deviations)
{
    return std::erfc(-deviations / std::sqrt(2.0f)) / 2;
}

} // namespace

void OutlineMesh::AddArea(const RoundedBox& outline, Paint paint)
{
    if (outline.box.IsEmpty())
        return;
    ChooseSegments(outline, EdgeTolerance * _pixel);
    const Ring inner = AddRing(outline.Expanded(-_pixel / 2), paint, 1);
    Close(inner, paint(outline.box.Center()));
    Bridge(inner, AddRing(outline.Expanded(_pixel / 2), paint, 0));
}

void OutlineMesh::AddLine(const RoundedBox& outline, float width, Color color)
{
    // A line that is thinner than a pixel is drawn one pixel wide, but paler.
    const float opacity = std::min(1.0f, width / _pixel);
    width = std::max(width, _pixel);
    const auto paint = [&](Vector2 point) { return Vertex{point, color}; };

    ChooseSegments(outline, EdgeTolerance * _pixel);
    const Ring hollow = AddRing(outline.Expanded(-width - _pixel / 2), paint, 0);
    const Ring inner = AddRing(outline.Expanded(-width + _pixel / 2), paint, opacity);
    const Ring outer = AddRing(outline.Expanded(-_pixel / 2), paint, opacity);
    Bridge(hollow, inner);
    Bridge(inner, outer);
    Bridge(outer, AddRing(outline.Expanded(_pixel / 2), paint, 0));
}

void OutlineMesh::AddBlurredArea(const RoundedBox& outline, float blur, Color color)
{
    // Blurring makes every corner rounder, even a square one.
    const auto soften = [&](float radius) { return std::hypot(radius, 1.6f * blur); };
    const auto& [topLeft, topRight, bottomRight, bottomLeft] = outline.radii;
    const RoundedBox soft(outline.box, {soften(topLeft), soften(topRight), soften(bottomRight), soften(bottomLeft)});
    const float thickness = std::min(soft.box.width, soft.box.height);
    const auto opacityAt = [&](float distance) {
        return NormalDistribution(-distance / blur) - NormalDistribution(-(distance + thickness) / blur);
    };
    const auto paint = [&](Vector2 point) { return Vertex{point, color}; };

    ChooseSegments(soft.Expanded(blur), blur / 20);
    Ring outer = AddRing(soft.Expanded(BlurEnd * blur), paint, 0);
    float opacity = 0;
    for (auto deviations = std::rbegin(BlurRings); deviations != std::rend(BlurRings); ++deviations) {
        const float distance = std::max(*deviations * blur, -thickness / 2);
        opacity = opacityAt(distance);
        const Ring inner = AddRing(soft.Expanded(distance), paint, opacity);
        Bridge(inner, std::exchange(outer, inner));
    }
    Close(outer, {soft.box.Center(), color.WithAlpha(color.a * opacity)});
}

void OutlineMesh::ChooseSegments(const RoundedBox& outline, float tolerance)
{
    const auto& [topLeft, topRight, bottomRight, bottomLeft] = outline.radii;
    const float radius = std::max({topLeft, topRight, bottomRight, bottomLeft});
    _segments = std::uint32_t(std::min(MostSegments, std::ceil(Pi / 2 * std::sqrt(radius / (8 * tolerance)))));
}

// Adds the vertices of a ring clockwise, beginning on the left. Each quarter consists of the middle of a side and the
// arc of the next corner.
OutlineMesh::Ring OutlineMesh::AddRing(const RoundedBox& outline, Paint paint, float opacity)
{
    const auto ring = Ring(_mesh.vertices.size());
    const auto add = [&](Vector2 point) {
        Vertex vertex = paint(point);
        vertex.color.a *= opacity;
        _mesh.AddVertex(vertex);
    };

    const Vector2 center = outline.box.Center();
    const Vector2 halfSize = outline.box.Size() / 2;
    const auto& [topLeft, topRight, bottomRight, bottomLeft] = outline.radii;
    Vector2 side{-1, 0};
    for (const float radius : {topLeft, topRight, bottomRight, bottomLeft}) {
        const Vector2 nextSide{side.y, -side.x};
        const Vector2 arcCenter = center + (side + nextSide) * (halfSize - Vector2{radius, radius});
        add(center + side * halfSize);
        for (std::uint32_t step = 0; step <= _segments; ++step) {
            const float angle = step == 0 ? 0 : Pi / 2 * float(step) / float(_segments);
            add(arcCenter + (side * std::cos(angle) + nextSide * std::sin(angle)) * radius);
        }
        side = nextSide;
    }
    return ring;
}

void OutlineMesh::Bridge(Ring inner, Ring outer)
{
    const std::uint32_t count = 4 * PointsPerQuarter();
    for (std::uint32_t point = 0; point < count; ++point) {
        const std::uint32_t next = (point + 1) % count;
        _mesh.AddTriangle(inner + point, outer + point, outer + next);
        _mesh.AddTriangle(outer + next, inner + next, inner + point);
    }
}

// Fills the area inside a ring of vertices, which is a rectangle with round corners. Each quarter gets three large
// triangles, and small ones for the rounding of its corner. Triangles from the centre to every vertex would be long and
// thin, and such triangles are slow to draw.
void OutlineMesh::Close(Ring ring, const Vertex& centerVertex)
{
    const std::uint32_t center = _mesh.AddVertex(centerVertex);
    for (std::uint32_t quarter = 0; quarter < 4; ++quarter) {
        const std::uint32_t side = ring + quarter * PointsPerQuarter();
        const std::uint32_t arcStart = side + 1;
        const std::uint32_t arcEnd = arcStart + _segments;
        _mesh.AddTriangle(center, side, arcStart);
        _mesh.AddTriangle(center, arcStart, arcEnd);
        _mesh.AddTriangle(center, arcEnd, quarter == 3 ? ring : arcEnd + 1);
        for (std::uint32_t point = arcStart + 1; point < arcEnd; ++point)
            _mesh.AddTriangle(arcStart, point, point + 1);
    }
}

} // namespace Engine
