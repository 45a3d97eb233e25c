#pragma once

#include "core/Enum.h"

// Stored settings count these.
enum class MusicSortType {
    ReleaseDate,
    MusicName,
    Level,
    BestScore,
    ClearRank,
    ArtistName,
    BPM,
    ClearCount,
    ScoreRank
};
const EnumTable& DescribeEnum(MusicSortType);
