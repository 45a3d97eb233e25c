#pragma once

#include "core/Enum.h"

// Save data stores these as numbers, so their order must not change.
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
