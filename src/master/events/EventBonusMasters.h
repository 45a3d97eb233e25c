#pragma once

#include "master/MasterBase.h"
#include "master/cards/ParameterMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/events/IEventTargetMaster.h"
#include "shared/objects/CardParameters.h"

struct CardMaster;

// The cards that an event favours, and the bonuses for them.
struct EventSpecificBonusMaster : MasterBase<int, EventSpecificBonusMaster>, IParameterBonusMaster {
    enum class MatchType { None = 0, Character = 1, Attribute = 2, All = Character | Attribute };
    friend const EnumTable& DescribeEnum(MatchType);

    int EventPrimaryKey = 0;
    std::vector<int> CharacterIds;
    int AttributeId = 0; // 0: no attribute is favoured
    int CharacterMatchPointBonusValue = 0;
    int AttributeMatchPointBonusValue = 0;
    int AllMatchPointBonusValue = 0;
    int CharacterMatchParameterBonusPrimaryKey = 0;
    int AttributeMatchParameterBonusPrimaryKey = 0;
    int AllMatchParameterBonusPrimaryKey = 0;
    int EventPointParameterBonusId = 0;   // the index of the deck parameter that earns extra event points
    int EventPointParameterBonusRate = 0; // extra event points for each 10,000 of this parameter; 0: none

    const EventMaster* Event() const;
    const ParameterBonusMaster* CharacterMatchParameterBonus() const;
    const ParameterBonusMaster* AttributeMatchParameterBonus() const;
    const ParameterBonusMaster* AllMatchParameterBonus() const;

    MatchType GetMatchType(const CardMaster* card) const;
    void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const override;
    int GetPointBonusPercent(const CardMaster* card) const;
    bool HasAnyParameterBonus() const;

    // The bonus of the event that accepts points now. Null when there is no such event, or when the event has no bonus.
    static const EventSpecificBonusMaster* GetCurrentBonusMaster();

    int PrimaryKey() const { return EventPrimaryKey; }
    static const RecordTable<EventSpecificBonusMaster>& Describe();
};

// A set list of a medley event. Each set list has its own ranking.
struct EventMedleySetlistMaster : MasterBase<int, EventMedleySetlistMaster>, IEventTargetMaster {
    int AggregationPrimaryKey = 0;
    std::string Name;
    std::vector<int> MusicIds;
    int RequiredPoint = 0;
    Date StartDate;
    Date EndDate;
    int Order = 0;
    std::vector<int> SpecificBonusCharacterIds;
    int CharacterMatchParameterBonusPrimaryKey = 0;

    const EventAggregationBaseMaster* Aggregation() const override;
    const ParameterBonusMaster* CharacterMatchParameterBonus() const override;

    void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const override;

    int PrimaryKey() const { return AggregationPrimaryKey; }
    static const RecordTable<EventMedleySetlistMaster>& Describe();
};
