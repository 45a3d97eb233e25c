#pragma once

#include "engine/canvas/LayoutElement.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/GraphicSettings.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/mesh/PartialFill.h"
#include "engine/graphics/mesh/PictureMesh.h"

namespace Engine {

// Shows a picture in its rectangle. If the picture has a border, the border keeps its width when the picture is
// stretched. An image that was never given a picture is a plain rectangle in its colour. If its picture was set to
// null, or the picture's file does not exist, the image shows nothing unless it has a material.
class Image : public Graphic, public ILayoutElement {
public:
    const std::shared_ptr<Picture>& GetPicture() const { return _picture; }
    void SetPicture(std::shared_ptr<Picture> picture);

    // How much of the image is shown, from 0 to 1. Used for gauges.
    float FillAmount() const { return _fillAmount; }
    void SetFillAmount(float amount);

    // A picture with a border is always stretched to the whole rectangle. The aspect and the radii do not change how it
    // is drawn.
    void SetAspect(Aspect aspect) { Change(_aspect, aspect); }
    void SetRadii(CornerRadii radii) { Change(_radii, radii); }

    // Gives the rectangle the size of the picture.
    void NativeSize();

    float PreferredWidth() const override;
    float PreferredHeight(float width) const override;
    bool IsBackdrop() const override { return true; }

    std::optional<RoundedBox> Outline() const override;
    void OnSettingChanged(Field& field) override;

protected:
    void OnBuildMesh(Mesh& mesh) override;

private:
    void OnPictureChanged();

    Setting<std::shared_ptr<Picture>> _picture{this, "picture"};
    Setting<bool> _isBlank{this, "blank", false};
    Setting<Aspect> _aspect{this, "aspect", Aspect::Stretch};
    Setting<CornerRadii> _radii{this, "radius"};
    Setting<float> _fillAmount{this, "fill", 1.0f};
    Setting<FillOrigin> _fillOrigin{this, "fillFrom", FillOrigin::Left};
};

} // namespace Engine
