#include "features/djsimulator/DJSimulatorSaveData.h"

#include "core/Numbers.h"
#include "core/RecordTable.h"
#include "engine/audio/Audio.h"
#include "framework/appbase/Option.h"

DJSimulatorSaveData& DJSimulatorSaveData::Current()
{
    static DJSimulatorSaveData current = Load();
    return current;
}

DJSimulatorSaveData::DJSimulatorSaveData() : Volumes(Option::VolumeCount, Option::DefaultVolume) {}

void DJSimulatorSaveData::AddMusicId(int musicId)
{
    _playMusicIds.push_back(musicId);
    Save();
}

void DJSimulatorSaveData::Reset()
{
    PlayId = 0;
    IsRehearsal = false;
    _playMusicIds.clear();
    Save();
}

float DJSimulatorSaveData::Volume(int category) const
{
    return category >= 0 && category < std::ssize(Volumes) ? Clamp01(Volumes[category]) : Option::DefaultVolume;
}

void DJSimulatorSaveData::ApplyVolumes() const
{
    for (int category = 0; category < Option::VolumeCount; ++category)
        Audio::SetCategoryVolume(category, Volume(category));
}

const RecordTable<DJSimulatorSaveData>& DJSimulatorSaveData::Describe()
{
    static const RecordTable<DJSimulatorSaveData> table{
        "DJSimulatorSaveData",
        {"_playMusicIds", &DJSimulatorSaveData::_playMusicIds},
        {"PlayId", &DJSimulatorSaveData::PlayId},
        {"ButtonIndices", &DJSimulatorSaveData::ButtonIndices},
        {"IsRehearsal", &DJSimulatorSaveData::IsRehearsal},
        {"Volumes", &DJSimulatorSaveData::Volumes},
        {"MixSection", &DJSimulatorSaveData::MixSection},
        {"IsShowCutinTopMost", &DJSimulatorSaveData::IsShowCutinTopMost},
    };
    return table;
}
