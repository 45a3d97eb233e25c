#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"

// One panel of a cut-in. It shows one card: the character with a shadow and a name, in front of a streak of light in
// the colour of the character's unit.
class CutinObject : public Component {
public:
    struct Guest {
        std::shared_ptr<Picture> Figure;
        std::shared_ptr<Picture> Name;
        Color UnitColor;
    };

    void Show(const Guest& guest);
    // Does nothing when the panel is not shown.
    void Hide();

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<Sprite[]> _cardRenderers{this, "_cardRenderers"};
    Wired<Sprite> _nameRenderer{this, "_nameRenderer"};
    // Sprites that are tinted in the unit's colour, but keep their own opacity.
    Wired<Sprite[]> _inUnitColor{this, "_inUnitColor"};
};
