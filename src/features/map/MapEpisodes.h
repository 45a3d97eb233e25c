#pragma once

#include "features/map/MapObjectData.h"
#include "master/MasterBase.h"

struct EpisodeMaster;

// Whether the player meets the conditions for a map or an episode. If its row names a condition that does not exist in
// the tables, this is logged, and the condition counts as not met. So a mistake in the tables locks only this map or
// episode, and not the whole town.
template <class Row> bool IsOpenToPlayer(const Row* row)
{
    try {
        return row->IsAvailable();
    } catch (const MasterNotFoundError&) {
        Log::Report();
        return false;
    }
}

// Returns the episodes that the player can watch in the town now.
std::vector<const EpisodeMaster*> OpenMapEpisodes();

// Chooses at random which of these episodes take place on the given maps, and at which spots. Returns the characters
// who tell them. Birthday episodes are placed first, then special ones. Among all others, an episode that the player
// has not read yet is more likely to be chosen.
std::vector<std::shared_ptr<MapCharacterData>> PlaceMapEvents(const std::vector<const EpisodeMaster*>& episodes,
                                                              const std::vector<const MapMaster*>& maps);
