#include "engine/graphics/MeshModifier.h"

#include "engine/graphics/Graphic.h"
#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(MeshModifier);

void MeshModifier::InvalidateMesh()
{
    if (const Ref<Graphic> graphic = GetNode() ? GetNode()->Get<Graphic>() : nullptr)
        graphic->InvalidateMesh();
}

} // namespace Engine
