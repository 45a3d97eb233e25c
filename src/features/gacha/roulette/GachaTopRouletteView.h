#pragma once

#include "engine/widgets/Button.h"

class GachaRouletteItemListView;
class GachaRoulettePanel;
struct GachaDrawMaster;

// Shows the effects that the player has won at the roulette of a step gacha. Its buttons show how these effects change
// the chances, and what the next roulette can bring.
class GachaTopRouletteView : public Component {
public:
    // Hides the view if the gacha has no roulette.
    void Render(const std::vector<const GachaDrawMaster*>& steps, const std::vector<int>& rouletteIds);

private:
    Wired<GachaRouletteItemListView> _itemList{this, "_itemList"};
    Wired<Button> _detailButton{this, "_detailButton"};
    Wired<Button> _rouletteConfirmButton{this, "_rouletteConfirmButton"};
    Wired<GachaRoulettePanel> _panel{this, "_panel"};
};
