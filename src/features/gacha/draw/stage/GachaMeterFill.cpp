#include "features/gacha/draw/stage/GachaMeterFill.h"

REGISTER_COMPONENT(GachaMeterFill, MeshModifier);

void GachaMeterFill::OnBuildMesh(Mesh& mesh)
{
    for (Vertex& vertex : mesh.vertices)
        vertex.extra.x = _below;
}

void GachaMeterFill::UpdateLate()
{
    constexpr float RiseSeconds = 0.7f;
    const std::shared_ptr<Material>& material = GetNode()->Get<Graphic>()->GetMaterial();
    if (material == _shown)
        return;
    _shown = material;
    const auto show = [this](float below) {
        _below = below;
        InvalidateMesh();
    };
    // Lowers the bars at once, because Animate() begins only in the next frame. Otherwise the bars would be shown at
    // their new level for one frame.
    show(1);
    Animate(this, Animated::From(1.0f, show), 0, RiseSeconds, {.ease = Ease::OutBack});
}
