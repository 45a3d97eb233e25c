#pragma once

#include "master/MasterBase.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"
#include "shared/objects/MissionTypes.h"

// Who wrote a chart.
struct ChartDesignerMaster : MasterBase<int, ChartDesignerMaster> {
    int Id = 0;
    std::string Name;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ChartDesignerMaster>& Describe();
};

enum class ChartAchieveType { Score = 1, Combo = 2, ClearCount = 3 };
const EnumTable& DescribeEnum(ChartAchieveType);

// A goal that players can reach on a chart, with its reward.
struct ChartAchieveMaster : MasterBase<std::tuple<int, ChartAchieveType, int>, ChartAchieveMaster> {
    int Id = 0; // the AchieveId of all charts that have this goal
    ChartAchieveType Type{};
    int Value = 0; // depends on Type: a score rank, a percentage of the notes, or a number of clears
    int RewardStockPrimaryKey = 0;
    int RewardAmount = 0;

    const StockMaster* RewardStock() const;

    std::tuple<int, ChartAchieveType, int> PrimaryKey() const { return {Id, Type, Value}; }
    static const RecordTable<ChartAchieveMaster>& Describe();
};

// A goal of a chart, and whether the player has reached it.
struct AchieveInfo {
    const ChartAchieveMaster* Master = nullptr;
    int TargetValue = 0; // what the player has to reach: a score rank, a combo of so many notes, or a number of clears
    AchieveState State{};
};

// A chart: one song at one difficulty.
struct ChartMaster : MasterBase<int, ChartMaster> {
    int Id = 0;
    int MusicPrimaryKey = 0;
    ChartDifficulty Difficulty{};
    float Level = 0; // a fraction is shown as "+"
    int AchieveId = 0;
    std::vector<float> Trends; // the values in the chart's radar graph
    std::string OverrideLevel; // when set, shown instead of the level
    int DesignerPrimaryKey = 0;

    const MusicMaster* Music() const;
    const ChartDesignerMaster* Designer() const;

    using MasterBase::Get;
    // Null when the song has no chart of this difficulty.
    static const ChartMaster* Get(int musicMasterId, ChartDifficulty difficulty);

    // Whether the chart can be offered to players. Charts without a row in ChartNoteCountMaster cannot.
    bool IsValid() const;
    std::string LevelText() const;
    std::string LockedText() const;
    std::string LockedTextForPopup() const;
    // The chart's goals, and whether the player has reached each of them. `oldValue` and `newValue` are the player's
    // best results before and after a live; null if there are none.
    std::vector<AchieveInfo> GetAchieves(const Shared::Objects::ClearInfo* oldValue,
                                         const Shared::Objects::ClearInfo* newValue) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ChartMaster>& Describe();
};

struct ChartNoteCountMaster : MasterBase<std::tuple<int, ChartSectionType>, ChartNoteCountMaster> {
    int ChartId = 0;
    ChartSectionType Section{};
    int Count = 0;

    std::tuple<int, ChartSectionType> PrimaryKey() const { return {ChartId, Section}; }
    static const RecordTable<ChartNoteCountMaster>& Describe();
};

// An explanation in a lesson. It appears at the start of a measure, and stays until the next explanation. Rows are in
// the order of their measures.
struct ChartLessonMaster : MasterBase<std::tuple<int, int>, ChartLessonMaster> {
    int ChartId = 0;
    int MeasureIndex = 0;
    std::string Text;
    std::vector<std::string> ImagePaths;

    std::tuple<int, int> PrimaryKey() const { return {ChartId, MeasureIndex}; }
    static const RecordTable<ChartLessonMaster>& Describe();
};
