#pragma once

#include "core/Record.h"

// The occasions on which a live makes a sound.
enum class LiveSECategory { None, Tap1, Tap2, SliderFlick, Scratch, TapEmpty, ScratchEmpty, LongLoop };
const EnumTable& DescribeEnum(LiveSECategory);

namespace Shared::Objects {

// One preset of the sounds of a live.
struct LiveSE {
    static constexpr int MaxDeckCount = 10;

    int PresetId = 0;
    std::string Name;
    OrderedMap<LiveSECategory, int> LiveSEIds;
    bool IsActive = false;

    // Gives each category that has no sound the one of the default pack.
    static void AddDefaultSEToEmptyLiveSEs(OrderedMap<LiveSECategory, int>& liveSEs);

    static const RecordTable<LiveSE>& Describe();
};

} // namespace Shared::Objects
