#pragma once

struct MusicMaster;

// How well one song's musical key leads into the next one's. Keys are numbered round the circle of 24.
class OpenKeyUtility {
public:
    // 12 for neighbours, 6 for a usual modulation, else 0.
    static int CalcRating(int prevKey, int nextKey);
    static int CalcRating(const MusicMaster* prev, const MusicMaster* next);
    static bool IsMatchKey(int prevKey, int nextKey) { return CalcRating(prevKey, nextKey) > 0; }
};
