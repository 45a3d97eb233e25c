#pragma once

#include "live/cutins/CutinObject.h"
#include "live/cutins/LiveCutinManagerBase.h"

// The three frames of a cut-in, and the pictures of the deck that appear in them.
class NormalCutinView : public Component {
public:
    Task<> LoadAsync(LiveCutinManagerBase::Cards cards);
    // The cards' figures, in the order of the deck; null where one is missing.
    std::vector<std::shared_ptr<Picture>> Sprites() const;

    // The frame before it leaves.
    void Show(int frame, int deckPosition);
    void Hide();

private:
    Wired<CutinObject[]> _objects{this, "_objects"};
    // For the last frame, which is that of the card whose skill has fired.
    Wired<ClipPlayer[]> _smallAnimations{this, "_smallAnimations"};
    Wired<Node> _warmUp{this, "_warmUp"};
    Wired<Sprite[]> _warmUpRenderers{this, "_warmUpRenderers"};

    std::vector<CutinObject::Guest> _guests;
};
