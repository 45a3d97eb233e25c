#pragma once

#include "master/live/LiveSEMaster.h"

// The hit sound in one slot of a preset. To change the sound, put a new object in its place.
struct LiveSEModel {
    using Pointer = std::shared_ptr<const LiveSEModel>;

    const LiveSEMaster* Master = nullptr;
    LiveSECategory Slot{};

    static Pointer Create(LiveSECategory slot, const LiveSEMaster* master);
    // Returns an entry for every slot, in their order. A slot gets its default sound if `liveSEIds` has no sound for
    // it, or if that sound is not in the tables.
    static std::vector<Pointer> SlotsOf(OrderedMap<LiveSECategory, int> liveSEIds);
    static OrderedMap<LiveSECategory, int> IdsOf(const std::vector<Pointer>& slots);

    bool CanBeReplacedBy(const LiveSEMaster* other) const { return Master->CanSet(other->Category); }
};
