#pragma once

#include "engine/math/RoundedBox.h"
#include "engine/scene/Component.h"

#include <optional>

namespace Engine {

class DrawList;

// Cuts the descendants of its node to the shape of the node's graphic, except those on an inner canvas. If the graphic
// is a Shape, the edge of the cut is smooth. If it is a picture, the content is hidden wherever the picture is less
// than half opaque. Without a graphic, the content is cut to the node's rectangle.
class Mask : public Component {
public:
    // Whether a mask makes the node invisible at this point. Checks the masks on the node and its ancestors, up to its
    // canvas. If a mask has a picture, only its rectangle is checked, and not which parts of the picture are opaque.
    static bool Hides(Ref<Node> node, Vector2 screenPoint);

    bool ShowsGraphic() const { return _showsGraphic; }
    void SetShowsGraphic(bool shows) { _showsGraphic = shows; }

    // Adds this mask to the list. The renderer then adds the node's descendants, and calls PopMask().
    virtual void PushOnto(DrawList& list);

protected:
    // The visible area in the node's local space, if it is a rounded rectangle. For any other shape this is empty, and
    // the mesh of the graphic is the mask.
    virtual std::optional<RoundedBox> Outline() const;

private:
    bool Shows(Vector2 screenPoint) const;

    Setting<bool> _showsGraphic{this, "showGraphic", true};
};

} // namespace Engine
