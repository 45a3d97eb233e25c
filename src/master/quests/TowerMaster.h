#pragma once

#include "master/IParameterBonusMaster.h"
#include "master/MasterBase.h"
#include "master/cards/ParameterMasters.h"
#include "master/items/RewardMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/objects/CardParameters.h"

struct CardMaster;

// A tower: a series of lives, one on each floor. Its row decides which cards may take part, and which cards get a
// bonus.
struct TowerMaster : MasterBase<int, TowerMaster>, IParameterBonusMaster {
    static constexpr int DeckSize = 16;

    int Id = 0;
    std::string Name;
    std::string Category;
    std::vector<int> AvailableCharacterIds; // empty: all characters may take part
    std::vector<int> AvailableAttributeIds; // empty: all attributes may take part
    std::vector<int> BonusCharacterIds;
    int CharacterMatchParameterBonusPrimaryKey = 0;
    std::vector<int> BonusAttributeIds;
    int AttributeMatchParameterBonusPrimaryKey = 0;
    std::vector<int> BonusCardIds;
    std::vector<int> CardMatchParameterBonusesPrimaryKey;
    Date StartDate;
    Date EndDate;

    const ParameterBonusMaster* CharacterMatchParameterBonus() const;
    const ParameterBonusMaster* AttributeMatchParameterBonus() const;
    std::vector<const ParameterBonusMaster*> CardMatchParameterBonuses() const;

    // The bonus for the card at this index of BonusCardIds. When there are fewer bonuses than cards, the last bonus
    // applies to all remaining cards.
    const ParameterBonusMaster* GetCardMatchParameterBonus(int index) const;
    void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const override;

    // Whether the card may take part.
    bool IsAvailable(const CardMaster* master) const;
    std::string GetBannerPath() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<TowerMaster>& Describe();
};

struct TowerStageMaster : MasterBase<std::tuple<int, int>, TowerStageMaster> {
    int TowerPrimaryKey = 0;
    int Order = 0;
    std::string Name;
    std::vector<int> MusicsPrimaryKey;
    int TargetScore = 0;
    std::vector<int> RewardsPrimaryKey;

    const TowerMaster* Tower() const;
    std::vector<const MusicMaster*> Musics() const;
    std::vector<const RewardMaster*> Rewards() const;

    std::string StageName() const;

    std::tuple<int, int> PrimaryKey() const { return {TowerPrimaryKey, Order}; }
    static const RecordTable<TowerStageMaster>& Describe();
};
