#include "shared/services/ClubRecords.h"

#include "core/RecordTable.h"

namespace Shared::Services {

const RecordTable<UserClubResponse>& UserClubResponse::Describe()
{
    static const RecordTable<UserClubResponse> table{
        "UserClubResponse",
        {0, "Profile", &UserClubResponse::Profile},
        {1, "MainDeck", &UserClubResponse::MainDeck},
        {2, "Club", &UserClubResponse::Club},
        {3, "LikeAvailable", &UserClubResponse::LikeAvailable},
        {4, "Medleys", &UserClubResponse::Medleys},
        {5, "HasNewScoreLog", &UserClubResponse::HasNewScoreLog},
    };
    return table;
}

const RecordTable<BuyClubItemResponse>& BuyClubItemResponse::Describe()
{
    static const RecordTable<BuyClubItemResponse> table{
        "BuyClubItemResponse",
        {0, "Item", &BuyClubItemResponse::Item},
        {1, "Stocks", &BuyClubItemResponse::Stocks},
    };
    return table;
}

const RecordTable<LiveSEResponse>& LiveSEResponse::Describe()
{
    static const RecordTable<LiveSEResponse> table{
        "LiveSEResponse",
        {0, "LiveSEPackIds", &LiveSEResponse::LiveSEPackIds},
        {1, "LiveSEs", &LiveSEResponse::LiveSEs},
    };
    return table;
}

} // namespace Shared::Services
