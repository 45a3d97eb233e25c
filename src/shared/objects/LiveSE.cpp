#include "shared/objects/LiveSE.h"

#include "core/RecordTable.h"
#include "master/live/LiveSEMaster.h"

const EnumTable& DescribeEnum(LiveSECategory)
{
    using enum LiveSECategory;
    static const EnumTable table{
        {None, "None", "任意的地方"},
        {Tap1, "Tap1", "點擊1"},
        {Tap2, "Tap2", "點擊2"},
        {SliderFlick, "SliderFlick", "快速滑動"},
        {Scratch, "Scratch", "搓碟"},
        {TapEmpty, "TapEmpty", "空點擊"},
        {ScratchEmpty, "ScratchEmpty", "空搓碟"},
        {LongLoop, "LongLoop", "LongLoop"},
    };
    return table;
}

namespace Shared::Objects {

const RecordTable<LiveSE>& LiveSE::Describe()
{
    static const RecordTable<LiveSE> table{
        "LiveSE",
        {0, "PresetId", &LiveSE::PresetId},
        {1, "Name", &LiveSE::Name},
        {2, "LiveSEIds", &LiveSE::LiveSEIds},
        {3, "IsActive", &LiveSE::IsActive},
    };
    return table;
}

void LiveSE::AddDefaultSEToEmptyLiveSEs(OrderedMap<LiveSECategory, int>& liveSEs)
{
    for (const LiveSECategory category : EnumValues<LiveSECategory>()) {
        if (category == LiveSECategory::None || liveSEs.contains(category))
            continue;
        const LiveSEMaster* fallback = LiveSEMaster::First([category](const LiveSEMaster* sound) {
            return sound->Category == category && sound->LiveSEPackMaster()->IsDefault();
        });
        liveSEs[category] = fallback->Id;
    }
}

} // namespace Shared::Objects
