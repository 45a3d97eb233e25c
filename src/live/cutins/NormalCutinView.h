#pragma once

#include "live/cutins/CutinObject.h"
#include "live/cutins/LiveCutinManagerBase.h"

// Draws the panels of a cut-in, and holds the pictures of the deck's cards that can appear in them.
class NormalCutinView : public Component {
public:
    Task<> LoadAsync(LiveCutinManagerBase::Cards cards);
    // The pictures of the deck's cards, in the order of the deck. Null where a picture is missing.
    std::vector<std::shared_ptr<Picture>> Sprites() const;

    // Shows a card of the deck in the panel with the index `frame`, and hides the previous panel.
    void Show(int frame, int deckPosition);
    void Hide();

private:
    Wired<CutinObject[]> _objects{this, "_objects"};
    // Extra effects for the card whose skill has fired. This card always appears in the third panel, so the effects are
    // played together with that panel.
    Wired<ClipPlayer[]> _smallAnimations{this, "_smallAnimations"};
    Wired<Node> _warmUp{this, "_warmUp"};
    Wired<Sprite[]> _warmUpRenderers{this, "_warmUpRenderers"};

    std::vector<CutinObject::Guest> _guests;
};
