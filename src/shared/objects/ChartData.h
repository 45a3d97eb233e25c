#pragma once

#include "core/Record.h"
#include "shared/ClientTypes.h"

struct ChartMaster;
struct MusicMixMaster;

namespace Shared::Objects {

enum class NoteType {
    Tap1,
    Tap2,
    ScratchLeft,
    ScratchRight,
    StopStart,
    StopEnd,
    LongStart,
    LongMiddle,
    LongEnd,
    Slide,
};
const EnumTable& DescribeEnum(NoteType);

// What a kind of note asks of the player.
struct NoteTraits {
    enum class Control { Key, Turntable, Slider };
    // The place in a chain. That of a slider's point depends on its links.
    enum class Link { None, First, Between, Last, Any };

    static NoteTraits Of(NoteType type);

    Control On;
    Link Place;

    bool operator==(const NoteTraits&) const = default;
    bool IsScratch() const { return On == Control::Turntable && Place == Link::None; }
    bool IsHold() const { return On == Control::Key && Place != Link::None; }
    bool LeadsOn() const { return Place == Link::First || Place == Link::Between || Place == Link::Any; }
};

// One note of a chart. Long notes, stops and sliders are chains of them.
struct NoteData {
    int LaneId = 0;
    NoteType Type{};
    float Time = 0;     // seconds from the start of the song
    int NextId = 0;     // position of the next note of the chain; 0 or less: none
    int Direction = 0;  // of a slide point: 0 is plain, else a flick to the side of the sign
    int EffectType = 0; // the sound effect that a slider drives; 0: none
    float EffectParameter = 0;

    // Not in the file. The links point into the list that holds the note.
    int Id = 0;
    NoteData* Prev = nullptr;
    NoteData* Next = nullptr;
    bool IsEmptyForLiveSESetting = false;

    NoteTraits Traits() const { return NoteTraits::Of(Type); }
    bool IsPerfectOrBadType() const;
    void SetNext(NoteData* next);

    static const RecordTable<NoteData>& Describe();
};

} // namespace Shared::Objects

// The timings, in seconds, that all charts of a song share.
struct ChartCommonData {
    std::vector<float> SDRhythmTimes;
    std::vector<float> SkillTimes;
    std::optional<std::vector<std::tuple<float, int>>> AudienceData; // time, level
    float FeverPrepareTime = 0;
    float FeverTime = 0;
    std::optional<std::vector<float>> ClubItemTriggers;

    static const RecordTable<ChartCommonData>& Describe();
};

namespace Shared::Objects {

// The notes of one song at one difficulty. A copy has links of its own.
struct ChartData {
    std::vector<std::tuple<float, float, int>>
        SoflanDataList; // changes of speed: time, factor, flags of the turntable lanes
    std::vector<float> BarLineList;
    std::vector<NoteData> NoteDataList; // a note's position is its id

    // Not in the file.
    std::optional<ChartCommonData> CommonData;
    std::shared_ptr<const CueSheet> Acb;

    ChartData() = default;
    ChartData(const ChartData& other);
    ChartData(ChartData&&) = default;
    ChartData& operator=(const ChartData& other);
    ChartData& operator=(ChartData&&) = default;

    static std::string GetChartPath(int chartId);
    static std::string GetCommonDataPath(int chartId);

    // Numbers the notes and links their chains. A link to an earlier note, or beyond the list, is not made.
    void OnAfterDeserialize();
    // Gives the common data what the song's file left open.
    void FillEmptyCommonData(int songLengthMs);
    // The notes that one slot of a medley plays: nothing that its edges cut in two.
    std::vector<const NoteData*> GetSectionNotes(const MusicMixMaster* mix) const;

    // Client only. The chart with its common data and its song, which stays open until Dispose or the chart's end.
    static Task<std::shared_ptr<ChartData>> LoadAsync(const ChartMaster* master);
    // The same when the key of the song is known already.
    static Task<std::shared_ptr<ChartData>> LoadAsync(const ChartMaster* master, std::uint64_t key);
    void Dispose() { Acb = nullptr; }

    static const RecordTable<ChartData>& Describe();
};

} // namespace Shared::Objects
