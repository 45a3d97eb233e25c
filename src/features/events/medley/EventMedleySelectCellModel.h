#pragma once

#include "shared/services/EventRecords.h"

struct EventMaster;
struct EventMedleySetlistMaster;

// A set list of a medley event, with the player's rank in it. The other members decide whether the player can play the
// set list.
struct EventMedleySelectCellModel {
    const ::EventMaster* EventMaster = nullptr;
    const EventMedleySetlistMaster* Setlist = nullptr;
    std::optional<Shared::Objects::EventRank> RankInfo; // none before the first play
    int EventPoint = 0;
    bool IsForceUnlock = false; // can be played whatever points and tickets the player has

    // Returns the event's set lists that are open now, sorted by EventMedleySetlistMaster::Order.
    static std::vector<EventMedleySelectCellModel>
    CreateCellModels(const ::EventMaster* eventMaster, const Shared::Services::SetlistRankingData& medleyData,
                     bool isForceUnlock);

    bool IsUnlocked() const;
    bool IsAffordable() const;
};
