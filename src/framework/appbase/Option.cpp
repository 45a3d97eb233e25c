#include "framework/appbase/Option.h"

#include "core/RecordTable.h"
#include "engine/audio/Audio.h"
#include "framework/appbase/Popup.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenUtility.h"

Option& Option::Current()
{
    static Option current = Load();
    return current;
}

void Option::ApplyVolumes() const
{
    for (int category = 0; category < VolumeCount && category < std::ssize(Volumes); ++category)
        Audio::SetCategoryVolume(category, Volumes[category]);
}

void Option::ApplyOutGameDisplaySetting() const
{
    ScreenUtility::SetResolutionSetting(OutGameResolutionIndex);
    FrameRateUtility::SetRate(OutGameFrameRateIndex);
}

Task<> Option::MigrateAsync()
{
    Option& option = Current();
    if (!std::exchange(option._isEstimated, false))
        return {};
    option.Latency = 0;
    option.Save();
    return Popup("確認").ShowOkPopupAsync(CommonTextType::OptionMigrationLatencyAttention);
}

const RecordTable<Option>& Option::Describe()
{
    static const RecordTable<Option> table{
        "Option",
        {"Volumes", &Option::Volumes},
        {"Latency", &Option::Latency},
        {"_isEstimated", &Option::_isEstimated},
        {"OutGameFrameRateIndex", &Option::OutGameFrameRateIndex},
        {"OutGameResolutionIndex", &Option::OutGameResolutionIndex},
    };
    return table;
}
