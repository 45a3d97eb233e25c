#include "engine/puppet/PuppetMesh.h"

#include "engine/graphics/Material.h"
#include "engine/puppet/PuppetGraphs.h"

#include <cmath>

namespace Engine {
namespace {

using Points = std::vector<Vector2>;

// Returns the weight of the shape that belongs to `keys[key]`. The weight is 1 when `value` equals this key, and 0 when
// it equals another key. In between, the weight follows a polynomial.
float ShareOfKey(const std::vector<float>& keys, std::size_t key, float value)
{
    float share = 1;
    for (std::size_t other = 0; other < keys.size(); ++other) {
        if (other != key)
            share *= (value - keys[other]) / (keys[key] - keys[other]);
    }
    return share;
}

Points Bent(const PuppetData::Part& part, std::span<const float> values)
{
    Points points = part.points;
    for (const PuppetData::Move& move : part.moves) {
        for (std::size_t shape = 0; shape < move.shapes.size(); ++shape) {
            float share = 1;
            std::size_t keys = shape;
            for (auto axis = move.axes.rbegin(); axis != move.axes.rend(); keys /= axis++->keys.size())
                share *= ShareOfKey(axis->keys, keys % axis->keys.size(), values[axis->value]);
            for (std::size_t point = 0; point < move.shapes[shape].size(); ++point)
                points[point] += move.shapes[shape][point] * share;
        }
    }
    return points;
}

void TurnAboutJoints(Points& points, const PuppetData::Part& part, const PuppetData& data,
                     std::span<const float> values)
{
    for (const PuppetData::Hold& hold : part.holds) {
        const PuppetData::Joint& joint = data.joints[hold.joint];
        float lastWeight = 0;
        Vector2 turn{1, 0};
        for (std::size_t point = 0; point < points.size(); ++point) {
            const float weight = hold.weights.empty() ? 1 : hold.weights[point];
            if (std::exchange(lastWeight, weight) != weight)
                turn = Vector2{1, 0}.Turned(values[joint.value] * joint.degrees * weight);
            const Vector2 arm = points[point] - joint.pivot;
            points[point] = joint.pivot + turn * arm.x + Vector2{-turn.y, turn.x} * arm.y;
        }
    }
}

// Returns which point of a part lies at `target` after the part has been bent. The result is given in fractions of the
// part's box. The search starts in the middle of the part, and each step moves by the distance that is still missing.
// This needs a mesh with evenly spaced rows and columns, and a part that is bent only a little.
Vector2 FractionBentTo(Vector2 target, const PuppetData::Part& part, const Points& bent)
{
    constexpr int Steps = 4;
    const Vector2 cells{float(part.columns), float(part.rows)};
    Vector2 fraction{0.5f, 0.5f};
    for (int step = 0; step < Steps; ++step) {
        fraction = {Clamp01(fraction.x), Clamp01(fraction.y)};
        const Vector2 cell = fraction * cells;
        const int column = std::min(Truncate(cell.x), part.columns - 1);
        const int row = std::min(Truncate(cell.y), part.rows - 1);
        const Vector2* upper = &bent[std::size_t(row * (part.columns + 1) + column)];
        const Vector2* lower = upper + part.columns + 1;
        const Vector2 above = upper[0] + (upper[1] - upper[0]) * (cell.x - float(column));
        const Vector2 below = lower[0] + (lower[1] - lower[0]) * (cell.x - float(column));
        fraction += (target - (above + (below - above) * (cell.y - float(row)))) / part.box.Size();
    }
    return fraction;
}

Vector2 UvOf(const PuppetData::Part& part, Vector2 fraction)
{
    const Vector2 fromTop = part.picture.PointAt(fraction);
    return {fromTop.x, 1 - fromTop.y};
}

void AddCells(Mesh& mesh, const PuppetData::Part& part, std::uint32_t firstVertex)
{
    const auto across = std::uint32_t(part.columns + 1);
    for (int row = 0; row < part.rows; ++row) {
        for (int column = 0; column < part.columns; ++column) {
            const std::uint32_t corner = firstVertex + std::uint32_t(row) * across + std::uint32_t(column);
            mesh.indices.insert(mesh.indices.end(), {corner, corner + 1, corner + across, corner + 1,
                                                     corner + across + 1, corner + across});
        }
    }
}

} // namespace

void AddPuppet(Mesh& mesh, const PuppetData& data, std::span<const float> values,
               const std::shared_ptr<Texture>& texture, Color color)
{
    static const auto clipping = std::make_shared<Material>("ClippedPart");

    for (const PuppetData::Part& part : data.parts) {
        Color partColor = color;
        for (const PuppetData::Graph& fade : part.fades)
            partColor.a *= Sample(fade, values[fade.value]);
        if (partColor.a <= 0)
            continue;

        // A part with a `clip` is visible only where another part is drawn, as the iris is only visible in the white of
        // the eye. For this, the shape of the other part is drawn with the picture of the clipped part. A shader
        // multiplies this picture by the opacity of the other part's picture. A stencil would give a hard edge.
        const PuppetData::Part& carrier = part.clip ? data.parts[*part.clip] : part;
        Points points = Bent(carrier, values);
        const auto firstVertex = std::uint32_t(mesh.vertices.size());
        for (const Vector2 drawn : carrier.points)
            mesh.vertices.push_back({.color = partColor, .uv = UvOf(carrier, carrier.box.FractionOf(drawn))});
        const std::span vertices = std::span(mesh.vertices).subspan(firstVertex);

        if (part.clip) {
            const Points ownPoints = Bent(part, values);
            for (std::size_t point = 0; point < points.size(); ++point) {
                const Vector2 fraction = FractionBentTo(points[point], part, ownPoints);
                vertices[point].uv1 = UvOf(part, fraction);
                vertices[point].extra = fraction;
            }
        }

        TurnAboutJoints(points, carrier, data, values);
        for (std::size_t point = 0; point < points.size(); ++point)
            vertices[point].position = data.ToLocal(points[point]);
        mesh.Use(texture, part.clip ? clipping : nullptr);
        AddCells(mesh, carrier, firstVertex);
    }
}

} // namespace Engine
