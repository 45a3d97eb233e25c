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

// A goal on a chart, with its reward.
struct ChartAchieveMaster : MasterBase<std::tuple<int, ChartAchieveType, int>, ChartAchieveMaster> {
    int Id = 0; // the charts' AchieveId
    ChartAchieveType Type{};
    int Value = 0; // a score rank, a percentage of the notes, or a number of clears
    int RewardStockPrimaryKey = 0;
    int RewardAmount = 0;

    const StockMaster* RewardStock() const;

    std::tuple<int, ChartAchieveType, int> PrimaryKey() const { return {Id, Type, Value}; }
    static const RecordTable<ChartAchieveMaster>& Describe();
};

// How a player stands to one goal of a chart.
struct AchieveInfo {
    const ChartAchieveMaster* Master = nullptr;
    int TargetValue = 0; // a combo as a number of notes
    AchieveState State{};
};

// One song at one difficulty.
struct ChartMaster : MasterBase<int, ChartMaster> {
    int Id = 0;
    int MusicPrimaryKey = 0;
    ChartDifficulty Difficulty{};
    float Level = 0; // a fraction is shown as "+"
    int AchieveId = 0;
    std::vector<float> Trends; // the axes of its radar
    std::string OverrideLevel; // when set, shown instead of the level
    int DesignerPrimaryKey = 0;

    const MusicMaster* Music() const;
    const ChartDesignerMaster* Designer() const;

    using MasterBase::Get;
    // Null when the song has no such chart.
    static const ChartMaster* Get(int musicMasterId, ChartDifficulty difficulty);

    // A chart whose notes were not counted is not offered.
    bool IsValid() const;
    std::string LevelText() const;
    std::string LockedText() const;
    std::string LockedTextForPopup() const;
    // From the player's results before and after a live. Null stands for none.
    std::vector<AchieveInfo> GetAchieves(const Shared::Objects::ClearInfo* oldValue,
                                         const Shared::Objects::ClearInfo* newValue) const;

    int PrimaryKey() const { return Id; }
    static const RecordTable<ChartMaster>& Describe();
};

// The number of notes in one section of a chart.
struct ChartNoteCountMaster : MasterBase<std::tuple<int, ChartSectionType>, ChartNoteCountMaster> {
    int ChartId = 0;
    ChartSectionType Section{};
    int Count = 0;

    std::tuple<int, ChartSectionType> PrimaryKey() const { return {ChartId, Section}; }
    static const RecordTable<ChartNoteCountMaster>& Describe();
};

// What a lesson says from one measure on. Rows stand in the order of their measures.
struct ChartLessonMaster : MasterBase<std::tuple<int, int>, ChartLessonMaster> {
    int ChartId = 0;
    int MeasureIndex = 0;
    std::string Text;
    std::vector<std::string> ImagePaths;

    std::tuple<int, int> PrimaryKey() const { return {ChartId, MeasureIndex}; }
    static const RecordTable<ChartLessonMaster>& Describe();
};
