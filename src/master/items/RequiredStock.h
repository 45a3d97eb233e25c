#pragma once

#include <vector>

// One part of a price.
struct RequiredStock {
    int StockId = 0;
    int Amount = 0;

    bool operator==(const RequiredStock&) const = default;
};

// Rows have a fixed number of slots for their price; those with an amount of 0 or less are not in use.
inline std::vector<RequiredStock> WithoutUnusedSlots(std::vector<RequiredStock> slots)
{
    std::erase_if(slots, [](RequiredStock slot) { return slot.Amount <= 0; });
    return slots;
}
