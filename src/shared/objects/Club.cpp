#include "shared/objects/Club.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/club/ClubItemMaster.h"

const EnumTable& DescribeEnum(ClubItemEffectType)
{
    using enum ClubItemEffectType;
    static const EnumTable table{
        {Normal, "Normal"},
        {Special, "Special"},
    };
    return table;
}

namespace Shared::Objects {

const RecordTable<ClubItem>& ClubItem::Describe()
{
    static const RecordTable<ClubItem> table{
        "ClubItem",
        {0, "Id", &ClubItem::Id},
        {1, "Level", &ClubItem::Level},
        {2, "EffectType", &ClubItem::EffectType},
    };
    return table;
}

const RecordTable<ClubDeck>& ClubDeck::Describe()
{
    static const RecordTable<ClubDeck> table{
        "ClubDeck",
        {0, "DeckId", &ClubDeck::DeckId},
        {1, "Name", &ClubDeck::Name},
        {2, "ItemIds", &ClubDeck::ItemIds},
    };
    return table;
}

const RecordTable<Club>& Club::Describe()
{
    static const RecordTable<Club> table{
        "Club",
        {0, "Items", &Club::Items},
        {1, "FormationId", &Club::FormationId},
    };
    return table;
}

std::shared_ptr<ClubItem> ClubItem::CreatePerfectClubItem(int id, bool useSpecialEffect)
{
    auto item = std::make_shared<ClubItem>();
    item->Id = id;
    for (const ClubItemDetailMaster* detail : ClubItemDetailMaster::GetList()) {
        if (detail->Id == item->Master()->DetailId)
            item->Level = std::max(item->Level, detail->Level);
    }
    if (useSpecialEffect && item->CanUseSpecialEffect())
        item->EffectType = ClubItemEffectType::Special;
    return item;
}

const ClubItemMaster* ClubItem::Master() const
{
    if (!CachedMaster || CachedMaster->Id != Id)
        CachedMaster = ClubItemMaster::Get(Id);
    return CachedMaster;
}

bool ClubItem::IsKnown() const
{
    return ClubItemMaster::GetOrDefault(Id) != nullptr;
}

void ClubItem::ClearMasterCache()
{
    CachedMaster = nullptr;
}

const ClubItemDetailMaster* ClubItem::GetDetail() const
{
    return Master()->GetDetail(Level);
}

bool ClubItem::HasNextLevel() const
{
    return Master()->GetDetail(Level + 1) != nullptr;
}

bool ClubItem::CanUseSpecialEffect() const
{
    return Level >= ClubItemMaster::SpecialEffectMinimumLevel;
}

const OrderedMap<int, int>& ClubDeck::ValidItemIds()
{
    for (const int spotId : ItemIds.Keys()) {
        if (!ClubItemMaster::Get(ItemIds.at(spotId))->IsValidTerm())
            ItemIds.erase(spotId);
    }
    return ItemIds;
}

std::string ClubDeck::ThumbnailFilePath() const
{
    return Format("deck_thumbnails/{0}.png", DeckId);
}

} // namespace Shared::Objects
