#pragma once

#include "master/MasterBase.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/LiveTypes.h"

// The part of a song that is played in one section of a medley, or in the DJ simulator. Times are in seconds from the
// start of the song.
struct MusicMixMaster : MasterBase<std::tuple<int, ChartSectionType>, MusicMixMaster> {
    int MusicPrimaryKey = 0;
    ChartSectionType Section{};
    float StartTime = 0;
    float StartTimeBpm = 0;
    float EndTime = 0;
    float EndTimeBpm = 0;
    // Whether the start may overlap with the song before, and the end with the song after. Otherwise, a medley cuts
    // from one song to the next.
    bool EnableLongMixStart = false;
    bool EnableLongMixEnd = false;

    const MusicMaster* Music() const;

    // Whether a note at this time belongs to the part. Both limits are an eighth of a beat earlier than StartTime and
    // EndTime.
    bool InRange(float time) const;
    // How many seconds this number of beats takes, at the tempo at the start or end of the part.
    float StartDiffTimeByBeats(int beats) const { return 60 / StartTimeBpm * static_cast<float>(beats); }
    float EndDiffTimeByBeats(int beats) const { return 60 / EndTimeBpm * static_cast<float>(beats); }

    // Before the first part of a medley, the song already plays from FadeStartTime() on. It is silent until
    // FadeInTime(), and then gets louder until StartTime. If FadeStartTime() is 0, the song has its full volume at
    // once.
    float FadeStartTime() const { return StartTime - FadeLength(); }
    float FadeInTime() const;
    float FadeLength() const;

    // Returns a part that contains the whole song. The length is in seconds.
    static MusicMixMaster Create(const MusicMaster* music, float length);
    // Returns the part that each song plays in a medley. The entry of a song without a suitable part is empty. If the
    // list has only one song, it plays the part that it would play at the end of a medley.
    static std::vector<std::optional<MusicMixMaster>> CreateMixList(const std::vector<const MusicMaster*>& musics);
    // Like CreateMixList(). But if the songs trigger a hidden mix, returns the parts of this mix.
    static std::vector<std::optional<MusicMixMaster>>
    CreateMixListWithHidden(const std::vector<const MusicMaster*>& musics);

    std::tuple<int, ChartSectionType> PrimaryKey() const { return {MusicPrimaryKey, Section}; }
    static const RecordTable<MusicMixMaster>& Describe();
};

// A special mix for a medley. It is played when the songs of the medley are TriggerMusicIds, in exactly this order.
struct HiddenMusicMixMaster : MasterBase<int, HiddenMusicMixMaster> {
    int Id = 0;
    std::vector<int> TriggerMusicIds;

    int PrimaryKey() const { return Id; }
    static const RecordTable<HiddenMusicMixMaster>& Describe();
};

// The part of one song in a hidden mix.
struct HiddenMusicMixDetailMaster : MasterBase<std::tuple<int, int>, HiddenMusicMixDetailMaster> {
    int MixPrimaryKey = 0;
    int Order = 0; // the song's place in the mix, counted from 0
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

struct HiddenMusicMixNoteCountMaster
    : MasterBase<std::tuple<int, int, ChartDifficulty>, HiddenMusicMixNoteCountMaster> {
    int Id = 0;
    int Order = 0; // the song's place in the mix, counted from 0
    ChartDifficulty Difficulty{};
    int Count = 0;

    std::tuple<int, int, ChartDifficulty> PrimaryKey() const { return {Id, Order, Difficulty}; }
    static const RecordTable<HiddenMusicMixNoteCountMaster>& Describe();
};
