#include "engine/graphics/render/DrawList.h"

#include "engine/graphics/Material.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {
namespace {

constexpr std::size_t MostRoundClips = 2;
// A new mesh joins an earlier batch if possible. Only this many of the latest batches are tried.
constexpr std::size_t LookBack = 8;
constexpr float Infinite = std::numeric_limits<float>::infinity();

Box WholePixels(Box box)
{
    return Box::FromCorners({std::round(box.Left()), std::round(box.Bottom())},
                            {std::round(box.Right()), std::round(box.Top())});
}

bool AreAlike(const DrawList::Batch& a, const DrawList::Batch& b)
{
    if (a.effect != b.effect || a.texture != b.texture || a.clip != b.clip)
        return false;
    return a.material == b.material || (a.material && b.material && *a.material == *b.material);
}

// Whether the mesh only needs the shader "Additive", without parameters. The normal shader draws such a mesh in the
// same way if its vertices get an opacity of 0, because colours are premultiplied. The mesh can then join a batch of
// the normal shader.
bool IsPlainLight(const Mesh& mesh, const std::shared_ptr<Material>& material)
{
    static const Material additive("Additive");
    return material && *material == additive
           && std::ranges::none_of(mesh.parts, [](const Mesh::Part& part) { return part.material != nullptr; });
}

} // namespace

DrawList::DrawList(Vector2 targetSize, const Matrix& worldToClip)
    : _target(Box::FromSize({}, targetSize)), _worldToClip(worldToClip), _masks{{.clip = {.scissor = _target}}}
{
}

float DrawList::PixelsPerUnit(const Matrix& localToWorld) const
{
    const Matrix toClip = _worldToClip * localToWorld;
    const auto lengthOf = [&](Vector4 axis) { return (Vector2{axis.x, axis.y} * _target.Size() / 2).Length(); };
    const float distance = toClip.columns[3].w;
    return distance > 0 ? std::max(lengthOf(toClip.columns[0]), lengthOf(toClip.columns[1])) / distance : 1;
}

Box DrawList::PixelBounds(Box box, const Matrix& localToWorld) const
{
    const Matrix toClip = _worldToClip * localToWorld;
    Vector2 min{Infinite, Infinite};
    Vector2 max = -min;
    for (const Vector2 corner : {box.Min(), box.Max(), box.PointAt({0, 1}), box.PointAt({1, 0})}) {
        const Vector4 projected = toClip * Vector4{corner.x, corner.y, 0, 1};
        if (projected.w <= 0)
            return _target;
        min = Min(min, ToPixels(projected));
        max = Max(max, ToPixels(projected));
    }
    return Box::FromCorners(min, max);
}

void DrawList::Add(const Mesh& mesh, const Matrix& localToWorld, Color tint, const std::shared_ptr<Material>& material)
{
    const bool isLight = IsPlainLight(mesh, material);
    const std::size_t firstVertex = _vertices.size();
    Append(mesh, localToWorld, tint, Effect::Paint, isLight ? nullptr : material);
    if (!isLight)
        return;
    for (std::size_t index = firstVertex; index < _vertices.size(); ++index)
        _vertices[index].premultipliedColor.a = 0;
}

void DrawList::PushMask(Box box, const Matrix& localToWorld)
{
    Clip clip = _masks.back().clip;
    clip.scissor = clip.scissor.Intersection(WholePixels(PixelBounds(box, localToWorld)));
    _masks.push_back({std::move(clip)});
}

bool DrawList::TryPushMask(const RoundedBox& outline, const Matrix& localToWorld)
{
    const Matrix toClip = _worldToClip * localToWorld;
    if (_masks.back().clip.round.size() == MostRoundClips || toClip.columns[0].w != 0 || toClip.columns[1].w != 0)
        return false;

    const Vector2 localCenter = outline.box.Center();
    const Vector4 projectedCenter = toClip * Vector4{localCenter.x, localCenter.y, 0, 1};
    const Vector2 center = ToPixels(projectedCenter);
    const auto toPixels = [&](Vector4 axis) {
        return Vector2{axis.x, axis.y} * _target.Size() / 2 / projectedCenter.w;
    };
    const Vector2 right = toPixels(toClip.columns[0]);
    const Vector2 up = toPixels(toClip.columns[1]);
    const float area = Cross(right, up);
    if (area == 0 || projectedCenter.w <= 0)
        return false;

    const auto& [topLeft, topRight, bottomRight, bottomLeft] = outline.radii;
    RoundClip round{{Vector4{up.y, -up.x, -right.y, right.x} * (1 / area),
                     Vector4{center.x, center.y, outline.box.width / 2, outline.box.height / 2},
                     Vector4{topLeft, topRight, bottomLeft, bottomRight}, Vector4{std::sqrt(std::abs(area))}}};
    if (right.y == 0 && up.x == 0) {
        // The midpoint of a corner's arc is 0.293 times the radius away from both adjacent sides. So a rectangle that
        // is smaller by 0.3 times the radius on every side lies completely inside the mask.
        const Box inside = outline.box.Expanded(-0.3f * std::max({topLeft, topRight, bottomRight, bottomLeft}));
        round.untouched = PixelBounds(inside, localToWorld).Expanded(-1);
    }

    Clip clip = _masks.back().clip;
    clip.scissor = clip.scissor.Intersection(WholePixels(PixelBounds(outline.box, localToWorld).Expanded(1)));
    clip.round.push_back(round);
    _masks.push_back({std::move(clip)});
    return true;
}

