#pragma once

#include "core/Record.h"

// The occasions on which a live plays a sound effect. TapEmpty and ScratchEmpty are for taps and scratches that hit no
// note.
enum class LiveSECategory { None, Tap1, Tap2, SliderFlick, Scratch, TapEmpty, ScratchEmpty, LongLoop };
const EnumTable& DescribeEnum(LiveSECategory);

namespace Shared::Objects {

// A preset of the sound effects for lives.
struct LiveSE {
    static constexpr int MaxDeckCount = 10;

    int PresetId = 0;
    std::string Name;
    OrderedMap<LiveSECategory, int> LiveSEIds;
    bool IsActive = false;

    // Adds the sound of the default pack for each category that has none.
    static void AddDefaultSEToEmptyLiveSEs(OrderedMap<LiveSECategory, int>& liveSEs);

    static const RecordTable<LiveSE>& Describe();
};

} // namespace Shared::Objects
