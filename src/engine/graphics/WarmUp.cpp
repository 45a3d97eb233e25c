#include "engine/graphics/WarmUp.h"

#include "engine/graphics/Graphic.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/graphics/gl/Submit.h"
#include "engine/graphics/render/DrawList.h"

#include <set>

namespace Engine {

// Drivers put their own work off until something is really drawn, so each kind gets a dot on a target of its own.
void WarmUp(Ref<Node> node)
{
    std::set<std::pair<std::shared_ptr<Texture>, std::shared_ptr<Material>>> kinds;
    for (const Ref<Graphic>& graphic : node->FindAll<Graphic>(WithInactive)) {
        const Mesh& mesh = graphic->GetMesh();
        if (mesh.parts.empty() && !mesh.IsEmpty())
            kinds.emplace(nullptr, graphic->GetMaterial());
        for (const Mesh::Part& part : mesh.parts)
            kinds.emplace(part.texture, part.material ? part.material : graphic->GetMaterial());
    }
    if (!GraphicsDevice::IsStarted())
        return;

    RenderTexture target(4, 4);
    DrawList list(target.Size(), Matrix::Orthographic(Box::Unit(), -1, 1));
    for (const auto& [texture, material] : kinds) {
        Mesh dot;
        dot.Use(texture);
        dot.AddQuad(Box::Unit(), Color::White.WithAlpha(0.5f));
        list.Add(dot, {}, Color::White, material);
    }
    Submit(list, target);
}

} // namespace Engine
