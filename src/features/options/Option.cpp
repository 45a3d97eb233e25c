#include "features/options/Option.h"

#include "core/Log.h"
#include "core/RecordTable.h"
#include "engine/audio/Audio.h"
#include "ui/screen/FrameRateUtility.h"
#include "ui/screen/ScreenUtility.h"

Option& Option::Current()
{
    static Option current = [] {
        try {
            return Load();
        } catch (const Orvel::SaveData::SaveDataSerializeException& error) {
            LOG_ERROR("The settings are unreadable and start anew: {}", error.what());
            return Option();
        }
    }();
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

const RecordTable<Option>& Option::Describe()
{
    static const RecordTable<Option> table{
        "Option",
        {"Volumes", &Option::Volumes},
        {"OutGameFrameRateIndex", &Option::OutGameFrameRateIndex},
        {"OutGameResolutionIndex", &Option::OutGameResolutionIndex},
    };
    return table;
}
