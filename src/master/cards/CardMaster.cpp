#include "master/cards/CardMaster.h"

#include "core/Format.h"
#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardGrowthMasters.h"
#include "master/cards/ParameterMasters.h"
#include "master/cards/RarityMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/WeightRandomTable.h"

static const MasterRegistration<CardMaster> cardRegistration;
static const MasterRegistration<CardDisplayMaster> cardDisplayRegistration;

const RecordTable<CardMaster>& CardMaster::Describe()
{
    static const RecordTable<CardMaster> table{
        "CardMaster",
        {0, "Id", &CardMaster::Id},
        {1, "RarityPrimaryKey", &CardMaster::RarityPrimaryKey, "RarityMaster"},
        {2, "CardName", &CardMaster::CardName},
        {3, "AttributePrimaryKey", &CardMaster::AttributePrimaryKey, "AttributeMaster"},
        {4, "CharacterPrimaryKey", &CardMaster::CharacterPrimaryKey, "CharacterMaster"},
        {5, "SkillParameterPrimaryKey", &CardMaster::SkillParameterPrimaryKey, "SkillMaster"},
        {6, "SkillName", &CardMaster::SkillName},
        {7, "MaxParameters", &CardMaster::MaxParameters},
        {8, "GachaMessage", &CardMaster::GachaMessage},
        {9, "ClothCardId", &CardMaster::ClothCardId},
        {10, "DebutOrder", &CardMaster::DebutOrder},
        {11, "CardIllustHeadDistanceY", &CardMaster::CardIllustHeadDistanceY},
        {12, "CardIllustCenterDistanceX", &CardMaster::CardIllustCenterDistanceX},
        {13, "StartDate", &CardMaster::StartDate},
        {14, "EndDate", &CardMaster::EndDate},
        {15, "PassiveSkillPrimaryKey", &CardMaster::PassiveSkillPrimaryKey, "PassiveSkillMaster"},
        {16, "GachaCardAttribute", &CardMaster::GachaCardAttribute},
    };
    return table;
}

const RarityMaster* CardMaster::Rarity() const
{
    return Follow<RarityMaster>(RarityPrimaryKey);
}

const AttributeMaster* CardMaster::Attribute() const
{
    return Follow<AttributeMaster>(AttributePrimaryKey);
}

const CharacterMaster* CardMaster::Character() const
{
    return Follow<CharacterMaster>(CharacterPrimaryKey);
}

const SkillMaster* CardMaster::SkillParameter() const
{
    return Follow<SkillMaster>(SkillParameterPrimaryKey);
}

const PassiveSkillMaster* CardMaster::PassiveSkill() const
{
    return Follow<PassiveSkillMaster>(PassiveSkillPrimaryKey);
}

const RecordTable<CardDisplayMaster>& CardDisplayMaster::Describe()
{
    static const RecordTable<CardDisplayMaster> table{
        "CardDisplayMaster",
        {0, "Id", &CardDisplayMaster::Id},
        {1, "GroupId", &CardDisplayMaster::GroupId},
        {2, "CardPrimaryKey", &CardDisplayMaster::CardPrimaryKey, "CardMaster"},
        {3, "CardType", &CardDisplayMaster::CardType},
        {4, "Rate", &CardDisplayMaster::Rate},
    };
    return table;
}

const CardMaster* CardDisplayMaster::Card() const
{
    return Follow<CardMaster>(CardPrimaryKey);
}

namespace {

bool Admits(int filter, int value)
{
    return filter == 0 || filter == value;
}

bool AppliesTo(const auto* row, const CardMaster& card)
{
    return Admits(row->AttributeId, card.AttributePrimaryKey) && Admits(row->CharacterId, card.CharacterPrimaryKey)
           && Admits(row->RarityId, card.RarityPrimaryKey);
}

// Returns the share of MaxParameters that a card has at a level. The share rises evenly from one level cap to the next.
float GrowthRate(const RarityMaster* rarity, int level, int limitBreakCount)
{
    const int lowLevel = limitBreakCount == 0 ? 1 : rarity->MaxLevels.at(limitBreakCount - 1);
    const int highLevel = rarity->MaxLevels.at(limitBreakCount);
    const float lowRate = limitBreakCount == 0 ? 0.5f : rarity->MaxLevelParameterRates.at(limitBreakCount - 1);
    const float highRate = rarity->MaxLevelParameterRates.at(limitBreakCount);
    if (highLevel == lowLevel)
        return highRate;
    return lowRate
           + (highRate - lowRate) * static_cast<float>(level - lowLevel) / static_cast<float>(highLevel - lowLevel);
}

} // namespace

int CardMaster::MaxLimitBreakCount() const
{
    return static_cast<int>(Rarity()->LimitBreakBonuses.size());
}

