#include "features/music/MusicSelectSaveData.h"

#include "core/RecordTable.h"
#include "features/music/widgets/DifficultySelectModel.h"

const EnumTable& DescribeEnum(MusicSelectDisplayMode)
{
    using enum MusicSelectDisplayMode;
    static const EnumTable table{{Carousel, "Carousel"}, {Grid, "Grid"}, {OneLine, "OneLine"}};
    return table;
}

ChartDifficulty MusicSelectSaveData::GetDifficulty(bool isMedley) const
{
    const ChartDifficulty stored = isMedley ? MedleyDifficulty : SingleDifficulty;
    return stored == ChartDifficulty::None ? ChartDifficulty::Easy : stored;
}

void MusicSelectSaveData::SetDifficulty(ChartDifficulty difficulty, bool isMedley)
{
    if (difficulty != ChartDifficulty::None)
        (isMedley ? MedleyDifficulty : SingleDifficulty) = difficulty;
}

std::vector<std::shared_ptr<DifficultySelectModel>>
MusicSelectSaveData::CreateDifficultySelectModels(const std::vector<int>& musicIds) const
{
    std::vector<std::shared_ptr<DifficultySelectModel>> models;
    for (const int musicId : musicIds)
        models.push_back(std::make_shared<DifficultySelectModel>(musicId, GetDifficulty(musicIds.size() > 1)));
    return models;
}

const RecordTable<MusicSelectSaveData>& MusicSelectSaveData::Describe()
{
    static const RecordTable<MusicSelectSaveData> table{
        "MusicSelectSaveData",
        {"SortFilterSetting", SortFilterMember},
        {"SingleDifficulty", &MusicSelectSaveData::SingleDifficulty},
        {"MedleyDifficulty", &MusicSelectSaveData::MedleyDifficulty},
        {"ScoreViewType", &MusicSelectSaveData::ScoreViewType},
        {"SelectedChartId", &MusicSelectSaveData::SelectedChartId},
        {"IsOwnedOnly", &MusicSelectSaveData::IsOwnedOnly},
        {"DisplayMode", &MusicSelectSaveData::DisplayMode},
    };
    return table;
}

MovieModeSaveData& MovieModeSaveData::Instance()
{
    static MovieModeSaveData instance = Load();
    return instance;
}

const RecordTable<MovieModeSaveData>& MovieModeSaveData::Describe()
{
    static const RecordTable<MovieModeSaveData> table{"MovieModeSaveData",
                                                      {"_onMusicIdArray", &MovieModeSaveData::OnMusicIds}};
    return table;
}
