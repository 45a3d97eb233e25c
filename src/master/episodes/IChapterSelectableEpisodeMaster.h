#pragma once

#include <algorithm>
#include <limits>

#include "shared/objects/Episode.h"

// A chapter of a character's, a unit's or an event's story, as the lists of chapters see it. It is a small value, and a
// row of any of the three tables converts to it.
struct IChapterSelectableEpisodeMaster {
    IChapterSelectableEpisodeMaster() = default;
    template <class Row>
    IChapterSelectableEpisodeMaster(const Row* row)
        : Id(row->Id), Category(Row::Category), BackgroundId(row->BackgroundId), ChapterNumber(row->ChapterNumber)
    {
    }

    int Id = 0;
    EpisodeCategory Category{};
    int BackgroundId = 0;
    int ChapterNumber = 0;

    bool IsFirstChapter() const;
    std::string GetTextChapterNumber() const;
};

// Unlike IConditionalMasterExtensions, these take a condition on event points as met unless points are given.
namespace IChapterSelectableEpisodeMasterExtensions {

constexpr int AnyEventPoint = std::numeric_limits<int>::max();

// Whether its episode is in term and unlocked. Throws when there is no such episode.
bool IsAvailable(IChapterSelectableEpisodeMaster self, int eventPoint = AnyEventPoint);
// Available, and not read yet.
bool IsNew(IChapterSelectableEpisodeMaster self, int eventPoint = AnyEventPoint);

template <class Chapters> bool HasNewEpisode(const Chapters& masters, int eventPoint = AnyEventPoint)
{
    return std::ranges::any_of(
        masters, [eventPoint](IChapterSelectableEpisodeMaster chapter) { return IsNew(chapter, eventPoint); });
}

} // namespace IChapterSelectableEpisodeMasterExtensions
