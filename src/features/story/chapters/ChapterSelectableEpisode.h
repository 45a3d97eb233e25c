#pragma once

#include "master/episodes/EpisodeMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"

// A chapter in the list from which the player selects one. Each chapter is one episode, and is locked, unlocked or
// read.
struct ChapterSelectableEpisode {
    Shared::Objects::EpisodeStatus Status{};
    IChapterSelectableEpisodeMaster Master;
    // The episode's row in the tables. An update may remove the row from the tables while the list is open, but this
    // pointer stays valid.
    const EpisodeMaster* Row = nullptr;

    bool IsLocked() const { return Status == Shared::Objects::EpisodeStatus::Locked; }
    Shared::Objects::Episode ToEpisode() const { return {Master.Category, Master.Id, Status}; }
};
