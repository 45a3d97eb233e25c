#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

namespace Engine {

// Finds an entry of an OrderedMap or OrderedSet by its key. The entries themselves are in a list; the index contains
// the position of each entry in that list, sorted by key. The class does not depend on the type of the key, so each
// further kind of map adds little to the compile time.
class KeyIndex {
public:
    struct Result {
        std::size_t Place; // the entry's position in the list, or the list's size when the key is missing
        std::size_t Rank;  // how many keys are smaller than the searched key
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

    // Call it after adding an entry to the end of the list. `rank` is the `Rank` that Search() returned for the key.
    void Append(std::size_t rank);
    // Call it for each entry that is removed from the list. Lowers the positions of all later entries by one.
    void Remove(std::size_t place);
    void Clear() { _places.clear(); }

private:
    std::vector<std::uint32_t> _places;
};

} // namespace Engine
