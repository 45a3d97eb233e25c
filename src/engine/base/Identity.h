#pragma once

#include <cstdint>

namespace Engine {

// The id of an Owner. No two owners ever get the same id, and 0 belongs to no owner.
using Identity = std::uint64_t;

namespace Detail {

// The low bits of an identity are an index into livingIdentities. As long as the owner is alive, this table holds its
// identity at that index. The high bits count up with every new owner.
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
