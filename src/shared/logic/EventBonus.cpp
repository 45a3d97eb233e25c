#include "shared/logic/EventBonus.h"

#include "master/events/EventBonusMasters.h"
#include "shared/objects/Card.h"
#include "shared/objects/Deck.h"

namespace Shared::Logic {

int CardBonusPercentOf(int eventId, const std::vector<std::shared_ptr<Objects::Card>>& cards)
{
    const auto* bonus = EventSpecificBonusMaster::GetOrDefault(eventId);
    int percent = 0;
    for (int index = 0; bonus && index < std::min<int>(cards.size(), Objects::Deck::MainCardInDeckCount); ++index)
        percent += bonus->GetPointBonusPercent(cards[index]->Master());
    return percent;
}

} // namespace Shared::Logic
