#pragma once

#include "core/Record.h"

struct EpisodeMaster;

enum class EpisodeCategory { Unit = 1, Event = 2, Card = 3, LiveResult = 4, Map = 5, Character = 6, Tutorial = 9 };
const EnumTable& DescribeEnum(EpisodeCategory);

namespace Shared::Objects {

enum class EpisodeStatus { Locked, Unlocked, ReadCompleted, HasNoEpisode };
const EnumTable& DescribeEnum(EpisodeStatus);

// How far the player is with one episode of a story.
struct Episode {
    EpisodeCategory Category{};
    int Id = 0;
    EpisodeStatus Status{};

    std::string ScenarioResourceName() const;
    // Null when the tables do not have the episode.
    const EpisodeMaster* Master() const;

    static const RecordTable<Episode>& Describe();
};

} // namespace Shared::Objects
