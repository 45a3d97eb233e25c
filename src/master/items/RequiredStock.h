#pragma once

#include <vector>

// One part of a price: an amount of one stock.
struct RequiredStock {
    int StockId = 0;
    int Amount = 0;

    bool operator==(const RequiredStock&) const = default;
};

// Removes the unused slots of a price. Rows have a fixed number of slots, and an unused slot has an amount of 0 or
// less.
inline std::vector<RequiredStock> WithoutUnusedSlots(std::vector<RequiredStock> slots)
{
    std::erase_if(slots, [](RequiredStock slot) { return slot.Amount <= 0; });
    return slots;
}
