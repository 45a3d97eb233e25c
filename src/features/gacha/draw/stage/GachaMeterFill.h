#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/graphics/MeshModifier.h"

// Animates the bars that the shader "Gacha/Silhouette" draws on the figure of a card before the card is revealed. The
// bars look like a level meter: the rarer the card, the higher they reach. When the graphic gets the material of
// another rarity, the bars rise from the material's `_Before` to its `_Level`.
class GachaMeterFill : public MeshModifier {
public:
    void OnBuildMesh(Mesh& mesh) override;

protected:
    void UpdateLate() override;

private:
    std::shared_ptr<Material> _shown;
    float _below = 0; // how far the bars are below their new level: 1 when the rise begins, 0 at its end
};
