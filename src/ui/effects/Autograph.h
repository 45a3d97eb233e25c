#pragma once

#include "core/Enum.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Component.h"

#include <memory>
#include <optional>

// The signature on a card that writes itself: it appears in the order of a dissolve pattern and then gets an outline.
// The graphic on its node shows the result.
class Autograph : public Component {
public:
    enum class OutlineType { Inner = 0, Outer = 1 };
    friend const EnumTable& DescribeEnum(OutlineType);

    // Whose it is. A layout can name one, or leave it to code to do so before the first frame.
    void SetSignature(std::shared_ptr<Texture> signature) { _mainTex = std::move(signature); }
    // It appears as if written, and then gets its outline.
    void Write();

    // From 0, nothing, to 1, all of it.
    void SetThreshold(float threshold) { _threshold = threshold; }
    // In pixels of the signature.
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
    // The threshold and width that _finalTex shows.
    std::optional<std::pair<float, float>> _drawn;
};
