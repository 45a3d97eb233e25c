#pragma once

#include "shared/logic/LiveTypes.h"

struct MusicMaster;
struct MusicMixMaster;

// The automatic mixer of medleys. It likes songs in the places that suit them, and seams whose tempos and keys agree.
// Every song that it is given needs a Middle section at least.
class SongListGenerator {
public:
    using Songs = std::vector<const MusicMaster*>;

    // The best of all orders; of equal ones, that with the lowest ids first.
    static Songs Generate(Songs songs);
    // The songs as they are, followed by the best of a few random draws from the candidates.
    static Songs FillSongList(Songs songs, const Songs& candidates, int totalLength);

    static int CalcRating(const Songs& order);
    static int CalcRating(const MusicMixMaster& previous, const MusicMixMaster& next);
    static int CalcSectionTrendRating(const MusicMaster* music, ChartSectionType section);

    // Visits each distinct order once, from the ascending one on.
    template <class T, class Visit, class Key = std::identity>
    static void Permute(std::vector<T> items, Visit visit, Key key = {})
    {
        std::ranges::sort(items, {}, key);
        do
            visit(std::as_const(items));
        while (std::ranges::next_permutation(items, {}, key).found);
    }
};
