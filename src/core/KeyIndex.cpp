#include "core/KeyIndex.h"

namespace Engine {

void KeyIndex::Append(std::size_t rank)
{
    _places.insert(_places.begin() + rank, _places.size());
}

void KeyIndex::Remove(std::size_t place)
{
    std::erase(_places, place);
    for (std::uint32_t& other : _places)
        if (other > place)
            --other;
}

} // namespace Engine
