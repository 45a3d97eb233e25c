#pragma once

#include <cstdint>

namespace Engine {

// The number of one owner. None is given twice; 0 is nobody's.
using Identity = std::uint64_t;

namespace Detail {

// The low bits of an identity name a slot of a table that tells who lives there now; the high bits count up.
constexpr int IdentitySlotBits = 22;
constexpr Identity IdentitySlotMask = (Identity(1) << IdentitySlotBits) - 1;
extern Identity livingIdentities[];

inline bool Lives(Identity id)
{
    return id != 0 && livingIdentities[id & IdentitySlotMask] == id;
}

Identity NewIdentity();
void RetireIdentity(Identity id);

} // namespace Detail
} // namespace Engine
