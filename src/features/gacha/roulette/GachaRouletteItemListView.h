#pragma once

#include "engine/text/Label.h"

class StockIcon;
struct GachaRouletteMaster;

// One step in the row of a gacha's steps. Shows the effect that the player has won at the roulette of this step, and
// until then the number of the step. The row leaves out the last step, because it has no roulette.
class GachaRouletteItemView : public Component {
public:
    Ref<GachaRouletteItemView> Clone(int stepCount);
    void Render(const GachaRouletteMaster* roulette, int totalSteps);
    Vector3 ImagePosition() const;

private:
    Wired<Node> _activeObject{this, "_activeObject"};
    Wired<Label[]> _stepTexts{this, "_stepTexts"};
    Wired<StockIcon> _icon{this, "_icon"};
};

// Shows the effects that the player has won, and empty places for those that can still be won before the last step.
class GachaRouletteItemListView : public Component {
public:
    void Render(int totalSteps, const std::vector<const GachaRouletteMaster*>& roulettes);
    // Where the next effect goes; null when all places are taken.
    Ref<GachaRouletteItemView> NextItem() const { return _nextItem; }

private:
    Wired<GachaRouletteItemView> _base{this, "_base"};
    std::vector<Ref<GachaRouletteItemView>> _items;
    Ref<GachaRouletteItemView> _nextItem;
};
