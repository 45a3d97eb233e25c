#pragma once

#include "shared/services/EventRecords.h"

struct EventMaster;
struct EventMedleySetlistMaster;

// A set list of a medley event, as the player stands to it.
struct EventMedleySelectCellModel {
    const ::EventMaster* EventMaster = nullptr;
    const EventMedleySetlistMaster* Setlist = nullptr;
    std::optional<Shared::Objects::EventRank> RankInfo; // none before the first play
    int EventPoint = 0;
    bool IsForceUnlock = false; // open whatever the points and tickets

    // Those that can be played now, in their order.
    static std::vector<EventMedleySelectCellModel>
    CreateCellModels(const ::EventMaster* eventMaster, const Shared::Services::SetlistRankingData& medleyData,
                     bool isForceUnlock);

    bool IsUnlocked() const;
    bool IsAffordable() const;
};
