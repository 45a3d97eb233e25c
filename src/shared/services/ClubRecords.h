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

// A bought item or level, and the stocks that are left.
struct BuyClubItemResponse {
    std::shared_ptr<Objects::ClubItem> Item;
    OrderedMap<int, int> Stocks;

    static const RecordTable<BuyClubItemResponse>& Describe();
};

// The sound packs that the player owns, and their presets.
struct LiveSEResponse {
    std::vector<int> LiveSEPackIds;
    std::vector<Objects::LiveSE> LiveSEs;

    static const RecordTable<LiveSEResponse>& Describe();
};

} // namespace Shared::Services
