#pragma once

#include <cstddef>
#include <initializer_list>
#include <utility>
#include <vector>

#include "core/KeyIndex.h"

namespace Engine {

// A set that keeps its elements in the order in which they were added. The elements need "==" and "<".
template <class Key> class OrderedSet {
public:
    using key_type = Key;
    using value_type = Key;
    using const_iterator = typename std::vector<Key>::const_iterator;
    using iterator = const_iterator;

    OrderedSet() = default;
    OrderedSet(std::initializer_list<Key> keys) : OrderedSet(keys.begin(), keys.end()) {}
    template <class Iterator> OrderedSet(Iterator first, Iterator last)
    {
        for (; first != last; ++first)
            insert(*first);
    }

    const_iterator begin() const { return _keys.begin(); }
    const_iterator end() const { return _keys.end(); }
    std::size_t size() const { return _keys.size(); }
    bool empty() const { return _keys.empty(); }
    bool contains(const Key& key) const { return Search(key).Place < size(); }

    bool insert(Key key)
    {
        const KeyIndex::Result found = Search(key);
        if (found.Place < size())
            return false;
        _keys.push_back(std::move(key));
        _index.Append(found.Rank);
        return true;
    }

    std::size_t erase(const Key& key)
    {
        const std::size_t place = Search(key).Place;
        if (place == size())
            return 0;
        _index.Remove(place);
        _keys.erase(_keys.begin() + place);
        return 1;
    }

    void clear()
    {
        _keys.clear();
        _index.Clear();
    }

    // Two sets are equal when they have the same elements in the same order.
    bool operator==(const OrderedSet& other) const { return _keys == other._keys; }

private:
    KeyIndex::Result Search(const Key& key) const
    {
        return _index.Search(key, [this](std::size_t place) -> const Key& { return _keys[place]; });
    }

    std::vector<Key> _keys;
    KeyIndex _index;
};

} // namespace Engine
