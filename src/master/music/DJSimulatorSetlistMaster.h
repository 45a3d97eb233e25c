#pragma once

#include "master/MasterBase.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/LiveTypes.h"

struct DJSimulatorSetlistMusicMaster;

// A set list of the DJ simulator whose songs the player cannot choose. A mission's link opens it.
struct DJSimulatorSetlistMaster : MasterBase<int, DJSimulatorSetlistMaster> {
    int Id = 0;
    std::string Name;
    Date StartDate;
    Date EndDate;

    // The songs in the order in which they are played.
    std::vector<const DJSimulatorSetlistMusicMaster*> GetMusics() const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<DJSimulatorSetlistMaster>& Describe();
};

struct DJSimulatorSetlistMusicMaster : MasterBase<std::tuple<int, int>, DJSimulatorSetlistMusicMaster> {
    int SetlistPrimaryKey = 0;
    int Order = 0;
    int MusicPrimaryKey = 0;
    ChartSectionType Section{};

    const DJSimulatorSetlistMaster* Setlist() const;
    const MusicMaster* Music() const;

    std::tuple<int, int> PrimaryKey() const { return {SetlistPrimaryKey, Order}; }
    static const RecordTable<DJSimulatorSetlistMusicMaster>& Describe();
};
