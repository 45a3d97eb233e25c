#pragma once

#include "engine/scene/Component.h"

namespace Engine {

struct Mesh;

// Changes the mesh of the graphic on the same node, each time that the mesh is built. Several modifiers run in the
// order in which the node has them.
class MeshModifier : public Component {
public:
    virtual void OnBuildMesh(Mesh& mesh) = 0;

    void OnSettingChanged(Field&) override { InvalidateMesh(); }

protected:
    void OnActive() override { InvalidateMesh(); }
    void OnInactive() override { InvalidateMesh(); }
    void InvalidateMesh();
};

} // namespace Engine
