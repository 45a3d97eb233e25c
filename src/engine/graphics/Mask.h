#pragma once

#include "engine/math/RoundedBox.h"
#include "engine/scene/Component.h"

#include <optional>

namespace Engine {

class DrawList;

// While it is enabled, the nodes below it show only within the graphic of its node. A Shape cuts with a smooth edge,
// a picture where it is at least half opaque; without a graphic the rectangle does.
class Mask : public Component {
public:
    // Whether a mask on the node or above it, within its canvas, cuts this point away. A picture counts as its
    // rectangle.
    static bool Hides(Ref<Node> node, Vector2 screenPoint);

    bool ShowsGraphic() const { return _showsGraphic; }
    void SetShowsGraphic(bool shows) { _showsGraphic = shows; }

    // For the renderer, which pops what this pushes.
    virtual void PushOnto(DrawList& list);

protected:
    // In the node's space; nothing when only the graphic's mesh can tell.
    virtual std::optional<RoundedBox> Outline() const;

private:
    bool Shows(Vector2 screenPoint) const;

    Setting<bool> _showsGraphic{this, "showGraphic", true};
};

} // namespace Engine
