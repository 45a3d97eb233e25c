#include "ui/effects/DistortableImage.h"

REGISTER_COMPONENT(DistortableImage, Image);

void DistortableImage::OnBuildMesh(Mesh& mesh)
{
    Image::OnBuildMesh(mesh);
    const Box bounds = Bounds();
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 place = bounds.FractionOf(vertex.position.XY());
        const Vector2 bottom = LerpUnclamped(BottomLeftPosition(), BottomRightPosition(), place.x);
        const Vector2 top = LerpUnclamped(TopLeftPosition(), TopRightPosition(), place.x);
        vertex.position += LerpUnclamped(bottom, top, place.y);
    }
}
