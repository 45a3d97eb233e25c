#include "engine/graphics/Shape.h"

#include "engine/graphics/mesh/CornerMesh.h"
#include "engine/graphics/mesh/OutlineMesh.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(Shape, Graphic);

const EnumTable& DescribeEnum(GradientDirection)
{
    static const EnumTable table{{GradientDirection::Down, "Down"}, {GradientDirection::Right, "Right"}};
    return table;
}

std::optional<RoundedBox> Shape::Outline() const
{
    return RoundedBox(Bounds(), _radii).Expanded(-_border);
}

void Shape::OnSettingChanged(Field& field)
{
    // A gradient has vertices only at its two ends and in the middle, so a fourth colour could not be shown.
    if (&field == &_fill && _fill->stops.size() > 3)
        throw FieldError("a fill can have at most three colours");
    Graphic::OnSettingChanged(field);
}

void Shape::OnBuildMesh(Mesh& mesh)
{
    const Box bounds = Bounds();
    if (bounds.IsEmpty())
        return;
    const RoundedBox outline(bounds, _radii);
    const Color tint = GetColor();
    const float pixelsPerUnit = PixelsPerUnit();
    // Below an opaque border, the fill reaches only to the middle of the border. Otherwise the fill would be visible
    // through the border's outer edge, which is half transparent to look smooth.
    const RoundedBox filled = outline.Expanded(_borderColor->a < 1 ? 0 : -_border / 2);
    const bool hasFill =
        Fill().stops.empty() || std::ranges::any_of(Fill().stops, [](Color stop) { return stop.a > 0; });
    const auto paintFill = [&](Vector2 point) {
        const Vector2 fraction = bounds.FractionOf(point);
        return Vertex{point, Fill().At(_direction == GradientDirection::Down ? 1 - fraction.y : fraction.x) * tint};
    };

    const bool isSimple = _glow <= 0 && _gloss <= 0 && Fill().stops.size() < 3 && !GetMaterial();
    if (isSimple && CornerMesh::Suits(outline, _border, pixelsPerUnit)) {
        CornerMesh builder(mesh, pixelsPerUnit);
        if (hasFill)
            builder.AddArea(filled, paintFill);
        if (_border > 0)
            builder.AddLine(outline, _border, *_borderColor * tint);
        return;
    }

    OutlineMesh builder(mesh, pixelsPerUnit);
    if (_glow > 0) {
        const RoundedBox glow = RoundedBox(bounds.Moved(_glowOffset), _radii).Expanded(_glowSpread);
        builder.AddBlurredArea(glow, _glow, *_glowColor * tint);
    }
    if (hasFill)
        builder.AddArea(filled, paintFill);
    if (_gloss > 0)
        builder.AddArea(GlossLine(bounds), [&](Vector2 point) { return Vertex{point, *_glossColor * tint}; });
    if (_border > 0)
        builder.AddLine(outline, _border, *_borderColor * tint);

    // A material may draw a texture on the shape. So the texture coordinates run from 0 to 1 across the rectangle, as
    // in a picture.
    for (Vertex& vertex : mesh.vertices)
        vertex.uv = vertex.uv1 = bounds.FractionOf(vertex.position.XY());
}

RoundedBox Shape::GlossLine(Box bounds) const
{
    const Box line = bounds.Inset({_glossInset, _glossTop, _glossInset, bounds.height - _glossTop - _gloss});
    return {line, CornerRadii::All(CornerRadii::Pill)};
}

} // namespace Engine
