#pragma once

#include "engine/widgets/Button.h"

class GachaRouletteItemListView;
class GachaRoulettePanel;
struct GachaDrawMaster;

// The effects that a player has won in a step gacha, what they do to the rates, and what can be won next.
class GachaTopRouletteView : public Component {
public:
    // Hides for a gacha without a roulette.
    void Render(const std::vector<const GachaDrawMaster*>& steps, const std::vector<int>& rouletteIds);

private:
    Wired<GachaRouletteItemListView> _itemList{this, "_itemList"};
    Wired<Button> _detailButton{this, "_detailButton"};
    Wired<Button> _rouletteConfirmButton{this, "_rouletteConfirmButton"};
    Wired<GachaRoulettePanel> _panel{this, "_panel"};
};
