#pragma once

#include "shared/objects/Card.h"
#include "shared/objects/Club.h"
#include "shared/objects/Level.h"

namespace Shared::Objects {

using CardMap = OrderedMap<int, std::shared_ptr<Card>>;
using ClubItemMap = OrderedMap<int, std::shared_ptr<ClubItem>>;
using ParameterLevelMap = OrderedMap<int, std::vector<Level>>;

// The data from which the power of a deck is calculated: the player's own data, or the profile of any player.
class IParameterCalculable {
public:
    virtual ~IParameterCalculable() = default;

    // The cards by card id.
    virtual const CardMap& GetCards() const = 0;
    // The club items by spot id.
    virtual ClubItemMap GetClubEffectItems() const = 0;
    // The parameter levels by character id.
    virtual ParameterLevelMap& GetParameterLevelMap() = 0;
};

namespace IParameterCalculableExtensions {

// Returns the character's three parameter levels. If `data` has none for this character, adds them at level 1. That
// invalidates references to the levels of other characters.
std::vector<Level>& GetParameterLevels(IParameterCalculable& data, int characterId);
CardParameters GetParameterRawLevels(IParameterCalculable& data, int characterId);

} // namespace IParameterCalculableExtensions

} // namespace Shared::Objects
