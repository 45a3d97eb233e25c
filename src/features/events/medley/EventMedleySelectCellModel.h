#pragma once

#include "shared/services/EventRecords.h"

struct EventMaster;
struct EventMedleySetlistMaster;

// A set list of a medley event, with the player's rank in the set list's own ranking. Set lists are unlocked by event
// points, so this model also has the player's points.
struct EventMedleySelectCellModel {
    const ::EventMaster* EventMaster = nullptr;
    const EventMedleySetlistMaster* Setlist = nullptr;
    std::optional<Shared::Objects::EventRank> RankInfo; // none before the first play
    int EventPoint = 0;
    bool IsForceUnlock = false; // can be chosen whatever points and tickets the player has

    // Returns the set lists that the event offers now, including those that the player cannot play yet. They are sorted
    // by EventMedleySetlistMaster::Order.
    static std::vector<EventMedleySelectCellModel>
    CreateCellModels(const ::EventMaster* eventMaster, const Shared::Services::SetlistRankingData& medleyData,
                     bool isForceUnlock);

    bool IsUnlocked() const;
    bool IsAffordable() const;
};
