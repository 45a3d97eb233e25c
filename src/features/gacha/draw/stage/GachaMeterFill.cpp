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
    show(1); // the animation below starts only in the next frame
    Animate(this, Animated::From(1.0f, show), 0, RiseSeconds, {.ease = Ease::OutBack});
}
