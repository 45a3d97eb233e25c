#include "master/music/ChartMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "master/RowsBy.h"
#include "shared/helpers/CommonTexts.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Logic::LiveCalculator;
using Shared::Objects::ClearInfo;

static const MasterRegistration<ChartDesignerMaster> chartDesignerRegistration;
static const MasterRegistration<ChartAchieveMaster> chartAchieveRegistration;
static const MasterRegistration<ChartMaster> chartRegistration;
static const MasterRegistration<ChartNoteCountMaster> chartNoteCountRegistration;
static const MasterRegistration<ChartLessonMaster> chartLessonRegistration;

const RecordTable<ChartDesignerMaster>& ChartDesignerMaster::Describe()
{
    static const RecordTable<ChartDesignerMaster> table{
        "ChartDesignerMaster",
        {0, "Id", &ChartDesignerMaster::Id},
        {1, "Name", &ChartDesignerMaster::Name},
    };
    return table;
}

const EnumTable& DescribeEnum(ChartAchieveType)
{
    using enum ChartAchieveType;
    static const EnumTable table{
        {Score, "Score", "Score"},
        {Combo, "Combo", "最大Combo數"},
        {ClearCount, "ClearCount", "Clear回數"},
    };
    return table;
}

const RecordTable<ChartAchieveMaster>& ChartAchieveMaster::Describe()
{
    static const RecordTable<ChartAchieveMaster> table{
        "ChartAchieveMaster",
        {0, "Id", &ChartAchieveMaster::Id},
        {1, "Type", &ChartAchieveMaster::Type},
        {2, "Value", &ChartAchieveMaster::Value},
        {3, "RewardStockPrimaryKey", &ChartAchieveMaster::RewardStockPrimaryKey, "StockMaster"},
        {4, "RewardAmount", &ChartAchieveMaster::RewardAmount},
    };
    return table;
}

const StockMaster* ChartAchieveMaster::RewardStock() const
{
    return Follow<StockMaster>(RewardStockPrimaryKey);
}

const RecordTable<ChartMaster>& ChartMaster::Describe()
{
    static const RecordTable<ChartMaster> table{
        "ChartMaster",
        {0, "Id", &ChartMaster::Id},
        {1, "MusicPrimaryKey", &ChartMaster::MusicPrimaryKey, "MusicMaster"},
        {2, "Difficulty", &ChartMaster::Difficulty},
        {3, "Level", &ChartMaster::Level},
        {4, "AchieveId", &ChartMaster::AchieveId},
        {5, "Trends", &ChartMaster::Trends},
        {6, "OverrideLevel", &ChartMaster::OverrideLevel},
        {7, "DesignerPrimaryKey", &ChartMaster::DesignerPrimaryKey, "ChartDesignerMaster"},
    };
    return table;
}

const MusicMaster* ChartMaster::Music() const
{
    return Follow<MusicMaster>(MusicPrimaryKey);
}

const ChartDesignerMaster* ChartMaster::Designer() const
{
    return Follow<ChartDesignerMaster>(DesignerPrimaryKey);
}

const RecordTable<ChartNoteCountMaster>& ChartNoteCountMaster::Describe()
{
    static const RecordTable<ChartNoteCountMaster> table{
        "ChartNoteCountMaster",
        {0, "ChartId", &ChartNoteCountMaster::ChartId},
        {1, "Section", &ChartNoteCountMaster::Section},
        {2, "Count", &ChartNoteCountMaster::Count},
    };
    return table;
}

const RecordTable<ChartLessonMaster>& ChartLessonMaster::Describe()
{
    static const RecordTable<ChartLessonMaster> table{
        "ChartLessonMaster",
        {0, "ChartId", &ChartLessonMaster::ChartId},
        {1, "MeasureIndex", &ChartLessonMaster::MeasureIndex},
        {2, "Text", &ChartLessonMaster::Text},
        {3, "ImagePaths", &ChartLessonMaster::ImagePaths},
    };
    return table;
}

const ChartMaster* ChartMaster::Get(int musicMasterId, ChartDifficulty difficulty)
{
    const auto charts = RowsBy<ChartMaster, &ChartMaster::MusicPrimaryKey>(musicMasterId);
    const auto chart = std::ranges::find(charts, difficulty, &ChartMaster::Difficulty);
    return chart == charts.end() ? nullptr : *chart;
}

bool ChartMaster::IsValid() const
{
    return !RowsBy<ChartNoteCountMaster, &ChartNoteCountMaster::ChartId>(Id).empty();
}

std::string ChartMaster::LevelText() const
{
    if (!OverrideLevel.empty())
        return OverrideLevel;
    const int whole = Truncate(Level);
    return std::to_string(whole) + (Level == static_cast<float>(whole) ? "" : "+");
}

std::string ChartMaster::LockedText() const
{
    return Format(CommonTextType::ChartLockedText, LevelText());
}

std::string ChartMaster::LockedTextForPopup() const
{
    return Format(CommonTextType::ChartLockedTextForPopup, LevelText());
}

static int Measure(const ClearInfo* results, ChartAchieveType type, int targetScore)
{
    if (!results)
        return 0;
    switch (type) {
    case ChartAchieveType::Score:
        return static_cast<int>(LiveCalculator::GetScoreRank(results->Score, targetScore));
    case ChartAchieveType::Combo:
        return results->MaxCombo;
    case ChartAchieveType::ClearCount:
        return results->ClearCount;
    }
    return 0;
}

std::vector<AchieveInfo> ChartMaster::GetAchieves(const ClearInfo* oldValue, const ClearInfo* newValue) const
{
    if (const MusicMaster* music = MusicMaster::GetOrDefault(MusicPrimaryKey); music && music->IsLesson())
        return {};
    const int targetScore = LiveCalculator::GetTargetScore({this});
    std::vector<AchieveInfo> achieves;
    for (const ChartAchieveMaster* goal : ChartAchieveMaster::GetList()) {
        if (goal->Id != AchieveId)
            continue;
        const int target = goal->Type == ChartAchieveType::Combo
                               ? LiveCalculator::GetFloatingComboCount(this, goal->Value)
                               : goal->Value;
        AchieveState state = AchieveState::None;
        if (Measure(oldValue, goal->Type, targetScore) >= target)
            state = AchieveState::Completed;
        else if (Measure(newValue, goal->Type, targetScore) >= target)
            state = AchieveState::JustComplete;
        achieves.push_back({goal, target, state});
    }
    return achieves;
}