void DrawList::PushMask(const Mesh& mesh, const Matrix& localToWorld)
{
    MaskLevel level{_masks.back().clip, _batches.size()};
    const Box bounds = Append(mesh, localToWorld, Color::White, Effect::RaiseStencil, nullptr);
    level.endBatch = _batches.size();
    level.clip.scissor = level.clip.scissor.Intersection(WholePixels(bounds));
    ++level.clip.stencilDepth;
    _masks.push_back(std::move(level));
}

void DrawList::PopMask()
{
    const MaskLevel& level = _masks.back();
    for (std::size_t index = level.firstBatch; index < level.endBatch; ++index) {
        Batch undoing = _batches[index];
        undoing.effect = Effect::LowerStencil;
        ++undoing.clip.stencilDepth;
        _batches.push_back(std::move(undoing));
    }
    _masks.pop_back();
}

Vector2 DrawList::ToPixels(Vector4 projected) const
{
    return (Vector2{projected.x, projected.y} / projected.w + Vector2{1, 1}) * _target.Size() / 2;
}

// Adds the mesh to the batches. Returns a box around the visible part of the mesh, in pixels.
Box DrawList::Append(const Mesh& mesh, const Matrix& localToWorld, Color tint, Effect effect,
                     const std::shared_ptr<Material>& material)
{
    if (mesh.IsEmpty())
        return {};

    const Matrix toClip = _worldToClip * localToWorld;
    const std::size_t firstVertex = _vertices.size();
    Vector2 min{Infinite, Infinite};
    Vector2 max = -min;
    bool reachesBehindViewer = false;
    bool hasColor = effect != Effect::Paint;
    for (const auto& [position, ownColor, uv, uv1, extra] : mesh.vertices) {
        const Vector4 projected = toClip * Vector4{position.x, position.y, position.z, 1};
        const Color color = ownColor * tint;
        _vertices.push_back({projected, color.WithAlpha(1) * std::clamp(color.a, 0.0f, 1.0f), uv, uv1, extra});
        min = Min(min, ToPixels(projected));
        max = Max(max, ToPixels(projected));
        reachesBehindViewer |= projected.w <= 0;
        hasColor |= color.a > 0;
    }

    Clip clip = _masks.back().clip;
    const Box bounds = (reachesBehindViewer ? _target : Box::FromCorners(min, max)).Intersection(clip.scissor);
    if (bounds.IsEmpty() || !hasColor) {
        _vertices.resize(firstVertex);
        return {};
    }
    std::erase_if(clip.round, [&](const RoundClip& round) { return round.untouched.Contains(bounds); });

    const auto addTriangles = [&](const Mesh::Part& part, std::size_t endIndex) {
        if (part.firstIndex >= endIndex)
            return;
        Batch wanted{effect, part.texture, part.material ? part.material : material, clip, bounds};
        if (auto replacement = wanted.material ? wanted.material->MainTexture() : nullptr)
            wanted.texture = std::move(replacement);
        std::vector<std::uint32_t>& indices = BatchFor(std::move(wanted)).indices;
        for (std::size_t index = part.firstIndex; index < endIndex; ++index)
            indices.push_back(std::uint32_t(firstVertex + mesh.indices[index]));
    };
    const Mesh::Part untextured;
    const Mesh::Part* part = &untextured;
    for (const Mesh::Part& next : mesh.parts)
        addTriangles(*std::exchange(part, &next), std::min(next.firstIndex, mesh.indices.size()));
    addTriangles(*part, mesh.indices.size());
    return bounds;
}

// Returns an earlier batch to which the new mesh can be added: one of the same kind, if no later batch overlaps the
// mesh. Otherwise begins a new batch.
DrawList::Batch& DrawList::BatchFor(Batch wanted)
{
    const std::size_t reach = wanted.effect == Effect::Paint ? std::min(LookBack, _batches.size()) : 0;
    for (auto batch = _batches.rbegin(); batch != _batches.rbegin() + std::ptrdiff_t(reach); ++batch) {
        if (AreAlike(*batch, wanted)) {
            batch->bounds = batch->bounds.Including(wanted.bounds);
            return *batch;
        }
        if (batch->effect != Effect::Paint || batch->bounds.Overlaps(wanted.bounds))
            break;
    }
    return _batches.emplace_back(std::move(wanted));
}

} // namespace Engine
