#pragma once

#include "master/missions/LoginBonusMaster.h"
#include "shared/objects/MissionTypes.h"

namespace MileageRankExtensions {

// The lowest rank has no login bonus.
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

// Nothing for a login bonus that is open to all ranks.
inline std::optional<MileageRank> FromLoginBonusType(LoginBonusType type)
{
    for (const MileageRank rank : EnumValues<MileageRank>()) {
        if (ToLoginBonusType(rank) == type)
            return rank;
    }
    return std::nullopt;
}

} // namespace MileageRankExtensions
