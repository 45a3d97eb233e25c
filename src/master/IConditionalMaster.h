#pragma once

#include <algorithm>

#include "master/system/ConditionMaster.h"

// A row that the player unlocks by meeting all its conditions.
template <class Row>
concept IConditionalMaster = requires(const Row* row) {
    { row->Conditions() } -> std::same_as<std::vector<const ConditionMaster*>>;
};

namespace IConditionalMasterExtensions {

// Whether the player meets all conditions of the row. Without `eventPoint`, a condition that asks for event points is
// not met.
template <IConditionalMaster Row> bool IsAvailable(const Row* row, int eventPoint = 0)
{
    return std::ranges::all_of(row->Conditions(), [eventPoint](const ConditionMaster* condition) {
        return condition->IsSatisfied(eventPoint);
    });
}

} // namespace IConditionalMasterExtensions
