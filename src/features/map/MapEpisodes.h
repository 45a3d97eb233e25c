#pragma once

#include "features/map/MapObjectData.h"
#include "master/MasterBase.h"

struct EpisodeMaster;

// Whether the player meets the row's conditions. A condition without a row is logged and counts as unmet, so that it
// closes one place and not the town.
template <class Row> bool IsOpenToPlayer(const Row* row)
{
    try {
        return row->IsAvailable();
    } catch (const MasterNotFoundError&) {
        Log::Report();
        return false;
    }
}

// The stories of the town that can be watched today.
std::vector<const EpisodeMaster*> OpenMapEpisodes();

// Draws by lot which of these stories are told on which spots of these maps, and places their people. Birthdays come
// first, then special ones; among the others those that the player does not know have better chances.
std::vector<std::shared_ptr<MapCharacterData>> PlaceMapEvents(const std::vector<const EpisodeMaster*>& episodes,
                                                              const std::vector<const MapMaster*>& maps);
