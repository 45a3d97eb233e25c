#pragma once

#include "engine/graphics/Material.h"
#include "engine/scene/Component.h"

// A full-screen effect. What it shows is drawn again through its material in every frame, so it is to be rare and
// short.
class GachaAnimationPostEffect : public Component {
public:
    const std::shared_ptr<Material>& EffectMaterial() const { return _effectMaterial; }

    virtual void UpdateMaterial() {}
    // While it changes nothing, the pass is saved.
    virtual bool ChangesPicture() const { return true; }

private:
    Setting<std::shared_ptr<Material>> _effectMaterial{this, "_effectMaterial"};
};

// Tears the picture into blocks and shifts them sideways, as a bad cable does.
class BlockDistortionPostEffect : public GachaAnimationPostEffect {
public:
    // So many are the width of the picture.
    static constexpr float DistortionUnit = 1000;

    // Moved by clips.
    Setting<float> DistortionX{this, "DistortionX"};

    void UpdateMaterial() override { EffectMaterial()->SetFloat("_DistortionX", DistortionX / DistortionUnit); }
    bool ChangesPicture() const override { return DistortionX != 0; }
};

// The same for the graphic of its node instead of the whole picture.
class BlockDistortionEffect : public BlockDistortionPostEffect {
protected:
    void OnWake() override;
    void Update() override { UpdateMaterial(); }
};
