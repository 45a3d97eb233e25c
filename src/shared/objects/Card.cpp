#include "shared/objects/Card.h"

#include "core/Format.h"
#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "shared/consts/CharacterRankConsts.h"

const EnumTable& DescribeEnum(CardIllustType)
{
    using enum CardIllustType;
    static const EnumTable table{
        {Normal, "Normal", "限界突破前"},
        {LimitBreak, "LimitBreak", "限界突破後"},
        {MaxLimitBreak, "MaxLimitBreak", "最大限界突破後"},
    };
    return table;
}

const EnumTable& DescribeEnum(CardParameterType)
{
    using enum CardParameterType;
    static const EnumTable table{
        {AcquisitionDate, "AcquisitionDate", "入手順"},
        {Rarity, "Rarity", "稀有度"},
        {CardLevel, "CardLevel", "等級"},
        {Affection, "Affection", "親密度"},
        {TotalValue, "TotalValue", "總合力"},
        {Param0, "Param0", "Heart"},
        {Param1, "Param1", "Technical"},
        {Param2, "Param2", "Physical"},
        {SkillLevel, "SkillLevel", "技能等級"},
        {SkillName, "SkillName", "技能名"},
        {CharacterId, "CharacterId", "角色"},
        {StackCount, "StackCount", "特訓回數"},
    };
    return table;
}

