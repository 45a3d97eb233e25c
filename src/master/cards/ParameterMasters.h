#pragma once

#include "master/MasterBase.h"
#include "shared/objects/CardParameters.h"

// One level of training a character's parameter. Rows stand in ascending order.
struct ParameterLevelMaster : MasterBase<int, ParameterLevelMaster> {
    int Level = 0;
    int NeedsCharacterRank = 0;
    float EffectValue = 0; // percent
    int TotalExp = 0;

    static std::optional<int> LevelToExp(int level);

    std::string EffectValueText() const;

    int PrimaryKey() const { return Level; }
    static const RecordTable<ParameterLevelMaster>& Describe();
};

// What an event or a tower adds to the parameters of a card that suits it.
struct ParameterBonusMaster : MasterBase<int, ParameterBonusMaster> {
    int Id = 0;
    int TargetId = 0; // a parameter counted from 1; below 1: all three
    int Value = 0;    // percent

    void AddBonus(CardParameters& result) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ParameterBonusMaster>& Describe();
};
