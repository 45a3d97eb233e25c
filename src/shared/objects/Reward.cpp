#include "shared/objects/Reward.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/CommonTexts.h"

const EnumTable& DescribeEnum(RewardCategory)
{
    using enum RewardCategory;
    static const EnumTable table{
        {Stock, "Stock", "道具"},
        {Card, "Card", "卡片"},
        {ClubItem, "ClubItem", "俱樂部道具"},
        {Music, "Music", "樂曲"},
        {Stamp, "Stamp", "貼圖"},
        {Honor, "Honor", "稱號"},
        {Episode, "Episode", "Episode解放"},
        {Movie, "Movie", "樂曲MV"},
        {DuplicateCard, "DuplicateCard", "重複卡片"},
    };
    return table;
}

namespace Shared::Objects {

const RecordTable<Reward>& Reward::Describe()
{
    static const RecordTable<Reward> table{
        "Reward",
        {0, "Category", &Reward::Category},
        {1, "Id", &Reward::Id},
        {2, "Num", &Reward::Num},
    };
    return table;
}

const RecordTable<Present>& Present::Describe()
{
    static const RecordTable<Present> table{
        "Present",
        {0, "Id", &Present::Id},
        {1, "Message", &Present::Message},
        {2, "Reward", &Present::Reward},
        {3, "CreatedAt", &Present::CreatedAt},
        {4, "ReceivedAt", &Present::ReceivedAt},
    };
    return table;
}

// Returns the name with the item's spot in front. In the tables, the items for the turntables belong to the left spot,
// whose name ends in "L". They fit on both turntables, so the "L" is removed.
static std::string ClubItemName(const ClubItemMaster* item)
{
    const std::string& spot = item->Spot()->Name;
    return "[" + spot.substr(0, spot.find_last_not_of('L') + 1) + "]" + item->Name;
}

std::string Reward::Name() const
{
    switch (Category) {
    case RewardCategory::Stock:
        if (NeedsPrefixFreeDiamond && Id == StockMaster::FreeDiamondId)
            return GetText(CommonTextType::FreeDiamond);
        return StockMaster::Get(Id)->Name;
    case RewardCategory::Card:
        return CardMaster::Get(Id)->GetCardAndCharacterName();
    case RewardCategory::ClubItem:
        return ClubItemName(ClubItemMaster::Get(Id));
    case RewardCategory::Music:
    case RewardCategory::Movie: {
        // Before the song's term, its name is hidden. After the term, the name is shown, although
        // GetNameOrHiddenString() would hide it. The condition is false only after the term.
        const MusicMaster* music = MusicMaster::Get(Id);
        return music->IsValidTermForceShow(true) ? music->GetNameOrHiddenString() : music->Name;
    }
    case RewardCategory::Stamp:
        return StampMaster::Get(Id)->Name;
    case RewardCategory::Honor:
        return Format(CommonTextType::HonorIs, HonorMaster::Get(Id)->Name);
    case RewardCategory::Episode:
        return EpisodeMaster::Get({EpisodeCategory, Id})->Title;
    case RewardCategory::DuplicateCard:
        return CardMaster::Get(Id)->GetCardStackItemName();
    }
    return GetText(CommonTextType::MysteriousReward);
}

std::string Reward::NameAndNum() const
{
    try {
        return Num >= 2 ? Format("{0}x{1}", Name(), Num) : Name();
    } catch (const MasterNotFoundError&) {
        return GetText(CommonTextType::MysteriousReward);
    }
}

} // namespace Shared::Objects
