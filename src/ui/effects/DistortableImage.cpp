#include "ui/effects/DistortableImage.h"

REGISTER_COMPONENT(DistortableImage, Image);

void DistortableImage::OnBuildMesh(Mesh& mesh)
{
    Image::OnBuildMesh(mesh);
    const Box bounds = Bounds();
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 place = bounds.FractionOf(vertex.position.XY());
        const Vector2 bottom = LerpFree(BottomLeftPosition(), BottomRightPosition(), place.x);
        const Vector2 top = LerpFree(TopLeftPosition(), TopRightPosition(), place.x);
        vertex.position += LerpFree(bottom, top, place.y);
    }
}
