#pragma once

#include "engine/graphics/Mask.h"

namespace Engine {

// The mask that costs nothing, for lists: it cuts to the whole pixels of its upright rectangle and needs no graphic.
class RectMask : public Mask {
public:
    void PushOnto(DrawList& list) override;

protected:
    std::optional<RoundedBox> Outline() const override;

private:
    // Negative margins leave room outside, for the glow of a row.
    Setting<Margins> _inset{this, "inset"};
};

} // namespace Engine
