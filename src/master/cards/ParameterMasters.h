#pragma once

#include "master/MasterBase.h"
#include "shared/objects/CardParameters.h"

// One level to which a character's parameters can be trained. Rows stand in ascending order.
struct ParameterLevelMaster : MasterBase<int, ParameterLevelMaster> {
    int Level = 0;
    int NeedsCharacterRank = 0;
    float EffectValue = 0; // how much the level adds to one parameter of all cards of the character, in percent
    int TotalExp = 0;

    static std::optional<int> LevelToExp(int level);

    std::string EffectValueText() const;

    int PrimaryKey() const { return Level; }
    static const RecordTable<ParameterLevelMaster>& Describe();
};

// How much an event, a raid boss or a tower raises the parameters of the cards that it favours.
struct ParameterBonusMaster : MasterBase<int, ParameterBonusMaster> {
    int Id = 0;
    int TargetId = 0; // the number of the parameter, from 1 to 3; below 1: all three parameters
    int Value = 0;    // percent

    void AddBonus(CardParameters& result) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ParameterBonusMaster>& Describe();
};
