#pragma once

#include "engine/graphics/Image.h"
#include "engine/streams/Stream.h"
#include "engine/text/Label.h"
#include "engine/widgets/Toggle.h"

struct CharacterMaster;

// The faces of the main deck, of which the player chooses who comes forward.
class HomeBandView : public Component {
public:
    // Gives the lead member at once, and then each one that is chosen.
    Stream<const CharacterMaster*> ShowMainDeck();

private:
    Wired<Toggle[]> _toggles{this, "_toggles"};
    Wired<Image[]> _faces{this, "_faces"};
    Wired<Label[]> _names{this, "_names"};
};
