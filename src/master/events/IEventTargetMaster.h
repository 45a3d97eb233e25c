#pragma once

#include "master/IParameterBonusMaster.h"

struct EventAggregationBaseMaster;
struct ParameterBonusMaster;

// A set list of a medley event, or the boss of a raid event. Players choose one of them for a live. Each has its own
// points and its own ranking.
class IEventTargetMaster : public IParameterBonusMaster {
public:
    virtual const EventAggregationBaseMaster* Aggregation() const = 0;
    // The bonus for the cards of the characters that the set list or boss favours.
    virtual const ParameterBonusMaster* CharacterMatchParameterBonus() const = 0;
};
