#pragma once

#include "features/story/chapters/ChapterSelectableEpisode.h"

#include <vector>

// The chapters of one story, and which of them the player gets to see.
class ChapterList {
public:
    // With event points, conditions that ask for more are unmet. The player's own record holds over the conditions.
    ChapterList(std::vector<IChapterSelectableEpisodeMaster> masters, int eventPoints);

    // The newest first. Those that were read and what can be read next, and before them the one after that, as locked.
    std::vector<ChapterSelectableEpisode> Shown() const;
    // That chapter and all later ones that can be read.
    std::vector<Shared::Objects::Episode> PlayableFrom(const ChapterSelectableEpisode& chapter) const;

private:
    std::vector<ChapterSelectableEpisode> _episodes; // in the order of their numbers
};
