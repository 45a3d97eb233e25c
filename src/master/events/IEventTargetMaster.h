#pragma once

#include "master/IParameterBonusMaster.h"

struct EventAggregationBaseMaster;
struct ParameterBonusMaster;

// What the lives of some events are played for, with points of its own: the set list of a medley event, or the boss of
// a raid.
class IEventTargetMaster : public IParameterBonusMaster {
public:
    virtual const EventAggregationBaseMaster* Aggregation() const = 0;
    // What the cards of the favoured characters gain.
    virtual const ParameterBonusMaster* CharacterMatchParameterBonus() const = 0;
};
