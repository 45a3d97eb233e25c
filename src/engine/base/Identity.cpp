#include "engine/base/Identity.h"

#include <stdexcept>
#include <vector>

namespace Engine::Detail {

// 32 MB, but only the pages that have been used take up memory.
Identity livingIdentities[IdentitySlotMask + 1];

namespace {

Identity slotsUsed = 0;
Identity lastSerial = 0;

// Never destroyed, because static owners may be destroyed later than a static list would be.
std::vector<Identity>& FreeSlots()
{
    static auto* slots = new std::vector<Identity>;
    return *slots;
}

Identity TakeSlot()
{
    auto& freeSlots = FreeSlots();
    if (!freeSlots.empty()) {
        const Identity slot = freeSlots.back();
        freeSlots.pop_back();
        return slot;
    }
    if (slotsUsed > IdentitySlotMask)
        throw std::length_error("Too many objects are alive at once");
    return slotsUsed++;
}

} // namespace

Identity NewIdentity()
{
    const Identity slot = TakeSlot();
    return livingIdentities[slot] = (++lastSerial << IdentitySlotBits) | slot;
}

void RetireIdentity(Identity id)
{
    const Identity slot = id & IdentitySlotMask;
    livingIdentities[slot] = 0;
    FreeSlots().push_back(slot);
}

} // namespace Engine::Detail
