#pragma once

#include "engine/text/Label.h"
#include "shared/objects/Club.h"

// Shows the power of the player's main deck with the effects of a club deck, and by how much it has changed since the
// screen was opened.
class ClubCustomizeDeckPowerView : public Component {
public:
    void Render(const Shared::Objects::ClubDeck& deck);

private:
    Wired<Label> _beforePowerText{this, "_beforePowerText"};
    Wired<Label> _afterPowerText{this, "_afterPowerText"};
    Wired<Label> _diffText{this, "_diffText"};
    // Names the club deck whose effects count in lives. The parent node of this label is hidden while the player edits
    // that deck.
    Wired<Label> _attention{this, "_attention"};
    int _beforePower = 0; // the power when the screen was opened; 0 before the first Render()
};
