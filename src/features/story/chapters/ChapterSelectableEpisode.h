#pragma once

#include "master/episodes/EpisodeMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"

// An episode that the player can select as a chapter, and whether it is locked, unlocked or read.
struct ChapterSelectableEpisode {
    Shared::Objects::EpisodeStatus Status{};
    IChapterSelectableEpisodeMaster Master;
    // The episode's row in the tables. An update may remove the row from the tables while the list is open, but this
    // pointer stays valid.
    const EpisodeMaster* Row = nullptr;

    bool IsLocked() const { return Status == Shared::Objects::EpisodeStatus::Locked; }
    Shared::Objects::Episode ToEpisode() const { return {Master.Category, Master.Id, Status}; }
};
