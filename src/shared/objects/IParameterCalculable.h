#pragma once

#include "shared/objects/Card.h"
#include "shared/objects/Club.h"
#include "shared/objects/Level.h"

namespace Shared::Objects {

using CardMap = OrderedMap<int, std::shared_ptr<Card>>;
using ClubItemMap = OrderedMap<int, std::shared_ptr<ClubItem>>;
using ParameterLevelMap = OrderedMap<int, std::vector<Level>>;

// What the power of a deck is computed from: the player's own data, or the profile page of another.
class IParameterCalculable {
public:
    virtual ~IParameterCalculable() = default;

    // By card id.
    virtual const CardMap& GetCards() const = 0;
    // By spot id.
    virtual ClubItemMap GetClubEffectItems() const = 0;
    // By character id.
    virtual ParameterLevelMap& GetParameterLevelMap() = 0;
};

namespace IParameterCalculableExtensions {

// The character's three levels. One that has none yet is added at level 1, which moves the other entries of the map.
std::vector<Level>& GetParameterLevels(IParameterCalculable& data, int characterId);
CardParameters GetParameterRawLevels(IParameterCalculable& data, int characterId);

} // namespace IParameterCalculableExtensions

} // namespace Shared::Objects
