#include "features/club/customize/ClubItemRecommender.h"

#include "core/Numbers.h"
#include "master/club/ClubItemMaster.h"
#include "shared/Player.h"

using Shared::Objects::Card;
using Shared::Objects::ClubItem;

namespace {

bool IsFavoured(const ClubItemDetailMaster& detail, ClubItemPriorities priorities)
{
    using enum ClubItemTargetType;
    const auto targets = [&](ClubItemTargetType type, int id) {
        return detail.TargetType == type && detail.TargetId == id;
    };
    return (priorities.Unit >= 1 && targets(Unit, priorities.Unit))
           || (priorities.Attribute >= 1 && targets(Attribute, priorities.Attribute))
           || (priorities.Parameter >= 1 && targets(Parameter, priorities.Parameter - 1));
}

int PowerWithItem(const ClubItemDetailMaster& detail, const std::vector<std::shared_ptr<Card>>& cards)
{
    int power = 0;
    for (const auto& card : cards) {
        const CardParameters parameters = card->GetParameters();
        for (int index = 0; index < std::ssize(parameters); ++index) {
            const float factor = detail.GetEffectValue(card->Master(), index) * 0.01f + 1;
            power += Truncate(factor * static_cast<float>(parameters[index]));
        }
    }
    return power;
}

} // namespace

void ClubItemRecommender::Calculate(const std::vector<std::shared_ptr<Card>>& cards, OrderedMap<int, int>& result,
                                    ClubItemPriorities priorities, bool withEnded)
{
    OrderedMap<int, std::vector<const ClubItem*>> itemsBySpot;
    std::vector<const ClubItem*> backgrounds;
    for (const auto& [id, item] : Player::Data->Inventory.ClubItems) {
        if (!item->IsKnown() || !item->GetDetail() || !(withEnded || item->Master()->IsValidTerm()))
            continue;
        const int spot = item->Master()->SpotPrimaryKey;
        (spot == ClubItemSpotMaster::BackgroundId ? backgrounds : itemsBySpot[spot]).push_back(item.get());
    }

    std::multiset<int> chosenGroups;
    for (const auto& [spot, items] : itemsBySpot) {
        const ClubItem* best = std::ranges::max(items, {}, [&](const ClubItem* item) {
            const ClubItemDetailMaster& detail = *item->GetDetail();
            return std::pair(IsFavoured(detail, priorities), PowerWithItem(detail, cards));
        });
        result[spot] = best->Id;
        if (spot == ClubItemSpotMaster::LeftDiskId)
            result[ClubItemSpotMaster::RightDiskId] = best->Id;
        chosenGroups.insert(best->Master()->GroupId);
    }

    // Recommends the background of the set to which most of the other recommended items belong.
    const auto votesFor = [&](const ClubItem* item) { return chosenGroups.count(item->Master()->GroupId); };
    const auto background = std::ranges::max_element(backgrounds, {}, votesFor);
    if (background != backgrounds.end() && votesFor(*background) > 0)
        result[ClubItemSpotMaster::BackgroundId] = (*background)->Id;
}
