#pragma once

#include "engine/graphics/Mask.h"

namespace Engine {

// The mask that costs nothing, for lists: it cuts to the whole pixels of its upright rectangle and needs no graphic. It
// is the only one that also cuts what stands in a world, where the nearest one counts alone. Each frame looks for one
// on every node there, which costs next to nothing because the class is final.
class RectMask final : public Mask {
public:
    void SetInset(Margins inset) { _inset = inset; }

    void PushOnto(DrawList& list) override;

protected:
    std::optional<RoundedBox> Outline() const override;

private:
    // Negative margins leave room outside, for the glow of a row.
    Setting<Margins> _inset{this, "inset"};
};

} // namespace Engine
