#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class StockIcon;
struct CardMaster;
struct GachaRouletteMaster;
struct StockMaster;

namespace Engine {
class Label;
}

// Describes an item or an effect of a gacha's roulette. Also shows how many of the item the player has, except for
// random items. The tasks complete when the popup is open.
class StockDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    Task<> ShowAsync(const StockMaster* stock);
    Task<> ShowAsync(const GachaRouletteMaster* roulette, int totalSteps);
    // Shows how many spare copies of a card the player has.
    Task<> ShowCardStackAsync(const CardMaster* card);

private:
    void HideCurrentNum();

    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _summary{this, "_summary"};
    Wired<Label> _currentNum{this, "_currentNum"};
};
