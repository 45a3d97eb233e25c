#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/MeshModifier.h"

// Lets the bars of a "Gacha/Silhouette" rise to their level whenever its graphic gets another material.
class GachaMeterFill : public MeshModifier {
public:
    void OnBuildMesh(Mesh& mesh) override;

protected:
    void UpdateLate() override;

private:
    std::shared_ptr<Material> _shown;
    float _below = 0; // 1 is where they begin to rise
};
