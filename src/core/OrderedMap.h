#pragma once

#include <cstddef>
#include <initializer_list>
#include <stdexcept>
#include <utility>
#include <vector>

#include "core/KeyIndex.h"

namespace Engine {

// A map that keeps its entries in the order in which they were added. Overwriting the value of a key does not change
// this order. The map is used like std::map, but adding or erasing an entry moves the others in memory, as in a vector.
// Keys need "==" and "<", and must not be changed in place.
template <class Key, class Value> class OrderedMap {
public:
    using key_type = Key;
    using mapped_type = Value;
    using value_type = std::pair<Key, Value>;
    using iterator = typename std::vector<value_type>::iterator;
    using const_iterator = typename std::vector<value_type>::const_iterator;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<value_type> entries)
    {
        for (const value_type& entry : entries)
            insert_or_assign(entry.first, entry.second);
    }

    iterator begin() { return _entries.begin(); }
    iterator end() { return _entries.end(); }
    const_iterator begin() const { return _entries.begin(); }
    const_iterator end() const { return _entries.end(); }
    std::size_t size() const { return _entries.size(); }
    bool empty() const { return _entries.empty(); }

    iterator find(const Key& key) { return begin() + PlaceOf(key); }
    const_iterator find(const Key& key) const { return begin() + PlaceOf(key); }
    bool contains(const Key& key) const { return PlaceOf(key) < size(); }

    Value* Find(const Key& key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }
    const Value* Find(const Key& key) const
    {
        const std::size_t place = PlaceOf(key);
        return place < size() ? &_entries[place].second : nullptr;
    }

    Value& at(const Key& key) { return const_cast<Value&>(std::as_const(*this).at(key)); }
    const Value& at(const Key& key) const
    {
        if (const Value* value = Find(key))
            return *value;
        throw std::out_of_range("The map does not have this key");
    }

    Value& operator[](const Key& key)
    {
        static_assert(
            !std::is_pointer_v<Value> && !requires { typename Value::element_type; },
            "operator[] would add a null pointer for an unknown key: use Find, at or insert_or_assign.");
        return try_emplace(key).first->second;
    }

    template <class... Arguments> std::pair<iterator, bool> try_emplace(Key key, Arguments&&... arguments)
    {
        const KeyIndex::Result found = Search(key);
        if (found.Place < size())
            return {begin() + found.Place, false};
        _entries.emplace_back(std::move(key), Value(std::forward<Arguments>(arguments)...));
        _index.Append(found.Rank);
        return {end() - 1, true};
    }

    void insert_or_assign(Key key, Value value)
    {
        if (Value* present = Find(key))
            *present = std::move(value);
        else
            try_emplace(std::move(key), std::move(value));
    }

    iterator erase(const_iterator entry)
    {
        _index.Remove(entry - _entries.cbegin());
        return _entries.erase(entry);
    }

    std::size_t erase(const Key& key)
    {
        const auto entry = find(key);
        if (entry == end())
            return 0;
        erase(entry);
        return 1;
    }

    void clear()
    {
        _entries.clear();
        _index.Clear();
    }

    std::vector<Key> Keys() const
    {
        std::vector<Key> keys;
        for (const value_type& entry : _entries)
            keys.push_back(entry.first);
        return keys;
    }

    std::vector<Value> Values() const
    {
        std::vector<Value> values;
        for (const value_type& entry : _entries)
            values.push_back(entry.second);
        return values;
    }

    bool operator==(const OrderedMap& other) const { return _entries == other._entries; }

private:
    KeyIndex::Result Search(const Key& key) const
    {
        return _index.Search(key, [this](std::size_t place) -> const Key& { return _entries[place].first; });
    }

    std::size_t PlaceOf(const Key& key) const { return Search(key).Place; }

    std::vector<value_type> _entries;
    KeyIndex _index;
};

} // namespace Engine
