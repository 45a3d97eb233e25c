#pragma once

#include "shared/objects/Card.h"
#include "shared/objects/Club.h"
#include "shared/objects/Level.h"

namespace Shared::Objects {

using CardMap = OrderedMap<int, std::shared_ptr<Card>>;
using ClubItemMap = OrderedMap<int, std::shared_ptr<ClubItem>>;
using ParameterLevelMap = OrderedMap<int, std::vector<Level>>;

// The data from which the power of a deck is calculated. It is either the player's own data, or the profile page of
// another player.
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

// Returns the character's three parameter levels. If there are none yet, adds them at level 1, which moves the other
// entries of the map in memory.
std::vector<Level>& GetParameterLevels(IParameterCalculable& data, int characterId);
CardParameters GetParameterRawLevels(IParameterCalculable& data, int characterId);

} // namespace IParameterCalculableExtensions

} // namespace Shared::Objects
