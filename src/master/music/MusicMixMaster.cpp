#include "master/music/MusicMixMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<MusicMixMaster> musicMixRegistration;
static const MasterRegistration<HiddenMusicMixMaster> hiddenMusicMixRegistration;
static const MasterRegistration<HiddenMusicMixDetailMaster> hiddenMusicMixDetailRegistration;
static const MasterRegistration<HiddenMusicMixNoteCountMaster> hiddenMusicMixNoteCountRegistration;

const RecordTable<MusicMixMaster>& MusicMixMaster::Describe()
{
    static const RecordTable<MusicMixMaster> table{
        "MusicMixMaster",
        {0, "MusicPrimaryKey", &MusicMixMaster::MusicPrimaryKey, "MusicMaster"},
        {1, "Section", &MusicMixMaster::Section},
        {2, "StartTime", &MusicMixMaster::StartTime},
        {3, "StartTimeBpm", &MusicMixMaster::StartTimeBpm},
        {4, "EndTime", &MusicMixMaster::EndTime},
        {5, "EndTimeBpm", &MusicMixMaster::EndTimeBpm},
        {6, "EnableLongMixStart", &MusicMixMaster::EnableLongMixStart},
        {7, "EnableLongMixEnd", &MusicMixMaster::EnableLongMixEnd},
    };
    return table;
}

const MusicMaster* MusicMixMaster::Music() const
{
    return Follow<MusicMaster>(MusicPrimaryKey);
}

const RecordTable<HiddenMusicMixMaster>& HiddenMusicMixMaster::Describe()
{
    static const RecordTable<HiddenMusicMixMaster> table{
        "HiddenMusicMixMaster",
        {0, "Id", &HiddenMusicMixMaster::Id},
        {1, "TriggerMusicIds", &HiddenMusicMixMaster::TriggerMusicIds},
    };
    return table;
}

const RecordTable<HiddenMusicMixDetailMaster>& HiddenMusicMixDetailMaster::Describe()
{
    static const RecordTable<HiddenMusicMixDetailMaster> table{
        "HiddenMusicMixDetailMaster",
        {0, "MixPrimaryKey", &HiddenMusicMixDetailMaster::MixPrimaryKey, "HiddenMusicMixMaster"},
        {1, "Order", &HiddenMusicMixDetailMaster::Order},
        {2, "StartTime", &HiddenMusicMixDetailMaster::StartTime},
        {3, "StartTimeBpm", &HiddenMusicMixDetailMaster::StartTimeBpm},
        {4, "EndTime", &HiddenMusicMixDetailMaster::EndTime},
        {5, "EndTimeBpm", &HiddenMusicMixDetailMaster::EndTimeBpm},
        {6, "EnableLongMixStart", &HiddenMusicMixDetailMaster::EnableLongMixStart},
        {7, "EnableLongMixEnd", &HiddenMusicMixDetailMaster::EnableLongMixEnd},
    };
    return table;
}

const HiddenMusicMixMaster* HiddenMusicMixDetailMaster::Mix() const
{
    return Follow<HiddenMusicMixMaster>(MixPrimaryKey);
}

const RecordTable<HiddenMusicMixNoteCountMaster>& HiddenMusicMixNoteCountMaster::Describe()
{
    static const RecordTable<HiddenMusicMixNoteCountMaster> table{
        "HiddenMusicMixNoteCountMaster",
        {0, "Id", &HiddenMusicMixNoteCountMaster::Id},
        {1, "Order", &HiddenMusicMixNoteCountMaster::Order},
        {2, "Difficulty", &HiddenMusicMixNoteCountMaster::Difficulty},
        {3, "Count", &HiddenMusicMixNoteCountMaster::Count},
    };
    return table;
}

bool MusicMixMaster::InRange(float time) const
{
    constexpr float BeatsEarly = 0.125f;
    return StartTime - 60 / StartTimeBpm * BeatsEarly <= time && time <= EndTime - 60 / EndTimeBpm * BeatsEarly;
}
