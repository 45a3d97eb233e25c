#pragma once

#include "master/MasterBase.h"

enum class SkillType { ScoreUp, ComboSupport, Recovery, PerfectScoreUp };
const EnumTable& DescribeEnum(SkillType);

// What a card's skill does in a live. The Min values hold at skill level 1, the Max values at the highest skill level
// of the card's rarity.
struct SkillMaster : MasterBase<int, SkillMaster> {
    int Id = 0;
    int MinRecoveryValue = 0;
    int MaxRecoveryValue = 0;
    int ComboSupportCount = 0; // how many notes judged Bad or Miss do not break the combo
    int ScoreUpRate = 0;       // percent
    float MinSeconds = 0;
    float MaxSeconds = 0;
    int PerfectScoreUpRate = 0; // extra percent for notes judged Perfect or better without an assist

    bool ContainsType(SkillType type) const;
    int GetRecoveryValue(int skillLevel, int maxSkillLevel) const;
    float GetSeconds(int skillLevel, int maxSkillLevel) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<SkillMaster>& Describe();
};

// The total experience with which a skill reaches a level, for cards of one rarity.
struct SkillExpMaster : MasterBase<std::tuple<int, int>, SkillExpMaster> {
    int Level = 0;
    int RarityId = 0;
    int TotalExp = 0;

    std::tuple<int, int> PrimaryKey() const { return {Level, RarityId}; }
    static const RecordTable<SkillExpMaster>& Describe();
};

enum class PassiveSkillType { None, FeverBonus, FeverSupport, ScoreUpWithDamage, AutoScoreUp };
const EnumTable& DescribeEnum(PassiveSkillType);

// A skill that works during the whole live. Its value rises from MinValue to MaxValue when the card is stacked. Values
// are fractions: 0.05 is 5 %.
struct PassiveSkillMaster : MasterBase<int, PassiveSkillMaster> {
    int Id = 0;
    PassiveSkillType Type{};
    float MinValue = 0;
    float MaxValue = 0;
    float SubValue = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<PassiveSkillMaster>& Describe();
};

struct PassiveSkillDescriptionMaster : MasterBase<PassiveSkillType, PassiveSkillDescriptionMaster> {
    PassiveSkillType Type{};
    std::string Description; // {0} is the strength of the skill, {1} its SubValue, both in percent

    PassiveSkillType PrimaryKey() const { return Type; }
    static const RecordTable<PassiveSkillDescriptionMaster>& Describe();
};
