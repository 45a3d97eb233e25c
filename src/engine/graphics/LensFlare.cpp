#include "engine/graphics/LensFlare.h"

#include "engine/canvas/Rect.h"
#include "engine/math/Hue.h"
#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(FlareImage, Image);
REGISTER_COMPONENT(LensFlare);

FlareImage::FlareImage()
{
    static const auto light = std::make_shared<Material>("Additive");
    SetMaterial(light);
}

void FlareImage::Light(float hue, float brightness)
{
    if (hue == _hue && brightness == _brightness)
        return;
    _hue = hue;
    _brightness = brightness;
    InvalidateMesh();
}

void FlareImage::OnBuildMesh(Mesh& mesh)
{
    Image::OnBuildMesh(mesh);
    for (Vertex& vertex : mesh.vertices) {
        const Color color = _hue < 0 ? vertex.color : WithHue(vertex.color, _hue);
        vertex.color = (color * _brightness).WithAlpha(color.a);
    }
}

void LensFlare::Place()
{
    constexpr float Tolerance = 1e-6f;
    const auto placeOf = [this](const Ref<Node>& node) {
        return (node ? node->GetRect() : GetRect())->WorldPosition();
    };
    const Vector3 lamp = placeOf(_lamp);
    const Vector3 middle = placeOf(_middle);
    for (const Ref<FlareImage>& image : GetNode()->FindAll<FlareImage>()) {
        const Ref<Rect> rect = image->GetRect();
        // Skips an image that is already in its place, because moving any node makes all nodes compute their matrices
        // anew.
        const Vector3 place = LerpUnclamped(lamp, middle, image->Distance());
        if ((rect->WorldPosition() - place).SquaredLength() > Tolerance)
            rect->SetWorldPosition(place);
        if (rect->Scale().x != _scale)
            rect->SetScale(_scale);
        image->Light(_hue, _brightness);
    }
}

} // namespace Engine
