#pragma once

#include <cstddef>
#include <iterator>
#include <utility>
#include <vector>

namespace Engine {

// Goes through all ways to choose `length` of `count` positions. For a length of 2 and a count of 3, the chosen
// positions are 0 and 1, then 0 and 2, then 1 and 2.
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

// All ways to choose `length` of a list's elements, for use in a range-based for loop. Each combination is only created
// when the loop reaches it.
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

// Returns the combinations of `length` elements of the list. For the list A, B, C and the length 2, these are AB, AC
// and BC. For the length 0, there is one empty combination.
template <class T> Combinations<T> CreateCombination(std::vector<T> list, std::size_t length)
{
    return {std::move(list), length};
}

} // namespace Engine
