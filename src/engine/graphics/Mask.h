#pragma once

#include "engine/math/RoundedBox.h"
#include "engine/scene/Component.h"

#include <optional>

namespace Engine {

class DrawList;

// While this is enabled, everything below its node is visible only inside the node's graphic. A Shape cuts with a
// smooth edge. A picture cuts away what lies where the picture is less than half opaque. Without a graphic, the node's
// rectangle is the limit.
class Mask : public Component {
public:
    // Whether a mask makes the node invisible at this point. Checks the masks on the node and above it, up to its
    // canvas. A mask with a picture counts as its whole rectangle.
    static bool Hides(Ref<Node> node, Vector2 screenPoint);

    bool ShowsGraphic() const { return _showsGraphic; }
    void SetShowsGraphic(bool shows) { _showsGraphic = shows; }

    // Called by the renderer, which calls PopMask() on the list after drawing the nodes below.
    virtual void PushOnto(DrawList& list);

protected:
    // The visible area as a rounded rectangle, in the node's local space. Empty when the area has another shape; then
    // the mesh of the graphic is the mask.
    virtual std::optional<RoundedBox> Outline() const;

private:
    bool Shows(Vector2 screenPoint) const;

    Setting<bool> _showsGraphic{this, "showGraphic", true};
};

} // namespace Engine
