#include "tools/compose/charts/rules/Breaches.h"

namespace Compose {

void Breaches::Add(const std::string& place, double beat, const std::string& message)
{
    if (_told.emplace(place, beat - SectionAt(_song, beat).Beat, message).second)
        _lines.push_back(fmt::format("{}: {}, {}: {}", place, NameOf(_difficulty), NameOfBeat(_song, beat), message));
}

} // namespace Compose
