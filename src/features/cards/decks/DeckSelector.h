#pragma once

#include "features/cards/decks/DeckSelectButton.h"
#include "features/cards/decks/DeckView.h"
#include "ui/paging/MultiPageSelector.h"

// Lets the player switch between their decks. OnSelectChanged() delivers the index of the selected deck. The screen
// must then call ShowDeck() with the deck's id.
class DeckSelector : public MultiPageSelector<DeckSelectButton, int> {
public:
    // Call this only once. `bonusMaster` is what gives the cards of the deck a bonus, for example a raid boss, or one
    // of the medleys of a medley event. It may be null.
    void Initialize(float gaugeMaxValue, const DeckPowerGauge::Marks& marks, std::vector<int> deckIds,
                    bool showEventParameterBonus, const IParameterBonusMaster* bonusMaster);

    // Like Initialize(), for choosing the deck for a live. The marks on the power gauge show which score rank a deck
    // can reach.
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
