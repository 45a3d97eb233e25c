#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Club.h"

// What the main deck would come to with the effects of a club deck, and by how much that has changed since the screen
// was opened.
class ClubCustomizeDeckPowerView : public Component {
public:
    void Render(const Shared::Objects::ClubDeck& deck);

private:
    Wired<Label> _beforePowerText{this, "_beforePowerText"};
    Wired<Label> _afterPowerText{this, "_afterPowerText"};
    Wired<Label> _diffText{this, "_diffText"};
    // On the club whose effects lives use, if that is another. It comes and goes with its parent.
    Wired<Label> _attention{this, "_attention"};
    int _beforePower = 0; // 0 until it was taken
};
