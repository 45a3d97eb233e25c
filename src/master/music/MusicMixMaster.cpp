#include "master/music/MusicMixMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "shared/logic/LiveCalculator.h"

constexpr int FadeInBeats = 4;
constexpr float FadeStartGapSeconds = 2;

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

float MusicMixMaster::FadeInTime() const
{
    return StartTime - StartDiffTimeByBeats(FadeInBeats);
}

float MusicMixMaster::FadeLength() const
{
    return std::min(StartTime, FadeStartGapSeconds + StartDiffTimeByBeats(FadeInBeats));
}

MusicMixMaster MusicMixMaster::Create(const MusicMaster* music, float length)
{
    return {
        .MusicPrimaryKey = music->Id,
        .Section = ChartSectionType::Full,
        .StartTimeBpm = music->MusicBpm,
        .EndTime = length,
        .EndTimeBpm = music->MusicBpm,
    };
}

std::vector<std::optional<MusicMixMaster>> MusicMixMaster::CreateMixList(const std::vector<const MusicMaster*>& musics)
{
    using enum ChartSectionType;
    std::vector<std::optional<MusicMixMaster>> mixes(musics.size());
    for (std::size_t place = 0; place < musics.size(); ++place) {
        const int musicId = musics[place]->Id;
        const ChartSectionType section = place + 1 == musics.size() ? End : place == 0 ? Begin : Middle;
        if (const MusicMixMaster* mix = GetOrDefault({musicId, section}, GetOrDefault({musicId, Middle})))
            mixes[place] = *mix;
    }
    return mixes;
}

std::vector<std::optional<MusicMixMaster>>
MusicMixMaster::CreateMixListWithHidden(const std::vector<const MusicMaster*>& musics)
{
    std::vector<int> musicIds;
    for (const MusicMaster* music : musics)
        musicIds.push_back(music->Id);
    const HiddenMusicMixMaster* hidden = Shared::Logic::LiveCalculator::GetHiddenMix(musicIds);
    if (!hidden)
        return CreateMixList(musics);

    using enum ChartSectionType;
    std::vector<std::optional<MusicMixMaster>> mixes;
    for (int place = 0; place < std::ssize(musics); ++place) {
        const HiddenMusicMixDetailMaster* detail = HiddenMusicMixDetailMaster::Get({hidden->Id, place});
        mixes.push_back(MusicMixMaster{
            .MusicPrimaryKey = musicIds[place],
            .Section = place == 0                        ? Begin
                       : place + 1 == std::ssize(musics) ? End
                                                         : Middle,
            .StartTime = detail->StartTime,
            .StartTimeBpm = detail->StartTimeBpm,
            .EndTime = detail->EndTime,
            .EndTimeBpm = detail->EndTimeBpm,
            .EnableLongMixStart = detail->EnableLongMixStart,
            .EnableLongMixEnd = detail->EnableLongMixEnd,
        });
    }
    return mixes;
}
