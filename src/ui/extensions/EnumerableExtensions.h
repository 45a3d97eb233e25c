#pragma once

#include "ui/sorting/SortFilterSetting.h"

#include <algorithm>
#include <span>
#include <vector>

class EnumerableExtensions {
public:
    // Equal items keep their order in both directions. Further keys go into a tuple with the first. Each key is made
    // once, so it may be costly.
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

    // Runs of `size` items; the last holds the rest. A size below 1 gives one empty run.
    template <class T> static std::vector<std::vector<T>> Chunk(const std::vector<T>& items, int size)
    {
        if (size < 1)
            return std::vector<std::vector<T>>(1);
        std::vector<std::vector<T>> chunks((items.size() + size - 1) / size);
        for (std::size_t index = 0; index < items.size(); ++index)
            chunks[index / size].push_back(items[index]);
        return chunks;
    }

    // Of the whole population; 0 when there are no values.
    static float GetVariance(std::span<const float> values);
};
