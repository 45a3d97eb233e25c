#include "master/events/EventBonusMasters.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/cards/CardMaster.h"

static const MasterRegistration<EventSpecificBonusMaster> eventSpecificBonusRegistration;
static const MasterRegistration<EventMedleySetlistMaster> eventMedleySetlistRegistration;

const RecordTable<EventSpecificBonusMaster>& EventSpecificBonusMaster::Describe()
{
    static const RecordTable<EventSpecificBonusMaster> table{
        "EventSpecificBonusMaster",
        {0, "EventPrimaryKey", &EventSpecificBonusMaster::EventPrimaryKey, "EventMaster"},
        {1, "CharacterIds", &EventSpecificBonusMaster::CharacterIds},
        {2, "AttributeId", &EventSpecificBonusMaster::AttributeId},
        {3, "CharacterMatchPointBonusValue", &EventSpecificBonusMaster::CharacterMatchPointBonusValue},
        {4, "AttributeMatchPointBonusValue", &EventSpecificBonusMaster::AttributeMatchPointBonusValue},
        {5, "AllMatchPointBonusValue", &EventSpecificBonusMaster::AllMatchPointBonusValue},
        {6, "CharacterMatchParameterBonusPrimaryKey", &EventSpecificBonusMaster::CharacterMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {7, "AttributeMatchParameterBonusPrimaryKey", &EventSpecificBonusMaster::AttributeMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {8, "AllMatchParameterBonusPrimaryKey", &EventSpecificBonusMaster::AllMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
        {9, "EventPointParameterBonusId", &EventSpecificBonusMaster::EventPointParameterBonusId},
        {10, "EventPointParameterBonusRate", &EventSpecificBonusMaster::EventPointParameterBonusRate},
    };
    return table;
}

const EventMaster* EventSpecificBonusMaster::Event() const
{
    return Follow<EventMaster>(EventPrimaryKey);
}

const ParameterBonusMaster* EventSpecificBonusMaster::CharacterMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(CharacterMatchParameterBonusPrimaryKey);
}

const ParameterBonusMaster* EventSpecificBonusMaster::AttributeMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(AttributeMatchParameterBonusPrimaryKey);
}

const ParameterBonusMaster* EventSpecificBonusMaster::AllMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(AllMatchParameterBonusPrimaryKey);
}

const RecordTable<EventMedleySetlistMaster>& EventMedleySetlistMaster::Describe()
{
    static const RecordTable<EventMedleySetlistMaster> table{
        "EventMedleySetlistMaster",
        {0, "AggregationPrimaryKey", &EventMedleySetlistMaster::AggregationPrimaryKey, "EventAggregationBaseMaster"},
        {1, "Name", &EventMedleySetlistMaster::Name},
        {2, "MusicIds", &EventMedleySetlistMaster::MusicIds},
        {3, "RequiredPoint", &EventMedleySetlistMaster::RequiredPoint},
        {4, "StartDate", &EventMedleySetlistMaster::StartDate},
        {5, "EndDate", &EventMedleySetlistMaster::EndDate},
        {6, "Order", &EventMedleySetlistMaster::Order},
        {7, "SpecificBonusCharacterIds", &EventMedleySetlistMaster::SpecificBonusCharacterIds},
        {8, "CharacterMatchParameterBonusPrimaryKey", &EventMedleySetlistMaster::CharacterMatchParameterBonusPrimaryKey,
         "ParameterBonusMaster"},
    };
    return table;
}

const EventAggregationBaseMaster* EventMedleySetlistMaster::Aggregation() const
{
    return Follow<EventAggregationBaseMaster>(AggregationPrimaryKey);
}

const ParameterBonusMaster* EventMedleySetlistMaster::CharacterMatchParameterBonus() const
{
    return Follow<ParameterBonusMaster>(CharacterMatchParameterBonusPrimaryKey);
}

const EnumTable& DescribeEnum(EventSpecificBonusMaster::MatchType)
{
    using enum EventSpecificBonusMaster::MatchType;
    static const EnumTable table{
        {None, "None"},
        {Character, "Character", "角色符合"},
        {Attribute, "Attribute", "類別符合"},
        {All, "All"},
    };
    return table;
}

EventSpecificBonusMaster::MatchType EventSpecificBonusMaster::GetMatchType(const CardMaster* card) const
{
    const bool byAttribute = AttributeId == card->AttributePrimaryKey;
    if (std::ranges::count(CharacterIds, card->CharacterPrimaryKey) > 0)
        return byAttribute ? MatchType::All : MatchType::Character;
    return byAttribute ? MatchType::Attribute : MatchType::None;
}

void EventSpecificBonusMaster::GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const
{
    result = {};
    const MatchType match = GetMatchType(card);
    if (match == MatchType::Character || match == MatchType::All)
        CharacterMatchParameterBonus()->AddBonus(result);
    if (match == MatchType::Attribute || match == MatchType::All)
        AttributeMatchParameterBonus()->AddBonus(result);
    if (match == MatchType::All)
        AllMatchParameterBonus()->AddBonus(result);
}

int EventSpecificBonusMaster::GetPointBonusPercent(const CardMaster* card) const
{
    switch (GetMatchType(card)) {
    case MatchType::Character:
        return CharacterMatchPointBonusValue;
    case MatchType::Attribute:
        return AttributeMatchPointBonusValue;
    case MatchType::All:
        return CharacterMatchPointBonusValue + AttributeMatchPointBonusValue + AllMatchPointBonusValue;
    default:
        return 0;
    }
}

bool EventSpecificBonusMaster::HasAnyParameterBonus() const
{
    return CharacterMatchParameterBonus()->Value > 0 || AttributeMatchParameterBonus()->Value > 0
           || AllMatchParameterBonus()->Value > 0;
}

const EventSpecificBonusMaster* EventSpecificBonusMaster::GetCurrentBonusMaster()
{
    const EventMaster* event = EventMaster::GetWithinAggregation();
    return GetOrDefault(event ? event->Id : 0);
}

void EventMedleySetlistMaster::GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const
{
    result = {};
    if (std::ranges::count(SpecificBonusCharacterIds, card->CharacterPrimaryKey) > 0)
        CharacterMatchParameterBonus()->AddBonus(result);
}
