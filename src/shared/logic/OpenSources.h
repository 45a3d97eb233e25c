#pragma once

#include "shared/logic/ExchangeItemModel.h"
#include "shared/services/ProgressRecords.h"

struct CardAcquisitionAreas;
struct CardMaster;
struct EventMaster;
struct GachaMaster;
struct QuestBlockMaster;

// What still gives something to a player, today or later in its term, by the tables and by what they have had already.
// Home's banners, the notices and the list of ways to a card all ask here, so that nobody is sent where there is
// nothing left for them.
struct OpenSources {
    // What the server tells of the player. Of what is missing here nothing counts as used up.
    OrderedMap<int, Date> GachaEnds; // where they differ from those in the tables
    ExchangeItemModel::Counts Exchanged;
    std::vector<Shared::Services::QuestMapStatus> Quests;

    // As long as its points count.
    bool Include(const EventMaster* event) const;
    bool Include(const GachaMaster* gacha) const;
    bool Include(const ExchangeItemMaster* offer) const;
    // The rewards for clearing it, which are paid once.
    bool IncludeFirstRewardsOf(const QuestBlockMaster* block) const;

    CardAcquisitionAreas WaysTo(const CardMaster* card) const;
};
