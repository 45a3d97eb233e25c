#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

namespace Engine {

// The places of a list's entries sorted by their keys: what OrderedMap and OrderedSet search in. It does not depend on
// the type of the key, so that each kind of map adds little to compile.
class KeyIndex {
public:
    struct Result {
        std::size_t Place; // of the entry in its list; the list's size when there is none
        std::size_t Rank;  // how many keys are smaller
    };

    template <class Key, class KeyAt> Result Search(const Key& key, KeyAt keyAt) const
    {
        std::size_t low = 0;
        for (std::size_t high = _places.size(); low < high;) {
            const std::size_t middle = (low + high) / 2;
            if (keyAt(_places[middle]) < key)
                low = middle + 1;
            else
                high = middle;
        }
        const bool found = low < _places.size() && keyAt(_places[low]) == key;
        return {found ? _places[low] : _places.size(), low};
    }

    // An entry was put at the end of the list.
    void Append(std::size_t rank);
    // An entry is taken out of the list, and the later ones move up.
    void Remove(std::size_t place);
    void Clear() { _places.clear(); }

private:
    std::vector<std::uint32_t> _places;
};

} // namespace Engine
