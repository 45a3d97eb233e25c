#pragma once

#include "core/Record.h"
#include "shared/objects/Club.h"
#include "shared/objects/Deck.h"
#include "shared/objects/LiveSE.h"
#include "shared/objects/UserProfile.h"
#include "shared/services/DJBoothRecords.h"
#include "shared/services/LikeRecords.h"

namespace Shared::Services {

// A player's club, as its owner or a visitor sees it.
struct UserClubResponse {
    std::shared_ptr<Objects::UserProfile> Profile;
    Objects::Deck MainDeck;
    Objects::Club Club;
    Services::LikeAvailable LikeAvailable{};
    std::vector<DJBoothMedley> Medleys;
    bool HasNewScoreLog = false;

    static const RecordTable<UserClubResponse>& Describe();
};

// The reply to buying a club item, or the next level of one: the item after the purchase, and the new amounts of the
// stocks that were spent.
struct BuyClubItemResponse {
    std::shared_ptr<Objects::ClubItem> Item;
    OrderedMap<int, int> Stocks;

    static const RecordTable<BuyClubItemResponse>& Describe();
};

// The packs of sound effects that the player can use in lives, and the player's presets of these sounds.
struct LiveSEResponse {
    std::vector<int> LiveSEPackIds;
    std::vector<Objects::LiveSE> LiveSEs;

    static const RecordTable<LiveSEResponse>& Describe();
};

} // namespace Shared::Services
