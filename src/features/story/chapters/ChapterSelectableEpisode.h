#pragma once

#include "master/episodes/IChapterSelectableEpisodeMaster.h"

// A chapter as the player finds it.
struct ChapterSelectableEpisode {
    Shared::Objects::EpisodeStatus Status{};
    IChapterSelectableEpisodeMaster Master;

    bool IsLocked() const { return Status == Shared::Objects::EpisodeStatus::Locked; }
    Shared::Objects::Episode ToEpisode() const { return {Master.Category, Master.Id, Status}; }
};
