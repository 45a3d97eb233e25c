#include "features/home/releases/NewReleaseSaveData.h"

#include "core/RecordTable.h"
#include "master/music/MusicMaster.h"

const RecordTable<NewReleaseSaveData>& NewReleaseSaveData::Describe()
{
    static const RecordTable<NewReleaseSaveData> table{
        "NewReleaseSaveData",
        {"_checkedLoginMusicIDs", &NewReleaseSaveData::CheckedLoginMusicIDs},
    };
    return table;
}

std::vector<const MusicMaster*> NewReleaseSaveData::ValidMusicMasters()
{
    return MusicMaster::Where([](const MusicMaster* music) { return music->IsValidTerm() && !music->IsHidden; });
}

std::vector<const MusicMaster*> NewReleaseSaveData::GetNeedLoginPerformanceList()
{
    std::vector<const MusicMaster*> songs = ValidMusicMasters();
    if (CheckedLoginMusicIDs.empty()) {
        for (const MusicMaster* music : songs)
            CheckedLoginMusicIDs.insert(music->Id);
        Save();
        return {};
    }
    std::erase_if(songs, [this](const MusicMaster* music) { return CheckedLoginMusicIDs.contains(music->Id); });
    return songs;
}

void NewReleaseSaveData::OnAfterDeserialize()
{
    const OrderedSet<int> stored = std::exchange(CheckedLoginMusicIDs, {});
    for (const MusicMaster* music : ValidMusicMasters()) {
        if (stored.contains(music->Id))
            CheckedLoginMusicIDs.insert(music->Id);
    }
}
