#pragma once

#include "shared/logic/LiveTypes.h"

struct MusicMaster;
struct MusicMixMaster;

// Arranges the songs of a medley. It rates an order by how well each song suits its place, and how well tempo and key
// fit where one song leads into the next. Every song must have at least a Middle section.
class SongListGenerator {
public:
    using Songs = std::vector<const MusicMaster*>;

    // Returns the order with the best rating. If several orders have this rating, returns the one that begins with the
    // lowest ids.
    static Songs Generate(Songs songs);
    // Adds random candidates after `songs` until there are `totalLength` songs. Does this a few times, and returns the
    // result with the best rating.
    static Songs FillSongList(Songs songs, const Songs& candidates, int totalLength);

    static int CalcRating(const Songs& order);
    static int CalcRating(const MusicMixMaster& previous, const MusicMixMaster& next);
    static int CalcSectionTrendRating(const MusicMaster* music, ChartSectionType section);

    // Calls `visit` once for each distinct order of the items, beginning with the ascending one.
    template <class T, class Visit, class Key = std::identity>
    static void Permute(std::vector<T> items, Visit visit, Key key = {})
    {
        std::ranges::sort(items, {}, key);
        do
            visit(std::as_const(items));
        while (std::ranges::next_permutation(items, {}, key).found);
    }
};
