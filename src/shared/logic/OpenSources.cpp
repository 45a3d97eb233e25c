#include "shared/logic/OpenSources.h"

#include "master/events/EventMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/quests/QuestMaster.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/DateTimeHelper.h"

using Orvel::Extensions::GetOrDefault;

bool OpenSources::Include(const EventMaster* event) const
{
    return EventMasterExtensions::IsPointAggregateTerm(event);
}

bool OpenSources::Include(const GachaMaster* gacha) const
{
    const Date* ownEnd = GachaEnds.Find(gacha->Id);
    return gacha->IsValidTerm() && !(ownEnd && *ownEnd < DateTimeHelper::Now());
}

bool OpenSources::Include(const ExchangeItemMaster* offer) const
{
    const bool isLimited = offer->ExchangeCount > 0 && offer->ResetType == DateSelectCategory::None;
    return offer->IsValidTerm() && !(isLimited && GetOrDefault(Exchanged, offer->Id) >= offer->ExchangeCount);
}

bool OpenSources::IncludeFirstRewardsOf(const QuestBlockMaster* block) const
{
    const auto map = std::ranges::find(Quests, block->MapPrimaryKey, &Shared::Services::QuestMapStatus::Id);
    return map == Quests.end() || map->ClearedOrder < block->Order;
}
