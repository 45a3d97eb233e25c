#pragma once

#include "engine/widgets/Toggle.h"
#include "features/cards/decks/DeckRecommendation.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks the player what a deck should be good at, and recommends cards for it. Does not change any deck.
class DeckRecommendPopup : public QZVPopupContentBase {
public:
    using SortOrder = DeckRecommendation::SortOrder;
    using CardIds = std::optional<std::vector<int>>;

    using QZVPopupContentBase::ShowAsync;

    // Returns the ids of the recommended cards, or nothing when the player cancels. `eventBonus` is null when no event
    // gives a bonus.
    Task<CardIds> ShowAsync(const EventSpecificBonusMaster* eventBonus);

private:
    Task<> OpenAsync(const EventSpecificBonusMaster* eventBonus);
    DeckRecommendation Wishes() const;

    Wired<Toggle[]> _orderToggles{this, "_orderToggles"};
    // The name of each toggle's node is the id of its unit. The toggle for any unit has a name that is not a number.
    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};
    Wired<Toggle[]> _attributeToggles{this, "_attributeToggles"}; // indexed by attribute id
    Wired<Toggle[]> _parameterToggles{this, "_parameterToggles"}; // indexed by CardParameterType; null if not offered
    PopupAnswer<CardIds> _answer{this};
};
