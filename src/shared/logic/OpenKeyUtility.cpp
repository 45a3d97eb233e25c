#include "shared/logic/OpenKeyUtility.h"

#include "master/music/MusicMaster.h"

int OpenKeyUtility::CalcRating(int prevKey, int nextKey)
{
    constexpr int KeyCount = 24;
    constexpr int HarmonicRating = 12;
    constexpr int ModulationRating = 6;

    const auto isOneOf = [step = nextKey - prevKey](std::initializer_list<int> steps) {
        return std::ranges::count(steps, step) > 0 || std::ranges::count(steps, step + KeyCount) > 0;
    };
    if (isOneOf({-2, 0, 2, 1}))
        return HarmonicRating;
    return isOneOf({-1, 7, -10, 4, -6}) ? ModulationRating : 0;
}

int OpenKeyUtility::CalcRating(const MusicMaster* prev, const MusicMaster* next)
{
    return CalcRating(prev->OpenKey, next->OpenKey);
}