int CardMaster::MaxStackCount() const
{
    return static_cast<int>(Rarity()->CardStackBonuses.size());
}

const SkillExpMaster* CardMaster::MaxSkillExpMaster() const
{
    const auto rows =
        SkillExpMaster::Where([this](const SkillExpMaster* row) { return row->RarityId == RarityPrimaryKey; });
    if (rows.empty())
        throw std::runtime_error(fmt::format("Rarity {} has no skill levels", RarityPrimaryKey));
    return std::ranges::max(rows, {}, &SkillExpMaster::Level);
}

std::vector<const LimitBreakItemMaster*> CardMaster::GetLimitBreakItemMasters(int limitBreakCount) const
{
    return LimitBreakItemMaster::Where([&](const LimitBreakItemMaster* row) {
        return row->AttributePrimaryKey == AttributePrimaryKey && row->RarityPrimaryKey == RarityPrimaryKey
               && row->LimitBreakCount == limitBreakCount;
    });
}

std::vector<const CardStackItemMaster*> CardMaster::GetStackItemMasters(int stackCount) const
{
    return CardStackItemMaster::Where(
        [&](const CardStackItemMaster* row) { return Admits(row->StackCount, stackCount) && AppliesTo(row, *this); });
}

const StockMaster* CardMaster::GetCommonCardStackStock() const
{
    return StockMaster::FirstOrDefault([this](const StockMaster* stock) {
        return stock->Category == StockCategory::CardStack && stock->Rarity == RarityPrimaryKey && stock->IsValidTerm();
    });
}

CardParameters CardMaster::GetParameters(int level, int limitBreakCount, int stackCount,
                                         CardParameters parameterLevels) const
{
    const RarityMaster* rarity = Rarity();
    const float rate = GrowthRate(rarity, level, limitBreakCount);
    int limitBreakBonus = 0;
    for (int step = 0; step < limitBreakCount; ++step)
        limitBreakBonus += rarity->LimitBreakBonuses.at(step);

    CardParameters parameters{};
    for (int index = 0; index < std::ssize(parameters); ++index) {
        float value = rate * static_cast<float>(MaxParameters.at(index)) + static_cast<float>(limitBreakBonus);
        if (index == GetMaxParameterIndex()) {
            for (int step = 0; step < stackCount; ++step)
                value += static_cast<float>(rarity->CardStackBonuses.at(step));
        }
        parameters[index] =
            Truncate(value * (1 + ParameterLevelMaster::Get(parameterLevels[index])->EffectValue * 0.01f));
    }
    return parameters;
}

int CardMaster::GetMaxParameterIndex() const
{
    const int larger = MaxParameters.at(1) > MaxParameters.at(0) ? 1 : 0;
    return MaxParameters.at(2) > MaxParameters[larger] ? 2 : larger;
}

std::vector<const CardAffectionRewardMaster*> CardMaster::GetAffectionRewardMasters() const
{
    auto track = CardAffectionRewardMaster::Where(
        [this](const CardAffectionRewardMaster* row) { return AppliesTo(row, *this); });
    std::ranges::sort(track, {}, &CardAffectionRewardMaster::Id);
    return track;
}

const CardAffectionRewardMaster* CardMaster::GetEpisodeRewardMaster() const
{
    const auto track = GetAffectionRewardMasters();
    const auto step = std::ranges::find(track, RewardCategory::Episode, &CardAffectionRewardMaster::Category);
    return step == track.end() ? nullptr : *step;
}

std::string CardMaster::GetCardAndCharacterName() const
{
    return "[" + CardName + "]" + Character()->FullName;
}

std::string CardMaster::GetCardStackItemName() const
{
    return Format(CommonTextType::CardStackItemName, CardName, Character()->FirstName);
}

int CardMaster::GetClothCardId(bool useUserCloth) const
{
    if (useUserCloth && Player::Data) {
        if (const int* chosen = Player::Data->CharacterClothes.Find(CharacterPrimaryKey))
            return *chosen;
    }
    return ClothCardId != 0 ? ClothCardId : Id;
}

std::shared_ptr<Shared::Objects::Card> CardDisplayMaster::GetRandom(int groupId)
{
    const auto rows = Where([groupId](const CardDisplayMaster* row) { return row->GroupId == groupId; });
    if (rows.empty())
        return nullptr;
    const auto table = Shared::Logic::WeightRandomTableExtensions::CreateWeightRandomTable(rows, std::identity(),
                                                                                           &CardDisplayMaster::Rate);
    const CardDisplayMaster* picked = table.TotalWeight() > 0 ? table.Get(Random::Shared()) : rows.front();

    auto card = std::make_shared<Shared::Objects::Card>();
    card->Id = picked->CardPrimaryKey;
    card->IllustType = picked->CardType;
    return card;
}
