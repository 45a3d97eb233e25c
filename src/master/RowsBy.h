#pragma once

#include "master/MasterBase.h"

#include <span>
#include <unordered_map>

// Returns the rows whose `Member` is equal to `value`, in the order of their table:
//
//     RowsBy<ChartMaster, &ChartMaster::Id>(5)
//
// Keeps an index of the table. Use this function to look up something for each item of a list, because
// MasterBase::Where would go through the whole table each time.
template <class Row, int Row::* Member> std::span<const Row* const> RowsBy(int value)
{
    static std::unordered_map<int, std::vector<const Row*>> index;
    // The address of the rows from which the index was made. Old rows are never freed, so after the table is read
    // again, its rows have a different address.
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
