#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/MeshModifier.h"

// Animates the level meter that the shader "Gacha/Silhouette" draws on a figure. Whenever the graphic gets another
// material, the bars rise from the old level to the new one.
class GachaMeterFill : public MeshModifier {
public:
    void OnBuildMesh(Mesh& mesh) override;

protected:
    void UpdateLate() override;

private:
    std::shared_ptr<Material> _shown;
    float _below = 0; // how far the bars are below their new level: 1 when the rise begins, 0 at its end
};
