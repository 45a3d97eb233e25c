#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class StockIcon;
struct CardMaster;
struct GachaRouletteMaster;
struct StockMaster;

namespace Engine {
class Label;
}

// Describes an item, and shows how many of it the player has, except for random items. Can also describe an effect of a
// gacha's roulette. The tasks complete when the popup is open.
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
