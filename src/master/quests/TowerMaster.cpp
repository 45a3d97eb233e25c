#include "master/quests/TowerMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "shared/helpers/CommonTexts.h"

static const MasterRegistration<TowerMaster> towerRegistration;
static const MasterRegistration<TowerStageMaster> towerStageRegistration;

const RecordTable<TowerMaster>& TowerMaster::Describe()
{
    static const RecordTable<TowerMaster> table{
        "TowerMaster",
        {0, "Id", &TowerMaster::Id},
        {1, "Name", &TowerMaster::Name},
        {2, "Category", &TowerMaster::Category},
        {3, "AvailableCharacterIds", &TowerMaster::AvailableCharacterIds},
        {4, "AvailableAttributeIds", &TowerMaster::AvailableAttributeIds},
        {5, "BonusCharacterIds", &TowerMaster::BonusCharacterIds},
        {6, "CharacterMatchParameterBonusPrimaryKey", &TowerMaster::CharacterMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {7, "BonusAttributeIds", &TowerMaster::BonusAttributeIds},
        {8, "AttributeMatchParameterBonusPrimaryKey", &TowerMaster::AttributeMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {9, "BonusCardIds", &TowerMaster::BonusCardIds},
        {10, "CardMatchParameterBonusesPrimaryKey", &TowerMaster::CardMatchParameterBonusesPrimaryKey,
         "ParameterBonusMaster"},
        {11, "StartDate", &TowerMaster::StartDate},
        {12, "EndDate", &TowerMaster::EndDate},
    };
    return table;
}

const ParameterBonusMaster* TowerMaster::CharacterMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(CharacterMatchParameterBonusPrimaryKey);
}

const ParameterBonusMaster* TowerMaster::AttributeMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(AttributeMatchParameterBonusPrimaryKey);
}

std::vector<const ParameterBonusMaster*> TowerMaster::CardMatchParameterBonuses() const
{
    return Follow<ParameterBonusMaster>(CardMatchParameterBonusesPrimaryKey);
}

const RecordTable<TowerStageMaster>& TowerStageMaster::Describe()
{
    static const RecordTable<TowerStageMaster> table{
        "TowerStageMaster",
        {0, "TowerPrimaryKey", &TowerStageMaster::TowerPrimaryKey, "TowerMaster"},
        {1, "Order", &TowerStageMaster::Order},
        {2, "Name", &TowerStageMaster::Name},
        {3, "MusicsPrimaryKey", &TowerStageMaster::MusicsPrimaryKey, "MusicMaster"},
        {4, "TargetScore", &TowerStageMaster::TargetScore},
        {5, "RewardsPrimaryKey", &TowerStageMaster::RewardsPrimaryKey, "RewardMaster"},
    };
    return table;
}

const TowerMaster* TowerStageMaster::Tower() const
{
    return Follow<TowerMaster>(TowerPrimaryKey);
}

std::vector<const MusicMaster*> TowerStageMaster::Musics() const
{
    return Follow<MusicMaster>(MusicsPrimaryKey);
}

std::vector<const RewardMaster*> TowerStageMaster::Rewards() const
{
    return Follow<RewardMaster>(RewardsPrimaryKey);
}

const ParameterBonusMaster* TowerMaster::GetCardMatchParameterBonus(int index) const
{
    const std::vector<const ParameterBonusMaster*> bonuses = CardMatchParameterBonuses();
    return bonuses.at(std::min<std::size_t>(index, bonuses.size() - 1));
}

void TowerMaster::GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const
{
    result = {};
    if (std::ranges::count(BonusCharacterIds, card->CharacterPrimaryKey) > 0)
        CharacterMatchParameterBonus()->AddBonus(result);
    if (std::ranges::count(BonusAttributeIds, card->AttributePrimaryKey) > 0)
        AttributeMatchParameterBonus()->AddBonus(result);
    if (const auto listed = std::ranges::find(BonusCardIds, card->Id); listed != BonusCardIds.end())
        GetCardMatchParameterBonus(static_cast<int>(listed - BonusCardIds.begin()))->AddBonus(result);
}

bool TowerMaster::IsAvailable(const CardMaster* master) const
{
    const auto admits = [](const std::vector<int>& ids, int id) {
        return ids.empty() || std::ranges::count(ids, id) > 0;
    };
    return admits(AvailableCharacterIds, master->CharacterPrimaryKey)
           && admits(AvailableAttributeIds, master->AttributePrimaryKey);
}

std::string TowerMaster::GetBannerPath() const
{
    return Format("ondemand/Tower/Tower_banner_{0}.png", Id);
}

std::string TowerStageMaster::StageName() const
{
    return Name.empty() ? Format(CommonTextType::QuestStageNameFormat, Order) : Name;
}
