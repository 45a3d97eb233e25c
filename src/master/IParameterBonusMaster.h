#pragma once

#include "shared/objects/CardParameters.h"

struct CardMaster;

// A row that makes certain cards stronger. It describes the bonuses of an event, a set list of a medley event, a raid
// boss, or a tower.
class IParameterBonusMaster {
public:
    virtual ~IParameterBonusMaster() = default;

    // Sets `result` to the percentages by which the row raises each parameter of the card.
    virtual void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const = 0;
};
