// The part of IDJBoothService with which players visit the clubs of others.

#include "server/calls/Routes.h"
#include "server/lives/GuestBook.h"
#include "server/players/Accounts.h"
#include "server/players/DJBooth.h"
#include "server/players/Likes.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"
#include "server/residents/ResidentVisits.h"
#include "shared/api/IDJBoothService.h"
#include "shared/services/UserResponse.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Returns a random user who has a club to show, but never the caller. Users who have a set list for visitors in their
// DJ booth are preferred.
std::int64_t GetRandomUserId(Call& call)
{
    Resident::PrepareRecords(call);
    std::optional<std::int64_t> quietHost;
    for (const auto& [userId] : call.Store().Select<std::int64_t>(
             "SELECT user FROM accounts WHERE user != ? ORDER BY random()", {call.UserId()})) {
        const auto& user = call.RecordOf<UserResponse>(userId);
        if (!user.Profile || !TutorialPhaseExtensions::IsMainTutorialEnded(user.TutorialPhase))
            continue;
        if (std::ranges::any_of(SetlistsOf(call, userId), &DJBoothMedley::IsActive))
            return userId;
        quietHost = userId;
    }
    Require(quietHost.has_value(), ApiStatusCode::PlayerDataNotFound);
    return *quietHost;
}

UserClubResponse GetUserClub(Call& call, std::int64_t userId)
{
    Require(Resident::Find(call, userId) || Accounts(call.Store()).Exists(userId), ApiStatusCode::PlayerDataNotFound);
    const bool isOwner = userId == call.UserId();
    // The caller's live pass may have begun or ended since the last visit, which changes how many set lists the booth
    // has.
    if (isOwner)
        FurnishBooth(call);
    else
        RememberResidents(call, {userId});
    const auto& user = call.RecordOf<UserResponse>(userId);
    UserClubResponse club{
        .Profile = PublicProfile(call, userId),
        .MainDeck = user.MainDeck(),
        .Club = user.GetClub(),
        .LikeAvailable = Likes(call).Availability(userId),
        .HasNewScoreLog = isOwner && GuestBook(call).UnreadCount() > 0,
    };
    for (const DJBoothMedley* setlist : SetlistsOf(call, userId)) {
        if (isOwner || setlist->IsActive)
            club.Medleys.push_back(*setlist);
    }
    return club;
}

const Service service([](Routes& routes) {
    routes.On(IDJBoothService::GetRandomUserIdAsync, GetRandomUserId);
    routes.On(IDJBoothService::GetUserClubAsync, GetUserClub);
});

} // namespace

} // namespace Server
