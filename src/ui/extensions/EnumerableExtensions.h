#pragma once

#include "ui/sorting/SortFilterSetting.h"

#include <algorithm>
#include <span>
#include <vector>

class EnumerableExtensions {
public:
    // Sorts the items by the key that `keyOf` returns. To sort by several keys, return a tuple. Items with equal keys
    // keep their order, even when the direction is descending. `keyOf` is called only once for each item, so it may be
    // slow.
    template <class T, class KeyOf>
    static std::vector<T> OrderBy(std::vector<T> items, KeyOf keyOf, SortDirection direction)
    {
        using Keyed = std::pair<std::decay_t<std::invoke_result_t<KeyOf&, T&>>, T>;
        std::vector<Keyed> keyed;
        keyed.reserve(items.size());
        for (T& item : items) {
            auto key = std::invoke(keyOf, item);
            keyed.emplace_back(std::move(key), std::move(item));
        }
        std::stable_sort(keyed.begin(), keyed.end(), [direction](const Keyed& left, const Keyed& right) {
            return direction == SortDirection::Ascending ? left.first < right.first : right.first < left.first;
        });
        for (std::size_t index = 0; index < items.size(); ++index)
            items[index] = std::move(keyed[index].second);
        return items;
    }

    // Splits the items into groups of `size`; the last group may be smaller. A size below 1 gives one empty group.
    template <class T> static std::vector<std::vector<T>> Chunk(const std::vector<T>& items, int size)
    {
        if (size < 1)
            return std::vector<std::vector<T>>(1);
        std::vector<std::vector<T>> chunks((items.size() + size - 1) / size);
        for (std::size_t index = 0; index < items.size(); ++index)
            chunks[index / size].push_back(items[index]);
        return chunks;
    }

    // The population variance, or 0 when there are no values.
    static float GetVariance(std::span<const float> values);
};
