#pragma once

#include "engine/graphics/Material.h"
#include "engine/scene/Component.h"

// A full-screen effect. While it is applied, the whole picture is drawn once more in every frame, through the effect's
// material. Use it rarely and briefly, because this is slow.
class GachaAnimationPostEffect : public Component {
public:
    const std::shared_ptr<Material>& EffectMaterial() const { return _effectMaterial; }

    virtual void UpdateMaterial() {}
    // Whether the effect changes the picture at this moment. If not, the effect is not applied in this frame.
    virtual bool ChangesPicture() const { return true; }

private:
    Setting<std::shared_ptr<Material>> _effectMaterial{this, "_effectMaterial"};
};

// Cuts the picture into blocks and shifts them sideways, like interference on a video signal.
class BlockDistortionPostEffect : public GachaAnimationPostEffect {
public:
    // DistortionX is in thousandths of the picture's width.
    static constexpr float DistortionUnit = 1000;

    // Animated by clips.
    Setting<float> DistortionX{this, "DistortionX"};

    void UpdateMaterial() override { EffectMaterial()->SetFloat("_DistortionX", DistortionX / DistortionUnit); }
    bool ChangesPicture() const override { return DistortionX != 0; }
};

// Applies BlockDistortionPostEffect to the graphic on its own node, instead of the whole picture.
class BlockDistortionEffect : public BlockDistortionPostEffect {
protected:
    void OnWake() override;
    void Update() override { UpdateMaterial(); }
};
