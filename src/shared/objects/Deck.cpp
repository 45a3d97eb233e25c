#include "shared/objects/Deck.h"

#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"

namespace Shared::Objects {

const RecordTable<Deck>& Deck::Describe()
{
    static const RecordTable<Deck> table{
        "Deck",
        {0, "DeckId", &Deck::DeckId},
        {1, "Name", &Deck::Name},
        {2, "CardIds", &Deck::CardIds},
    };
    return table;
}

int Deck::GetMaxDeckSupportCardNum(int playerLevel)
{
    return UserExpMaster::Get(playerLevel)->DeckSupportCardNum;
}

int Deck::GetMaxDeckCardNum(int playerLevel)
{
    return MainCardInDeckCount + GetMaxDeckSupportCardNum(playerLevel);
}

std::vector<int> Deck::MainCardIds() const
{
    return {CardIds.begin(), CardIds.begin() + std::min<std::size_t>(CardIds.size(), MainCardInDeckCount)};
}

bool Deck::IsFilledMainCards() const
{
    return std::ranges::count_if(MainCardIds(), [](int id) { return id > 0; }) == MainCardInDeckCount;
}

std::vector<int> Deck::GetExpandedCardIds(int maxNumber) const
{
    if (maxNumber < std::ssize(CardIds))
        throw std::invalid_argument(fmt::format("A deck of {} slots does not fit into {}", CardIds.size(), maxNumber));
    std::vector<int> ids = CardIds;
    ids.resize(maxNumber);
    return ids;
}

Logic::DeckParameterDetail Deck::GetParameterDetail(IParameterCalculable& data,
                                                    const EventSpecificBonusMaster* bonusMaster,
                                                    const IParameterBonusMaster* otherBonusMaster) const
{
    std::vector<Logic::DeckParameterDetail::CardEntry> cards;
    for (int slot = 0; slot < std::ssize(CardIds); ++slot) {
        const std::shared_ptr<Card>* owned = data.GetCards().Find(CardIds[slot]);
        if (!owned)
            continue;
        const Card& card = **owned;
        const CardParameters levels =
            IParameterCalculableExtensions::GetParameterRawLevels(data, card.Master()->CharacterPrimaryKey);
        cards.push_back({card.Master(), card.GetParameters(levels), slot >= MainCardInDeckCount});
    }

    std::vector<const ClubItemDetailMaster*> effects;
    for (const auto& [spotId, item] : data.GetClubEffectItems()) {
        if (const ClubItemDetailMaster* effect = item->GetDetail())
            effects.push_back(effect);
    }

    return {cards, effects, bonusMaster, otherBonusMaster};
}

Logic::DeckParameterDetail Deck::GetParameterDetail(IParameterCalculable& data, const EventMaster* eventMaster,
                                                    const IParameterBonusMaster* otherBonusMaster) const
{
    return GetParameterDetail(data, EventSpecificBonusMaster::GetOrDefault(eventMaster ? eventMaster->Id : 0),
                              otherBonusMaster);
}

} // namespace Shared::Objects
