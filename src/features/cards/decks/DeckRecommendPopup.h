#pragma once

#include "engine/widgets/Toggle.h"
#include "features/cards/decks/DeckRecommendation.h"
#include "framework/appbase/QZVPopupContentBase.h"
#include "framework/popup/PopupAnswer.h"

// Asks what a deck should be good at, and puts one together. It saves nothing.
class DeckRecommendPopup : public QZVPopupContentBase {
public:
    using SortOrder = DeckRecommendation::SortOrder;
    using CardIds = std::optional<std::vector<int>>;

    using QZVPopupContentBase::ShowAsync;

    // Nothing when the player cancels. `eventBonus` is null outside an event.
    Task<CardIds> ShowAsync(const EventSpecificBonusMaster* eventBonus);

private:
    Task<> OpenAsync(const EventSpecificBonusMaster* eventBonus);
    DeckRecommendation Wishes() const;

    Wired<Toggle[]> _orderToggles{this, "_orderToggles"};
    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};           // Each is named by its unit's id.
    Wired<Toggle[]> _attributeToggles{this, "_attributeToggles"}; // By attribute id.
    Wired<Toggle[]> _parameterToggles{this, "_parameterToggles"}; // By CardParameterType, with gaps.
    PopupAnswer<CardIds> _answer{this};
};
