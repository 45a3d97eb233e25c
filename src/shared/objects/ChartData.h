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

// What the player has to do for a type of note.
struct NoteTraits {
    enum class Control { Key, Turntable, Slider };
    // The note's place in a chain of notes. All points of a slider have the value Any, because they have the same
    // NoteType. Their place can only be told from Prev and Next.
    enum class Link { None, First, Between, Last, Any };

    static NoteTraits Of(NoteType type);

    Control On;
    Link Place;

    bool operator==(const NoteTraits&) const = default;
    bool IsScratch() const { return On == Control::Turntable && Place == Link::None; }
    bool IsHold() const { return On == Control::Key && Place != Link::None; }
    bool HasNext() const { return Place == Link::First || Place == Link::Between || Place == Link::Any; }
};

// One note of a chart. Long notes, stops and sliders are chains of several notes.
struct NoteData {
    int LaneId = 0;
    NoteType Type{};
    float Time = 0; // seconds from the start of the song
    int NextId = 0; // index of the next note of the chain; 0 or less: none
    // by how many lanes the slider is flicked at this point: positive to the right, negative to the left; 0: no flick
    int Direction = 0;
    int EffectType = 0; // the sound effect that a slider controls; 0 for none
    float EffectParameter = 0;

    // The members below are not stored in chart files. Prev and Next point into the list that contains this note.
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
    // When the audience changes, in seconds, and a number that tells how. The tens digit of this number selects the
    // movement of the audience. The last digit is 1 when the audience's lights are strong, and otherwise 0.
    std::optional<std::vector<std::tuple<float, int>>> AudienceData;
    float FeverPrepareTime = 0;
    float FeverTime = 0;
    std::optional<std::vector<float>> ClubItemTriggers;

    static const RecordTable<ChartCommonData>& Describe();
};

namespace Shared::Objects {

// The notes of a song at one difficulty. In a copy, the links between the notes point to the copied notes.
struct ChartData {
    std::vector<std::tuple<float, float, int>>
        // changes of the scroll speed: time, factor, and the turntables whose rotation changes too (1 the left, 2 the
        // right, 3 both)
        SoflanDataList;
    std::vector<float> BarLineList;
    std::vector<NoteData> NoteDataList; // a note's index in this list is its id

    // CommonData and Acb are not stored in the chart's file. LoadAsync() loads them from files of their own.
    std::optional<ChartCommonData> CommonData;
    std::shared_ptr<const CueSheet> Acb;

    ChartData() = default;
    ChartData(const ChartData& other);
    ChartData(ChartData&&) = default;
    ChartData& operator=(const ChartData& other);
    ChartData& operator=(ChartData&&) = default;

    static std::string GetChartPath(int chartId);
    static std::string GetCommonDataPath(int chartId);

    // Sets the id of each note, and links the notes of a chain. Ignores links to an earlier note or beyond the end of
    // the list.
    void OnAfterDeserialize();
    // Sets default values for the timings that are missing in CommonData, such as the time of the fever.
    void FillEmptyCommonData(int songLengthMs);
    // Returns the notes that are played when `mix` is one section of a medley. Leaves out long notes and stops that are
    // not entirely within the section. Sliders are cut off at its limits instead.
    std::vector<const NoteData*> GetSectionNotes(const MusicMixMaster* mix) const;

    // For the client only. Loads the chart with its common data and the sound of its song. The sound stays loaded until
    // Dispose() is called or the chart is destroyed.
    static Task<std::shared_ptr<ChartData>> LoadAsync(const ChartMaster* master);
    // For callers that already know the key to the song's sound. Otherwise like the function above.
    static Task<std::shared_ptr<ChartData>> LoadAsync(const ChartMaster* master, std::uint64_t key);
    void Dispose() { Acb = nullptr; }

    static const RecordTable<ChartData>& Describe();
};

} // namespace Shared::Objects
