#pragma once

#include <algorithm>
#include <limits>

#include "shared/objects/Episode.h"

// A chapter of a character's, a band's or an event's story, in the form that the lists of chapters need. It is passed
// by value, and is created implicitly from a row of any of the three tables.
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

// The functions below treat every condition on event points as met when `eventPoint` is left out.
// IConditionalMasterExtensions::IsAvailable() does the opposite: without `eventPoint`, it treats these conditions as
// not met.
namespace IChapterSelectableEpisodeMasterExtensions {

constexpr int AnyEventPoint = std::numeric_limits<int>::max();

// Whether the chapter's episode is unlocked, and within its term. Throws when the tables do not have the episode.
bool IsAvailable(IChapterSelectableEpisodeMaster self, int eventPoint = AnyEventPoint);
// Whether the chapter is available and the player has not read it yet.
bool IsNew(IChapterSelectableEpisodeMaster self, int eventPoint = AnyEventPoint);

template <class Chapters> bool HasNewEpisode(const Chapters& masters, int eventPoint = AnyEventPoint)
{
    return std::ranges::any_of(
        masters, [eventPoint](IChapterSelectableEpisodeMaster chapter) { return IsNew(chapter, eventPoint); });
}

} // namespace IChapterSelectableEpisodeMasterExtensions
