#pragma once

#include "framework/appbase/QZVPopupContentBase.h"

class StockIcon;
struct CardMaster;
struct GachaRouletteMaster;
struct StockMaster;

namespace Engine {
class Label;
}

// Tells what an item is and how many of it the player has. Its tasks are done when it has opened.
class StockDetailPopup : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    Task<> ShowAsync(const StockMaster* stock);
    Task<> ShowAsync(const GachaRouletteMaster* roulette, int totalSteps);
    // The spare copies of a card.
    Task<> ShowCardStackAsync(const CardMaster* card);

private:
    void HideCurrentNum();

    Wired<StockIcon> _icon{this, "_icon"};
    Wired<Label> _summary{this, "_summary"};
    Wired<Label> _currentNum{this, "_currentNum"};
};
