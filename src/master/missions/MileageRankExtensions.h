#pragma once

#include "master/missions/LoginBonusMaster.h"
#include "shared/objects/MissionTypes.h"

namespace MileageRankExtensions {

// The login bonus for players of this rank. The lowest rank has none.
inline std::optional<LoginBonusType> ToLoginBonusType(MileageRank rank)
{
    switch (rank) {
    case MileageRank::Bronze:
        return LoginBonusType::VipBronze;
    case MileageRank::Silver:
        return LoginBonusType::VipSilver;
    case MileageRank::Gold:
        return LoginBonusType::VipGold;
    case MileageRank::Platinum:
        return LoginBonusType::VipPlatinum;
    default:
        return std::nullopt;
    }
}

// The rank whose players get this login bonus, or nothing when the bonus does not depend on the rank.
inline std::optional<MileageRank> FromLoginBonusType(LoginBonusType type)
{
    for (const MileageRank rank : EnumValues<MileageRank>()) {
        if (ToLoginBonusType(rank) == type)
            return rank;
    }
    return std::nullopt;
}

} // namespace MileageRankExtensions
