#pragma once

#include "shared/objects/CardParameters.h"

struct CardMaster;

// A row that favours some cards: an event's bonus, a medley's set list, a raid boss or a tower.
class IParameterBonusMaster {
public:
    virtual ~IParameterBonusMaster() = default;

    // Overwrites `result` with the percent that each parameter of the card gains.
    virtual void GetParameterBonusPercents(const CardMaster* card, CardParameters& result) const = 0;
};
