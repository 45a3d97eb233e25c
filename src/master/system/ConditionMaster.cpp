#include "master/system/ConditionMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/characters/CharacterMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/helpers/DateTimeHelper.h"

static const MasterRegistration<ConditionMaster> conditionRegistration;

const EnumTable& DescribeEnum(ConditionCategory)
{
    using enum ConditionCategory;
    static const EnumTable table{
        {None, "None", "無"},
        {UserLevel, "UserLevel", "等級"},
        {UnitLevel, "UnitLevel", "組合等級"},
        {ClubItem, "ClubItem", "俱樂部道具"},
        {Story, "Story", "故事閱讀"},
        {EventPoint, "EventPoint", "活動Point"},
        {CharacterRank, "CharacterRank", "角色等級"},
        {Unreleased, "Unreleased", "無法解放"},
    };
    return table;
}

const RecordTable<ConditionMaster>& ConditionMaster::Describe()
{
    static const RecordTable<ConditionMaster> table{
        "ConditionMaster",
        {0, "Id", &ConditionMaster::Id},
        {1, "Category", &ConditionMaster::Category},
        {2, "Value", &ConditionMaster::Value},
    };
    return table;
}

static int UnitLevelOf(int unitId)
{
    return Orvel::Extensions::GetOrDefault(Player::Data->UnitLevels, unitId).Value;
}

static bool OwnsClubItem(int itemId, int minimumLevel)
{
    const auto item = Orvel::Extensions::GetOrDefault(Player::Data->Inventory.ClubItems, itemId);
    return item && item->Level >= minimumLevel;
}

// Whether the item has been withdrawn. Players can no longer get such an item, so a condition that asks for it counts
// as met.
static bool IsWithdrawn(int clubItemId)
{
    const ClubItemMaster* item = ClubItemMaster::GetOrDefault(clubItemId);
    return !item || item->EndDate < DateTimeHelper::Now();
}

// Whether the condition asks for the unit, club item or character with the id 0. This id stands for none, so such a
// condition asks for nothing, and is always met.
static bool NamesNothing(const ConditionMaster& condition)
{
    using enum ConditionCategory;
    return (condition.Category == UnitLevel || condition.Category == ClubItem || condition.Category == CharacterRank)
           && !condition.Value.empty() && condition.Value[0] == 0;
}

bool ConditionMaster::IsSatisfied(int eventPoint) const
{
    if (!Player::Data)
        return false;
    if (NamesNothing(*this))
        return true;

    const bool isPair = Value.size() >= 2;
    switch (Category) {
    case ConditionCategory::None:
        return true;
    case ConditionCategory::UserLevel:
        return !Value.empty() && Player::Data->Profile->Level.Value >= Value[0];
    case ConditionCategory::UnitLevel:
        return isPair && UnitLevelOf(Value[0]) >= Value[1];
    case ConditionCategory::ClubItem:
        return isPair && (OwnsClubItem(Value[0], Value[1]) || IsWithdrawn(Value[0]));
    case ConditionCategory::Story:
        return isPair && Player::IsEpisodeRead(static_cast<EpisodeCategory>(Value[0]), Value[1]);
    case ConditionCategory::EventPoint:
        return isPair && eventPoint >= Value[1];
    case ConditionCategory::CharacterRank:
        return isPair && Player::GetCharacterRank(Value[0]) >= Value[1];
    default:
        return false;
    }
}

std::string ConditionMaster::Expression() const
{
    if (NamesNothing(*this))
        return {};

    switch (Category) {
    case ConditionCategory::UserLevel:
        return Format(CommonTextType::PlayerRankAbove, Value.at(0));
    case ConditionCategory::UnitLevel:
        return Format(CommonTextType::UnitRankAbove, UnitMaster::Get(Value.at(0))->Name, Value.at(1));
    case ConditionCategory::ClubItem:
        return Format(CommonTextType::ClubItemLevelAbove, ClubItemMaster::Get(Value.at(0))->Name, Value.at(1));
    case ConditionCategory::Story:
        return Format(CommonTextType::ReadEpisodeOf,
                      EpisodeMaster::Get({static_cast<EpisodeCategory>(Value.at(0)), Value.at(1)})->Title);
    case ConditionCategory::EventPoint:
        return Format(CommonTextType::EventPointAbove, Value.at(1));
    case ConditionCategory::CharacterRank:
        return Format(CommonTextType::CharacterRankAbove, CharacterMaster::Get(Value.at(0))->FullName, Value.at(1));
    case ConditionCategory::Unreleased:
        return GetText(CommonTextType::ComingSoon);
    default:
        return {};
    }
}
