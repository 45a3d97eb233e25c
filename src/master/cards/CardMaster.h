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

// Where players can get a card at present.
struct CardAcquisitionAreas {
    std::vector<const EventMaster*> Events;
    std::vector<const ExchangeMaster*> Exchanges;
    std::vector<const GachaMaster*> Gachas;
    std::vector<const QuestMapMaster*> QuestMaps;
};

// The data of a card that are the same for all players. A player's own copy, with its level, is a
// Shared::Objects::Card.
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
    int ClothCardId = 0; // another card, whose costume this card shows; 0: the card has its own costume
    int DebutOrder = 0;
    // how far the chin is above the centre, as a share of half the picture's height; one value for the normal
    // illustration, one for the upgraded one
    std::vector<float> CardIllustHeadDistanceY;
    // how far the face is to the right of the centre, as a share of half the picture's width; one value for the normal
    // illustration, one for the upgraded one
    std::vector<float> CardIllustCenterDistanceX;
    Date StartDate;
    Date EndDate;
    int PassiveSkillPrimaryKey = 0;
    // bits; a card is in a gacha's general pool only if it has all bits of GachaMaster::GachaCardAttribute
    int GachaCardAttribute = 0;

    const RarityMaster* Rarity() const;
    const AttributeMaster* Attribute() const;
    const CharacterMaster* Character() const;
    const SkillMaster* SkillParameter() const;
    const PassiveSkillMaster* PassiveSkill() const;

    int MaxLimitBreakCount() const;
    int MaxStackCount() const;
    const SkillExpMaster* MaxSkillExpMaster() const;
    // The items that a limit break or a stacking costs. The argument is the LimitBreakCount or StackCount that the card
    // will have afterwards, so it is 1 for the first limit break.
    std::vector<const LimitBreakItemMaster*> GetLimitBreakItemMasters(int limitBreakCount) const;
    std::vector<const CardStackItemMaster*> GetStackItemMasters(int stackCount) const;
    // The common item that can be used for stacking in place of a spare copy. Null when the card's rarity has none.
    const StockMaster* GetCommonCardStackStock() const;

    CardParameters GetParameters(int level, int limitBreakCount, int stackCount, CardParameters parameterLevels) const;
    // The index of the largest parameter; the first one when several are equal.
    int GetMaxParameterIndex() const;

    std::vector<const CardAffectionRewardMaster*> GetAffectionRewardMasters() const;
    // The affection reward that unlocks the card's episode, or null.
    const CardAffectionRewardMaster* GetEpisodeRewardMaster() const;

    std::string GetCardAndCharacterName() const;
    std::string GetCardStackItemName() const;
    // Returns the id of the card whose costume this card's character wears. With `useUserCloth`, this is the costume
    // that the player has chosen for the character, if there is one. Otherwise, it is the costume that belongs to this
    // card.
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
    int Rate = 0; // the weight of the row when GetRandom() chooses a card

    const CardMaster* Card() const;

    // Returns a random card of the group, or null when the group is empty.
    static std::shared_ptr<Shared::Objects::Card> GetRandom(int groupId);

    int PrimaryKey() const { return Id; }
    static const RecordTable<CardDisplayMaster>& Describe();
};
