#pragma once

#include "master/episodes/EpisodeMaster.h"
#include "master/episodes/IChapterSelectableEpisodeMaster.h"

// A chapter as the player finds it.
struct ChapterSelectableEpisode {
    Shared::Objects::EpisodeStatus Status{};
    IChapterSelectableEpisodeMaster Master;
    // Held, for an update may withdraw it while the list is open.
    const EpisodeMaster* Row = nullptr;

    bool IsLocked() const { return Status == Shared::Objects::EpisodeStatus::Locked; }
    Shared::Objects::Episode ToEpisode() const { return {Master.Category, Master.Id, Status}; }
};
