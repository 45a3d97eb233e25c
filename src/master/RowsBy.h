#pragma once

#include "master/MasterBase.h"

#include <span>
#include <unordered_map>

// The rows in which a member has that value, in the order of their table: `RowsBy<ChartMaster, &ChartMaster::Id>(5)`.
// For questions that a list asks for each of its items, where Where would walk the table every time.
template <class Row, int Row::* Member> std::span<const Row* const> RowsBy(int value)
{
    static std::unordered_map<int, std::vector<const Row*>> index;
    // No load of a table is ever freed, so its address tells one from the next.
    static const void* indexedLoad = nullptr;

    const std::span<const void* const> rows = Row::UntypedTable().Rows();
    if (std::exchange(indexedLoad, rows.data()) != rows.data()) {
        index.clear();
        for (const Row* row : Row::GetList())
            index[row->*Member].push_back(row);
    }
    const auto entry = index.find(value);
    return entry == index.end() ? std::span<const Row* const>() : entry->second;
}
