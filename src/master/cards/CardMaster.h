#pragma once

#include "master/MasterBase.h"
#include "master/cards/RarityMaster.h"
#include "master/cards/SkillMaster.h"
#include "master/characters/CharacterMaster.h"
#include "shared/objects/Card.h"
#include "shared/objects/CardParameters.h"

struct CardAffectionRewardMaster;
struct CardStackItemMaster;
struct EventMaster;
struct ExchangeMaster;
struct GachaMaster;
struct LimitBreakItemMaster;
struct QuestMapMaster;
struct SkillExpMaster;
struct StockMaster;

// Where a card can be had at present.
struct CardAcquisitionAreas {
    std::vector<const EventMaster*> Events;
    std::vector<const ExchangeMaster*> Exchanges;
    std::vector<const GachaMaster*> Gachas;
    std::vector<const QuestMapMaster*> QuestMaps;
};

// What is the same for everybody who owns a card. The player's own copy, with its level, is a Shared::Objects::Card.
struct CardMaster : MasterBase<int, CardMaster> {
    int Id = 0;
    int RarityPrimaryKey = 0;
    std::string CardName;
    int AttributePrimaryKey = 0;
    int CharacterPrimaryKey = 0;
    int SkillParameterPrimaryKey = 0;
    std::string SkillName;
    std::vector<int> MaxParameters;
    std::string GachaMessage;
    int ClothCardId = 0; // the card whose costume is shown; 0: its own
    int DebutOrder = 0;
    std::vector<float> CardIllustHeadDistanceY;   // for the normal illustration, then for the upgraded one
    std::vector<float> CardIllustCenterDistanceX; // likewise
    Date StartDate;
    Date EndDate;
    int PassiveSkillPrimaryKey = 0;
    int GachaCardAttribute = 0; // bits: the general pools of the gachas that the card belongs to

    const RarityMaster* Rarity() const;
    const AttributeMaster* Attribute() const;
    const CharacterMaster* Character() const;
    const SkillMaster* SkillParameter() const;
    const PassiveSkillMaster* PassiveSkill() const;

    int MaxLimitBreakCount() const;
    int MaxStackCount() const;
    const SkillExpMaster* MaxSkillExpMaster() const;
    // The items that the next limit break or stack costs. The argument is the card's count after it.
    std::vector<const LimitBreakItemMaster*> GetLimitBreakItemMasters(int limitBreakCount) const;
    std::vector<const CardStackItemMaster*> GetStackItemMasters(int stackCount) const;
    // The item that can be used instead of a duplicate of the card. Null when there is none for its rarity.
    const StockMaster* GetCommonCardStackStock() const;

    CardParameters GetParameters(int level, int limitBreakCount, int stackCount, CardParameters parameterLevels) const;
    // The index of the largest parameter; the first one when several are equal.
    int GetMaxParameterIndex() const;

    std::vector<const CardAffectionRewardMaster*> GetAffectionRewardMasters() const;
    // The affection reward that unlocks the card's episode, or null.
    const CardAffectionRewardMaster* GetEpisodeRewardMaster() const;

    std::string GetCardAndCharacterName() const;
    std::string GetCardStackItemName() const;
    // With `useUserCloth`, the costume that the player has chosen for the character comes before the card's own.
    int GetClothCardId(bool useUserCloth = true) const;

    CardAcquisitionAreas GetAcquisitionAreas() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardMaster>& Describe();
};

// An illustration that the title screen or an event's page may show.
struct CardDisplayMaster : MasterBase<int, CardDisplayMaster> {
    int Id = 0;
    int GroupId = 0;
    int CardPrimaryKey = 0;
    CardIllustType CardType{};
    int Rate = 0; // its weight when a card of the group is drawn

    const CardMaster* Card() const;

    // Draws a card from the group. Null when the group is empty.
    static std::shared_ptr<Shared::Objects::Card> GetRandom(int groupId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardDisplayMaster>& Describe();
};
