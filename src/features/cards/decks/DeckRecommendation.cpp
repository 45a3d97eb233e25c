#include "features/cards/decks/DeckRecommendation.h"

#include "features/cards/OwnedCards.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventBonusMasters.h"
#include "shared/Player.h"
#include "ui/extensions/EnumerableExtensions.h"

using namespace Shared::Objects;

std::vector<int> DeckRecommendation::CardIds() const
{
    std::vector<int> cardIds;
    std::set<int> characters;
    const auto fillUpTo = [&](int count, auto rankOf) {
        for (const auto& card : EnumerableExtensions::OrderBy(OwnedCards(), rankOf, SortDirection::Descending))
            if (std::ssize(cardIds) < count && characters.insert(card->Master()->CharacterPrimaryKey).second)
                cardIds.push_back(card->Id);
    };
    fillUpTo(Deck::MainCardInDeckCount,
             [this](const auto& card) { return std::pair(ScoreOf(*card), card->GetParameter(ParameterType)); });
    fillUpTo(Player::GetMaxDeckCardNum(), [this](const auto& card) { return card->GetParameter(ParameterType); });
    return cardIds;
}

int DeckRecommendation::ScoreOf(const Card& card) const
{
    const auto worthOf = [this](SortOrder wish) { return wish == Order ? 2 : 1; };
    const CardMaster* master = card.Master();
    int score = 0;
    if (master->Character()->UnitPrimaryKey == UnitId)
        score += worthOf(SortOrder::Unit);
    if (master->AttributePrimaryKey == AttributeId)
        score += worthOf(SortOrder::Attribute);
    if (Order == SortOrder::EventBonus && EventBonus)
        score += EventBonus->GetPointBonusPercent(master);
    return score;
}
