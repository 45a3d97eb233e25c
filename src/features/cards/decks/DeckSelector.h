#pragma once

#include "features/cards/decks/DeckSelectButton.h"
#include "features/cards/decks/DeckView.h"
#include "ui/paging/MultiPageSelector.h"

// Pages through the player's decks. OnSelectChanged tells the index of the one that the player wants, and the screen
// answers with ShowDeck.
class DeckSelector : public MultiPageSelector<DeckSelectButton, int> {
public:
    // Call it once. `bonusMaster` may be null.
    void Initialize(float gaugeMaxValue, const DeckPowerGauge::Marks& marks, std::vector<int> deckIds,
                    bool showEventParameterBonus, const IParameterBonusMaster* bonusMaster);

    // The same with the gauge of a live, which tells the score rank that a deck is good for.
    void InitializeForLive(std::vector<int> deckIds, bool showEventParameterBonus = false,
                           const IParameterBonusMaster* bonusMaster = nullptr);

    void ShowDeck(int deckId);

    const Stream<DeckView::Tap>& OnTapCardIcon() const { return _deckView->OnTapCardIcon(); }
    Ref<DeckView> View() const { return _deckView; }

private:
    Wired<DeckView> _deckView{this, "_deckView"};
    Wired<Button> _leftMoveArrow{this, "_leftMoveArrow"};
    Wired<Button> _rightMoveArrow{this, "_rightMoveArrow"};
};
