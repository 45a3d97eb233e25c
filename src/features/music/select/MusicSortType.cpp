#include "features/music/select/MusicSortType.h"

const EnumTable& DescribeEnum(MusicSortType)
{
    using enum MusicSortType;
    static const EnumTable table{
        {ReleaseDate, "ReleaseDate", "登場順序"},
        {MusicName, "MusicName", "曲名"},
        {Level, "Level", "等級"},
        {BestScore, "BestScore", "High Score"},
        {ClearRank, "ClearRank", "通關狀況"},
        {ArtistName, "ArtistName", "歌手名"},
        {BPM, "BPM", "BPM"},
        {ClearCount, "ClearCount", "通關回數"},
        {ScoreRank, "ScoreRank", "Score Rank"},
    };
    return table;
}
