#pragma once

#include "master/MasterBase.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/LiveTypes.h"

// The stretch of a song that is played in one place of a mix. Times are seconds of the song.
struct MusicMixMaster : MasterBase<std::tuple<int, ChartSectionType>, MusicMixMaster> {
    int MusicPrimaryKey = 0;
    ChartSectionType Section{};
    float StartTime = 0;
    float StartTimeBpm = 0;
    float EndTime = 0;
    float EndTimeBpm = 0;
    bool EnableLongMixStart = false;
    bool EnableLongMixEnd = false;

    const MusicMaster* Music() const;

    // Whether a note at this time belongs to the stretch, whose ends count an eighth of a beat early.
    bool InRange(float time) const;
    // How long so many beats take at either end.
    float StartDiffTimeByBeats(int beats) const { return 60 / StartTimeBpm * static_cast<float>(beats); }
    float EndDiffTimeByBeats(int beats) const { return 60 / EndTimeBpm * static_cast<float>(beats); }

    // The first song of a mix starts in silence at FadeStartTime, and grows louder from FadeInTime to StartTime.
    float FadeStartTime() const { return StartTime - FadeLength(); }
    float FadeInTime() const;
    float FadeLength() const;

    // For a song that is played whole.
    static MusicMixMaster Create(const MusicMaster* music, float length);
    // One stretch for each song of a medley, absent where the song has none. A single song gets its End.
    static std::vector<std::optional<MusicMixMaster>> CreateMixList(const std::vector<const MusicMaster*>& musics);
    // The same, unless the songs trigger a hidden mix.
    static std::vector<std::optional<MusicMixMaster>>
    CreateMixListWithHidden(const std::vector<const MusicMaster*>& musics);

    std::tuple<int, ChartSectionType> PrimaryKey() const { return {MusicPrimaryKey, Section}; }
    static const RecordTable<MusicMixMaster>& Describe();
};

// A mix of its own for a medley of just these songs in just this order.
struct HiddenMusicMixMaster : MasterBase<int, HiddenMusicMixMaster> {
    int Id = 0;
    std::vector<int> TriggerMusicIds;

    int PrimaryKey() const { return Id; }
    static const RecordTable<HiddenMusicMixMaster>& Describe();
};

// The stretch of one song of a hidden mix.
struct HiddenMusicMixDetailMaster : MasterBase<std::tuple<int, int>, HiddenMusicMixDetailMaster> {
    int MixPrimaryKey = 0;
    int Order = 0; // counted from 0
    float StartTime = 0;
    float StartTimeBpm = 0;
    float EndTime = 0;
    float EndTimeBpm = 0;
    bool EnableLongMixStart = false;
    bool EnableLongMixEnd = false;

    const HiddenMusicMixMaster* Mix() const;

    std::tuple<int, int> PrimaryKey() const { return {MixPrimaryKey, Order}; }
    static const RecordTable<HiddenMusicMixDetailMaster>& Describe();
};

// The number of notes in one song of a hidden mix.
struct HiddenMusicMixNoteCountMaster
    : MasterBase<std::tuple<int, int, ChartDifficulty>, HiddenMusicMixNoteCountMaster> {
    int Id = 0;
    int Order = 0; // counted from 0
    ChartDifficulty Difficulty{};
    int Count = 0;

    std::tuple<int, int, ChartDifficulty> PrimaryKey() const { return {Id, Order, Difficulty}; }
    static const RecordTable<HiddenMusicMixNoteCountMaster>& Describe();
};
