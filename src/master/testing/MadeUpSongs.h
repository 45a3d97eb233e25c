#pragma once

#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"

// A song for a test that fills the tables itself. The song's name is "曲", followed by its id. The id of a chart is ten
// times the song's id, plus the difficulty.
struct MadeUpSong {
    int Id = 0;
    std::array<float, 4> Levels{5, 10, 15, 20}; // from Easy to Expert; 0: the song has no chart of this difficulty
    MusicCategory Category = MusicCategory::Original;
    int UnitId = 1;
    float Bpm = 120;
    bool CanFairUse = true;
    bool HasMovie = false;
};

// Replaces all songs in the tables by `songs`. A song with a higher id is newer.
inline void FillSongTables(const std::vector<MadeUpSong>& songs)
{
    std::vector<MusicMaster> musics;
    std::vector<MusicMixMaster> mixes;
    std::vector<ChartMaster> charts;
    std::vector<ChartNoteCountMaster> counts;
    for (const MadeUpSong& song : songs) {
        musics.push_back({.Id = song.Id,
                          .Name = fmt::format("曲{}", song.Id),
                          .Category = song.Category,
                          .UnitPrimaryKey = song.UnitId,
                          .DefaultOrder = song.Id,
                          .MusicBpm = song.Bpm,
                          .EndDate = Date(2099, 1, 1),
                          .HasMovie = song.HasMovie,
                          .CanFairUse = song.CanFairUse});
        for (int difficulty = 1; difficulty <= std::ssize(song.Levels); ++difficulty) {
            if (song.Levels[difficulty - 1] == 0)
                continue;
            charts.push_back({.Id = song.Id * 10 + difficulty,
                              .MusicPrimaryKey = song.Id,
                              .Difficulty = static_cast<ChartDifficulty>(difficulty),
                              .Level = song.Levels[difficulty - 1],
                              .AchieveId = difficulty,
                              .DesignerPrimaryKey = 1});
            counts.push_back({.ChartId = charts.back().Id, .Count = 100});
        }
        mixes.push_back({.MusicPrimaryKey = song.Id, .Section = ChartSectionType::Middle});
    }
    FillTable(musics);
    FillTable(mixes);
    FillTable(charts);
    FillTable(counts);
}
