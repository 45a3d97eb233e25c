#include "ui/effects/ShiftHSBImage.h"

REGISTER_COMPONENT(ShiftHSBImage, Image);

ShiftHSBImage::ShiftHSBImage()
{
    static const auto shared = std::make_shared<Material>("ShiftHSB");
    SetMaterial(shared);
}

void ShiftHSBImage::OnBuildMesh(Mesh& mesh)
{
    Image::OnBuildMesh(mesh);
    for (Vertex& vertex : mesh.vertices)
        vertex.extra = _hsb;
}
