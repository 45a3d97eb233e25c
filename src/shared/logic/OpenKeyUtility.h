#pragma once

struct MusicMaster;

// Rates how well one song follows another by their musical keys. The 24 keys are numbered round the circle of fifths,
// each minor key just before its relative major key.
class OpenKeyUtility {
public:
    // Returns 12 when the keys are the same or close to each other, 6 for a usual change of key, else 0. The circle is
    // closed in one direction only: from key 23 to key 1 returns 12, but from key 1 to key 23 returns 0.
    static int CalcRating(int prevKey, int nextKey);
    static int CalcRating(const MusicMaster* prev, const MusicMaster* next);
    static bool IsMatchKey(int prevKey, int nextKey) { return CalcRating(prevKey, nextKey) > 0; }
};
