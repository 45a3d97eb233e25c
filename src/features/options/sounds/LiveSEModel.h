#pragma once

#include "master/live/LiveSEMaster.h"

// One hit sound in one slot of a preset. It is replaced, never changed.
struct LiveSEModel {
    using Pointer = std::shared_ptr<const LiveSEModel>;

    const LiveSEMaster* Master = nullptr;
    LiveSECategory Slot{};

    static Pointer Create(LiveSECategory slot, const LiveSEMaster* master);
    // One for every slot, in their order. Where the map names no sound that the tables know, it is the default.
    static std::vector<Pointer> SlotsOf(OrderedMap<LiveSECategory, int> liveSEIds);
    static OrderedMap<LiveSECategory, int> IdsOf(const std::vector<Pointer>& slots);

    bool CanBeReplacedBy(const LiveSEMaster* other) const { return Master->CanSet(other->Category); }
};