namespace Shared::Objects {

const EnumTable& DescribeEnum(CardIconTextureSize)
{
    using enum CardIconTextureSize;
    static const EnumTable table{
        {Normal, "Normal"},
        {Big, "Big"},
    };
    return table;
}

const RecordTable<Card>& Card::Describe()
{
    static const RecordTable<Card> table{
        "Card",
        {0, "Id", &Card::Id},
        {1, "Level", &Card::Level},
        {2, "LimitBreakCount", &Card::LimitBreakCount},
        {3, "SkillLevel", &Card::SkillLevel},
        {4, "IllustType", &Card::IllustType},
        {5, "Affection", &Card::Affection},
        {6, "AcquisitionDate", &Card::AcquisitionDate},
        {7, "StackCount", &Card::StackCount},
    };
    return table;
}

std::shared_ptr<Card> Card::CreatePerfectCard(int id, CardIllustType illustType)
{
    const CardMaster* master = CardMaster::Get(id);
    auto card = std::make_shared<Card>();
    card->Id = id;
    card->Level.Value = master->Rarity()->MaxLevels.at(master->Rarity()->MaxLevels.size() - 1);
    card->LimitBreakCount = master->MaxLimitBreakCount();
    card->SkillLevel.Value = master->MaxSkillExpMaster()->Level;
    card->StackCount = master->MaxStackCount();
    if (card->LimitBreakCount > 0)
        card->IllustType =
            master->RarityPrimaryKey < SpecialIllustMinimumRareLevel ? CardIllustType::LimitBreak : illustType;
    return card;
}

const CardMaster* Card::Master() const
{
    if (!CachedMaster || CachedMaster->Id != Id)
        CachedMaster = CardMaster::Get(Id);
    return CachedMaster;
}

bool Card::IsKnown() const
{
    return CachedMaster || CardMaster::GetOrDefault(Id);
}

void Card::ClearMasterCache()
{
    CachedMaster = nullptr;
}

int Card::MaxLevel() const
{
    return Master()->Rarity()->MaxLevels.at(LimitBreakCount);
}

bool Card::CanLevelUp() const
{
    return Level.Value < MaxLevel();
}

bool Card::CanLimitBreak() const
{
    return Level.Value == MaxLevel() && LimitBreakCount < Master()->MaxLimitBreakCount();
}

bool Card::CanSkillLevelUp() const
{
    return SkillLevel.Value < Master()->MaxSkillExpMaster()->Level;
}

bool Card::IsMaxParameter(CardParameterType type) const
{
    switch (type) {
    case CardParameterType::CardLevel:
        return !CanLevelUp();
    case CardParameterType::SkillLevel:
        return !CanSkillLevelUp();
    case CardParameterType::TotalValue:
    case CardParameterType::Param0:
    case CardParameterType::Param1:
    case CardParameterType::Param2:
        return !CanLevelUp() && LimitBreakCount >= Master()->MaxLimitBreakCount();
    default:
        return false;
    }
}

int Card::PassiveSkillLevel() const
{
    return Master()->PassiveSkill()->Type <= PassiveSkillType::None ? 0 : StackCount + 1;
}

float Card::GetPassiveSkillValue() const
{
    const int maxStackCount = Master()->MaxStackCount();
    if (maxStackCount == 0)
        return 0;
    const PassiveSkillMaster* skill = Master()->PassiveSkill();
    return Lerp(skill->MinValue, skill->MaxValue, static_cast<float>(StackCount) / static_cast<float>(maxStackCount));
}

bool Card::IsCharacterRankTarget() const
{
    return Consts::CharacterRankConsts::IsCharacterRankTarget(Affection);
}

int Card::GetCharacterRankValue() const
{
    return Consts::CharacterRankConsts::CalculateCharacterRank(Affection, Level.Value, SkillLevel.Value,
                                                               PassiveSkillLevel());
}

LevelToExp Card::LevelToExp() const
{
    return [maxLevel = MaxLevel()](int level) {
        const CardExpMaster* row = level <= maxLevel ? CardExpMaster::GetOrDefault(level) : nullptr;
        return row ? std::optional(row->TotalExp) : std::nullopt;
    };
}

LevelToExp Card::SkillLevelToExp() const
{
    return [rarityId = Master()->RarityPrimaryKey](int level) {
        const SkillExpMaster* row = SkillExpMaster::GetOrDefault({level, rarityId});
        return row ? std::optional(row->TotalExp) : std::nullopt;
    };
}

CardParameters Card::GetParameters(CardParameters parameterLevels) const
{
    return Master()->GetParameters(Level.Value, LimitBreakCount, StackCount, parameterLevels);
}

int Card::DuplicateCardCount() const
{
    const int* count = Player::Data->Inventory.DuplicateCards.Find(Id);
    return count ? *count : 0;
}

bool Card::HasDuplicateCard() const
{
    return DuplicateCardCount() > 0;
}

bool Card::CanStack() const
{
    if (StackCount >= Master()->MaxStackCount())
        return false;
    if (HasDuplicateCard())
        return true;
    const StockMaster* stock = Master()->GetCommonCardStackStock();
    return stock && Player::GetStockNum(stock->Id) >= stock->ConsumeAmount;
}

CardParameters Card::GetParameters() const
{
    return GetParameters(
        IParameterCalculableExtensions::GetParameterRawLevels(*Player::Data, Master()->CharacterPrimaryKey));
}

Card::ParameterValue Card::GetParameter(CardParameterType type) const
{
    switch (type) {
    case CardParameterType::AcquisitionDate:
        return AcquisitionDate;
    case CardParameterType::Rarity:
        return Master()->RarityPrimaryKey;
    case CardParameterType::CardLevel:
        return Level.Value;
    case CardParameterType::Affection:
        return Affection;
    case CardParameterType::TotalValue: {
        const auto [heart, technical, physical] = GetParameters();
        return heart + technical + physical;
    }
    case CardParameterType::Param0:
        return GetParameters()[0];
    case CardParameterType::Param1:
        return GetParameters()[1];
    case CardParameterType::Param2:
        return GetParameters()[2];
    case CardParameterType::SkillLevel:
        return SkillLevel.Value;
    case CardParameterType::SkillName:
        return Master()->SkillName;
    case CardParameterType::CharacterId:
        return Master()->CharacterPrimaryKey;
    case CardParameterType::StackCount:
        return StackCount;
    }
    throw std::invalid_argument("Unsupported type: " + EnumName(type));
}

EpisodeStatus Card::GetEpisodeStatus() const
{
    if (!EpisodeMaster::GetOrDefault({EpisodeCategory::Card, Id}))
        return EpisodeStatus::HasNoEpisode;
    const CardAffectionRewardMaster* unlock = Master()->GetEpisodeRewardMaster();
    if (unlock && Affection < unlock->Affection)
        return EpisodeStatus::Locked;
    // The server lists a card's episode only after the player has read it.
    const bool isListed = Player::Data && std::ranges::any_of(Player::Data->Episodes, [this](const Episode& episode) {
                              return episode.Category == EpisodeCategory::Card && episode.Id == Id;
                          });
    return isListed ? EpisodeStatus::ReadCompleted : EpisodeStatus::Unlocked;
}

CardIllustType Card::GetNextIllustType() const
{
    const int maxCount = Master()->MaxLimitBreakCount();
    if (Master()->Rarity()->HasOnlyUpgradedIllust()) {
        if (LimitBreakCount < maxCount || IllustType == CardIllustType::MaxLimitBreak)
            return CardIllustType::LimitBreak;
    } else if (IllustType == CardIllustType::Normal) {
        return LimitBreakCount >= 1 ? CardIllustType::LimitBreak : CardIllustType::Normal;
    }
    const bool hasSpecial = Master()->RarityPrimaryKey >= SpecialIllustMinimumRareLevel && LimitBreakCount == maxCount;
    return hasSpecial && IllustType == CardIllustType::LimitBreak ? CardIllustType::MaxLimitBreak
                                                                  : CardIllustType::Normal;
}

float Card::GetCardIllustFocusDistance(IllustFocusType type) const
{
    const std::vector<float>& distances =
        type == IllustFocusType::HeadY ? Master()->CardIllustHeadDistanceY : Master()->CardIllustCenterDistanceX;
    return At(distances, distances.size() >= 2 && IllustType != CardIllustType::Normal ? 1 : 0);
}

std::string Card::GetTexturePathOption() const
{
    return IllustType != CardIllustType::Normal || Master()->Rarity()->HasOnlyUpgradedIllust() ? "1" : "0";
}

std::string Card::GetTexturePath(std::string_view prefix, int id, std::optional<std::string> option,
                                 std::string_view extension) const
{
    return Format("ondemand/{0}/{0}_{1:000000000}_{2}{3}", prefix, id == 0 ? Id : id,
                  option ? *option : GetTexturePathOption(), extension);
}

std::string Card::GetCardImagePath() const
{
    return GetTexturePath("card_chara", 0, {}, ".jpg");
}

std::string Card::GetIconImagePath(CardIconTextureSize size) const
{
    return GetTexturePath(size == CardIconTextureSize::Big ? "card_bigIcon" : "card_icon", 0, {}, ".jpg");
}

std::string Card::GetTransparentImagePath() const
{
    return Format("card_chara_transparent_{0:000000000}_{1}", Id, GetTexturePathOption());
}

std::string Card::GetSDImagePath(SDPose pose, int clothId, bool isDj)
{
    return Format("ondemand/sd_card_chara/sd_card_chara_{0:000000000}_{1:00}.png", clothId,
                  static_cast<int>(pose) + (isDj ? 10 : 0));
}

} // namespace Shared::Objects
