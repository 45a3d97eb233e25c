#pragma once

#include "core/Enum.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

// The signature on a card. It appears as if it were being written, and then gets an outline. `_dissolveTex` is a
// pattern that defines the order in which the parts of the signature appear. The result is drawn by the graphic on the
// same node.
class Autograph : public Component {
public:
    enum class OutlineType { Inner = 0, Outer = 1 };
    friend const EnumTable& DescribeEnum(OutlineType);

    // Sets the picture of the signature. If the layout does not set a picture, call this before the first frame.
    void SetSignature(std::shared_ptr<Texture> signature) { _mainTex = std::move(signature); }
    // Starts the animation, which writes the signature and then draws its outline.
    void Write();

    // How much of the signature is visible, from 0 to 1.
    void SetThreshold(float threshold) { _threshold = threshold; }
    // Sets the width of the outline, in pixels of the signature's texture.
    void SetOutlineWidth(float width) { _outlineWidth = width; }

protected:
    void OnStart() override;
    void UpdateLate() override;

private:
    Setting<std::shared_ptr<Texture>> _mainTex{this, "_mainTex"};
    Setting<std::shared_ptr<Texture>> _dissolveTex{this, "_dissolveTex"};
    Setting<float> _threshold{this, "_threshold"};
    Setting<OutlineType> _outlineType{this, "_outlineType"};
    Setting<float> _outlineWidth{this, "_outlineWidth"};
    Setting<Color> _outlineColor{this, "_outlineColor"};

    std::shared_ptr<RenderTexture> _finalTex;
    std::shared_ptr<Material> _dissolveMat;
    std::shared_ptr<Material> _outlineMat;
    Tween _writing;
    // The threshold and outline width with which _finalTex was last drawn.
    std::optional<std::pair<float, float>> _drawn;
};
