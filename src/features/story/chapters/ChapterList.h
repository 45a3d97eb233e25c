#pragma once

#include "features/story/chapters/ChapterSelectableEpisode.h"

#include <vector>

// The chapters of one story, and which of them the player gets to see.
class ChapterList {
public:
    // `eventPoints` are the player's points in the event. With AnyEventPoint, all requirements for points count as met.
    // If the player's data already holds a status for a chapter, that status is used, and not the requirements.
    ChapterList(std::vector<IChapterSelectableEpisodeMaster> masters, int eventPoints);

    // Returns the chapters to show, the latest first: all chapters that the player has read or can read now, and the
    // next chapter after these, which is shown as locked.
    std::vector<ChapterSelectableEpisode> Shown() const;
    // Returns `chapter` and all later chapters, except those that are locked.
    std::vector<Shared::Objects::Episode> PlayableFrom(const ChapterSelectableEpisode& chapter) const;

private:
    std::vector<ChapterSelectableEpisode> _episodes; // sorted by chapter number
};
