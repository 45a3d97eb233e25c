#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

namespace Engine {

// Lets OrderedMap and OrderedSet find an entry of their list by its key: it holds the places of all entries, sorted by
// key. It does not depend on the type of the key, so each further kind of map adds little to the compile time.
class KeyIndex {
public:
    struct Result {
        std::size_t Place; // of the entry in the list; the list's size when the key is missing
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

    // Call it after adding an entry to the end of the list. `rank` comes from a Search() for its key.
    void Append(std::size_t rank);
    // Call it when an entry is removed from the list, so that all later entries move up by one place.
    void Remove(std::size_t place);
    void Clear() { _places.clear(); }

private:
    std::vector<std::uint32_t> _places;
};

} // namespace Engine
