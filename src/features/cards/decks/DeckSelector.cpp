#include "features/cards/decks/DeckSelector.h"

#include "framework/ui/OnPress.h"
#include "shared/Player.h"
#include "shared/logic/LiveCalculator.h"

REGISTER_COMPONENT(DeckSelector);

void DeckSelector::Initialize(float gaugeMaxValue, const DeckPowerGauge::Marks& marks, std::vector<int> deckIds,
                              bool showEventParameterBonus, const IParameterBonusMaster* bonusMaster)
{
    SetData(std::move(deckIds));
    OnSelectChanged().Subscribe(this, [this](int index) {
        _leftMoveArrow->SetInteractable(index > 0);
        _rightMoveArrow->SetInteractable(index < std::ssize(Data()) - 1);
    });
    OnPress(this, _leftMoveArrow, [this] { Select(CurrentIndex() - 1); }, OutgameSE::Select);
    OnPress(this, _rightMoveArrow, [this] { Select(CurrentIndex() + 1); }, OutgameSE::Select);

    _deckView->Initialize(true, Player::Data, showEventParameterBonus, bonusMaster);
    _deckView->InitializeGauge(gaugeMaxValue, marks);
}

void DeckSelector::InitializeForLive(std::vector<int> deckIds, bool showEventParameterBonus,
                                     const IParameterBonusMaster* bonusMaster)
{
    using Shared::Logic::LiveCalculator;
    constexpr float GaugeMaximum = 210'000;

    DeckPowerGauge::Marks marks;
    for (const ScoreRank rank : EnumValues<ScoreRank>()) {
        const float multiplier = LiveCalculator::ScoreRankMultipliers[std::to_underlying(rank)];
        marks.emplace_back(multiplier * LiveCalculator::GaugeMultiplier, EnumName(rank));
    }
    Initialize(GaugeMaximum, marks, std::move(deckIds), showEventParameterBonus, bonusMaster);
}

void DeckSelector::ShowDeck(int deckId)
{
    Select(static_cast<int>(std::ranges::find(Data(), deckId) - Data().begin()));
    _deckView->ShowDeck(Player::Data->UserDecks.at(deckId));
}
