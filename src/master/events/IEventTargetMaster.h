#pragma once

#include "master/IParameterBonusMaster.h"

struct EventAggregationBaseMaster;
struct ParameterBonusMaster;

// What a live of some events is played for, and has points of its own: a medley's set list, or a raid's boss.
class IEventTargetMaster : public IParameterBonusMaster {
public:
    virtual const EventAggregationBaseMaster* Aggregation() const = 0;
    // What the characters gain whom it favours.
    virtual const ParameterBonusMaster* CharacterMatchParameterBonus() const = 0;
};
