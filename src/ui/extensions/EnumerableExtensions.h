#pragma once

#include "ui/sorting/SortFilterSetting.h"

#include <algorithm>
#include <iterator>
#include <span>
#include <vector>

// Steps through the ways to choose `length` of `count` positions, in the order 01, 02, 12.
class CombinationCounter {
public:
    CombinationCounter(std::size_t count, std::size_t length);

    bool IsOver() const { return _isOver; }
    const std::vector<std::size_t>& Positions() const { return _positions; }
    void Advance();

private:
    std::size_t _count;
    std::vector<std::size_t> _positions;
    bool _isOver;
};

// The combinations of a list's elements, for a range-based loop. Each is made when it is read.
template <class T> class Combinations {
public:
    struct Iterator {
        std::vector<T> operator*() const
        {
            std::vector<T> combination;
            for (const std::size_t position : counter.Positions())
                combination.push_back((*list)[position]);
            return combination;
        }
        void operator++() { counter.Advance(); }
        bool operator==(std::default_sentinel_t) const { return counter.IsOver(); }

        const std::vector<T>* list;
        CombinationCounter counter;
    };

    Combinations(std::vector<T> list, std::size_t length) : _list(std::move(list)), _length(length) {}

    Iterator begin() const { return {&_list, {_list.size(), _length}}; }
    std::default_sentinel_t end() const { return {}; }

private:
    std::vector<T> _list;
    std::size_t _length;
};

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

    // Of A, B, C and length 2: AB, AC, BC. Length 0 gives one empty combination.
    template <class T> static Combinations<T> CreateCombination(std::vector<T> list, std::size_t length)
    {
        return {std::move(list), length};
    }
};
