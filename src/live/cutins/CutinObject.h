#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"

// One frame of a cut-in: a card's figure with her shadow and name, before a streak of her unit's light.
class CutinObject : public Component {
public:
    struct Guest {
        std::shared_ptr<Picture> Figure;
        std::shared_ptr<Picture> Name;
        Color UnitColor;
    };

    void Show(const Guest& guest);
    // Nothing unless it is shown.
    void Hide();

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<Sprite[]> _cardRenderers{this, "_cardRenderers"};
    Wired<Sprite> _nameRenderer{this, "_nameRenderer"};
    // These keep their opacity.
    Wired<Sprite[]> _inUnitColor{this, "_inUnitColor"};
};
