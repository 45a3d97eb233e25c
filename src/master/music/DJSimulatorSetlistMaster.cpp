#include "master/music/DJSimulatorSetlistMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<DJSimulatorSetlistMaster> djSimulatorSetlistRegistration;
static const MasterRegistration<DJSimulatorSetlistMusicMaster> djSimulatorSetlistMusicRegistration;

const RecordTable<DJSimulatorSetlistMaster>& DJSimulatorSetlistMaster::Describe()
{
    static const RecordTable<DJSimulatorSetlistMaster> table{
        "DJSimulatorSetlistMaster",
        {0, "Id", &DJSimulatorSetlistMaster::Id},
        {1, "Name", &DJSimulatorSetlistMaster::Name},
        {2, "StartDate", &DJSimulatorSetlistMaster::StartDate},
        {3, "EndDate", &DJSimulatorSetlistMaster::EndDate},
    };
    return table;
}

const RecordTable<DJSimulatorSetlistMusicMaster>& DJSimulatorSetlistMusicMaster::Describe()
{
    static const RecordTable<DJSimulatorSetlistMusicMaster> table{
        "DJSimulatorSetlistMusicMaster",
        {0, "SetlistPrimaryKey", &DJSimulatorSetlistMusicMaster::SetlistPrimaryKey, "DJSimulatorSetlistMaster"},
        {1, "Order", &DJSimulatorSetlistMusicMaster::Order},
        {2, "MusicPrimaryKey", &DJSimulatorSetlistMusicMaster::MusicPrimaryKey, "MusicMaster"},
        {3, "Section", &DJSimulatorSetlistMusicMaster::Section},
    };
    return table;
}

const DJSimulatorSetlistMaster* DJSimulatorSetlistMusicMaster::Setlist() const
{
    return Follow<DJSimulatorSetlistMaster>(SetlistPrimaryKey);
}

const MusicMaster* DJSimulatorSetlistMusicMaster::Music() const
{
    return Follow<MusicMaster>(MusicPrimaryKey);
}

std::vector<const DJSimulatorSetlistMusicMaster*> DJSimulatorSetlistMaster::GetMusics() const
{
    auto musics = DJSimulatorSetlistMusicMaster::Where(
        [this](const DJSimulatorSetlistMusicMaster* music) { return music->SetlistPrimaryKey == Id; });
    std::ranges::stable_sort(musics, {}, &DJSimulatorSetlistMusicMaster::Order);
    return musics;
}
