#include "shared/logic/DeckParameterDetail.h"

#include "core/Numbers.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/EventBonusMasters.h"
#include "shared/objects/Deck.h"

namespace Shared::Logic {

namespace {

// Returns `percent` per cent of the value, truncated. Floats are inexact, so 0.001 is added. Otherwise a result that
// should be a whole number could become the next lower one.
int PercentOf(int value, float percent)
{
    return Truncate(static_cast<float>(value) * 0.01f * percent + 0.001f);
}

float ClubPercent(std::span<const ClubItemDetailMaster* const> clubItems, const CardMaster* card, int parameterIndex)
{
    double sum = 0;
    for (const ClubItemDetailMaster* item : clubItems)
        sum += item->GetEffectValue(card, parameterIndex);
    return static_cast<float>(sum);
}

CardParameters BonusPercents(const IParameterBonusMaster* source, const CardMaster* card)
{
    CardParameters percents{};
    if (source)
        source->GetParameterBonusPercents(card, percents);
    return percents;
}

} // namespace

DeckParameterDetail::DeckParameterDetail(std::span<const CardEntry> cards,
                                         std::span<const ClubItemDetailMaster* const> clubItems,
                                         const EventSpecificBonusMaster* eventBonusMaster,
                                         const IParameterBonusMaster* otherBonusMaster)
{
    if (eventBonusMaster) {
        EventPointParameterId = eventBonusMaster->EventPointParameterBonusId;
        EventPointParameterRate = eventBonusMaster->EventPointParameterBonusRate;
    }

    const auto add = [this](int source, int parameterIndex, int amount) {
        Total += amount;
        Details[source] += amount;
        Parameters[parameterIndex] += amount;
        if (source != EventIndex && source != OtherBonusIndex)
            ParametersIgnoreEventBuff[parameterIndex] += amount;
    };

    for (const CardEntry& card : cards) {
        const CardParameters eventPercents = BonusPercents(eventBonusMaster, card.Master);
        const CardParameters otherPercents = BonusPercents(otherBonusMaster, card.Master);
        for (int index = 0; index < std::ssize(card.Parameters); ++index) {
            const int own = card.Parameters[index];
            if (card.IsSupport) {
                add(SupportIndex, index,
                    Truncate(Objects::Deck::SupportCardParameterMultiplier * static_cast<float>(own)));
                continue;
            }
            add(MainIndex, index, own);
            add(ClubItemIndex, index, PercentOf(own, ClubPercent(clubItems, card.Master, index)));
            add(EventIndex, index, PercentOf(own, static_cast<float>(eventPercents[index])));
            add(OtherBonusIndex, index, PercentOf(own, static_cast<float>(otherPercents[index])));
        }
    }
}

} // namespace Shared::Logic
