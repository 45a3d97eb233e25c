#pragma once

#include "core/OrderedSet.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"
#include "ui/sorting/ISortFilterSaveData.h"

class DifficultySelectModel;

enum class MusicSelectDisplayMode { Carousel, Grid, OneLine };
const EnumTable& DescribeEnum(MusicSelectDisplayMode);

// The two entries in which the choice of songs is remembered. Both speak of downloads, and go when those are cleared.
struct MusicSelectSaveData : SortFilterSaveData<MusicSelectSaveData> {
    ChartDifficulty SingleDifficulty = ChartDifficulty::Easy;
    ChartDifficulty MedleyDifficulty = ChartDifficulty::Easy;
    ::ScoreViewType ScoreViewType = ::ScoreViewType::Score;
    int SelectedChartId = 0;
    bool IsOwnedOnly = false;
    MusicSelectDisplayMode DisplayMode = MusicSelectDisplayMode::Carousel;

    ChartDifficulty GetDifficulty(bool isMedley) const;
    // None changes nothing.
    void SetDifficulty(ChartDifficulty difficulty, bool isMedley);
    // One for each song, on the difficulty that is remembered for that many songs.
    std::vector<std::shared_ptr<DifficultySelectModel>>
    CreateDifficultySelectModels(const std::vector<int>& musicIds) const;

    static const RecordTable<MusicSelectSaveData>& Describe();
};

struct MovieModeSaveData : Orvel::SaveData::SaveData<MovieModeSaveData> {
    // The songs whose live shows their movie instead of the stage.
    OrderedSet<int> OnMusicIds;

    // Read at its first use, and again after DeleteCache.
    static MovieModeSaveData& Instance();
    static void DeleteCache() { Instance() = Load(); }

    static const RecordTable<MovieModeSaveData>& Describe();
};
