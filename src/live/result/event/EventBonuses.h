#pragma once

// What the counts of points and of medals have in common.

#include "engine/canvas/Rect.h"
#include "shared/services/LiveRecords.h"

// What the deck's main cards add in that event, in percent.
int CardBonusPercentOf(int eventId, const Shared::Services::LiveResult& result);

// That share of the amount, rounded down. The product would not fit 32 bits.
inline int PercentOf(int amount, int percent)
{
    return static_cast<int>(std::int64_t{amount} * percent / 100);
}

// Lets the marks of a boost swell once.
Task<> PulseAsync(Component& owner, std::vector<Ref<Rect>> marks, float duration);
