#pragma once

#include "engine/graphics/Mask.h"

namespace Engine {

// The cheapest mask, used for lists. It cuts to its node's rectangle, rounded to whole pixels, and needs no graphic. If
// the node is rotated, it cuts to the upright box around the rectangle.
//
// This is the only mask that also works in the world. There, a graphic is cut only by the RectMask of its nearest
// ancestor that has one. The class is final, because each frame searches every node of the world for such a mask, and a
// cast to a final class is fast.
class RectMask final : public Mask {
public:
    void SetInset(Margins inset) { _inset = inset; }

    void PushOnto(DrawList& list) override;

protected:
    std::optional<RoundedBox> Outline() const override;

private:
    // How far the visible area lies inside the node's rectangle. Negative margins make it larger than the rectangle,
    // for example so that the glow of a list's cells is not cut off.
    Setting<Margins> _inset{this, "inset"};
};

} // namespace Engine
