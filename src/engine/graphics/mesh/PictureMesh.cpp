#include "engine/graphics/mesh/PictureMesh.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/mesh/OutlineMesh.h"

#include <algorithm>

namespace Engine {

PicturePlacement PicturePlacement::Fitted(Vector2 naturalSize, Aspect aspect) const
{
    if (aspect == Aspect::Stretch || area.IsEmpty() || naturalSize.x <= 0 || naturalSize.y <= 0)
        return *this;
    const Vector2 room = area.Size() / naturalSize;
    if (aspect == Aspect::Contain)
        return {Box::FromCenter(area.Center(), naturalSize * std::min(room.x, room.y)), uv};
    return {area, Box::FromCenter(uv.Center(), uv.Size() * room / std::max(room.x, room.y))};
}

void AddPicture(Mesh& mesh, PicturePlacement placement, Color color, CornerRadii radii, float pixelsPerUnit)
{
    if (radii == CornerRadii{}) {
        mesh.AddQuad(placement.area, color, placement.uv);
        return;
    }
    OutlineMesh(mesh, pixelsPerUnit).AddArea({placement.area, radii}, [&](Vector2 point) {
        return Vertex{point, color, placement.uv.PointAt(placement.area.FractionOf(point))};
    });
}

void AddSlicedPicture(Mesh& mesh, const Picture& picture, Box area, Color color)
{
    const Margins border = picture.Border();
    const auto shrink = [](float room, float needed) { return needed > room ? room / needed : 1; };
    const Box inner =
        area.Inset(border * std::min(shrink(area.width, border.Horizontal()), shrink(area.height, border.Vertical())));

    const Vector2 points[] = {area.Min(), inner.Min(), inner.Max(), area.Max()};
    const Vector2 uvs[] = {picture.Uv().Min(), picture.InnerUv().Min(), picture.InnerUv().Max(), picture.Uv().Max()};
    for (int column = 0; column < 3; ++column) {
        for (int row = 0; row < 3; ++row) {
            if (points[column + 1].x <= points[column].x || points[row + 1].y <= points[row].y)
                continue;
            const auto corner = [&](int right, int up) {
                return Vertex{
                    {points[column + right].x, points[row + up].y, 0}, color, {uvs[column + right].x, uvs[row + up].y}};
            };
            mesh.AddQuad(corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0));
        }
    }
}

void MapUv1To(Mesh& mesh, Box bounds)
{
    for (Vertex& vertex : mesh.vertices)
        vertex.uv1 = bounds.FractionOf(vertex.position.XY());
}

} // namespace Engine
