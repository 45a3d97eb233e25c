#pragma once

#include "core/OrderedSet.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"
#include "ui/sorting/ISortFilterSaveData.h"

class DifficultySelectModel;

enum class MusicSelectDisplayMode { Carousel, Grid, OneLine };
const EnumTable& DescribeEnum(MusicSelectDisplayMode);

// These two records store the player's choices in song lists. The title screen deletes both when it clears the
// downloads. Otherwise a song's movie could stay switched on although its file is gone.
struct MusicSelectSaveData : SortFilterSaveData<MusicSelectSaveData> {
    ChartDifficulty SingleDifficulty = ChartDifficulty::Easy;
    ChartDifficulty MedleyDifficulty = ChartDifficulty::Easy;
    ::ScoreViewType ScoreViewType = ::ScoreViewType::Score;
    int SelectedChartId = 0;
    bool IsOwnedOnly = false;
    MusicSelectDisplayMode DisplayMode = MusicSelectDisplayMode::Carousel;

    ChartDifficulty GetDifficulty(bool isMedley) const;
    // Does nothing for ChartDifficulty::None.
    void SetDifficulty(ChartDifficulty difficulty, bool isMedley);
    // Returns one model for each song, with the saved difficulty already chosen if its chart is unlocked. For several
    // songs, this is the difficulty that is saved for medleys.
    std::vector<std::shared_ptr<DifficultySelectModel>>
    CreateDifficultySelectModels(const std::vector<int>& musicIds) const;

    static const RecordTable<MusicSelectSaveData>& Describe();
};

struct MovieModeSaveData : Orvel::SaveData::SaveData<MovieModeSaveData> {
    // The songs whose lives show a movie in place of the stage, because the player has switched it on.
    OrderedSet<int> OnMusicIds;

    // The one copy that all callers share. It is loaded when it is first used.
    static MovieModeSaveData& Instance();
    static void DeleteCache() { Instance() = Load(); }

    static const RecordTable<MovieModeSaveData>& Describe();
};
