#pragma once

#include "engine/scene/Component.h"

namespace Engine {

struct Mesh;

// Changes the mesh of the graphic on its node each time that is built. Several act in the order of their components.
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
