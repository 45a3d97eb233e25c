#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/Friends.h"
#include "server/players/MusicGifts.h"
#include "server/players/Profiles.h"
#include "server/players/PublicPage.h"
#include "server/residents/Resident.h"
#include "shared/api/IFriendService.h"
#include "shared/services/UserResponse.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// `musicId` is 0 if the list is not about a song. Otherwise, each entry also tells whether the friend has the song or
// will get it as a gift, and whether the friend wishes for it.
std::vector<FriendProfile> GetFriendList(Call& call, int musicId)
{
    std::vector<FriendProfile> list;
    for (const auto& [other, status, since] : Friends::UpToDate(call).WithRequests()) {
        list.push_back(
            {.Profile = PublicProfile(call, other),
             .CreatedAt = since,
             .Status = status,
             .MusicOwned = call.RecordOf<UserResponse>(other).Inventory.Musics.contains(musicId)
                           || MusicGifts(call).IsWaiting(other, musicId),
             .IsMusicFavorite = std::ranges::count(call.RecordOf<MusicWishes>(other).MusicIds, musicId) > 0});
    }
    return list;
}

std::int64_t GetUserIdFromPlayerId(Call& call, const std::string& playerId)
{
    Resident::PrepareRecords(call);
    const auto userId = Accounts(call.Store()).FindByPlayerId(playerId);
    Require(userId && !call.RecordOf<PlayerSettings>(*userId).Hides(ProfileAccessType::IdSearchAvailable),
            ApiStatusCode::PlayerDataNotFound);
    return *userId;
}

bool IsDisabledProfileAccess(Call& call, std::int64_t userId, ProfileAccessType type)
{
    Require(Accounts(call.Store()).Exists(userId), ApiStatusCode::PlayerDataNotFound);
    return call.RecordOf<PlayerSettings>(userId).Hides(type);
}

FriendProfile SendFriendRequest(Call& call, std::int64_t other, bool isAccept)
{
    Friends friends = Friends::UpToDate(call);
    if (isAccept)
        friends.Accept(other);
    else
        friends.Request(other);
    return {.Profile = PublicProfile(call, other), .CreatedAt = call.Now(), .Status = friends.StatusOf(other)};
}

// For the console command `veteran`: every second resident becomes a friend, and two of the others have sent a friend
// request.
void BefriendResidents(Call& call)
{
    constexpr std::size_t Requests = 2;
    Friends friends = Friends::UpToDate(call);
    const auto& residents = Resident::AllWithAccounts(call);
    for (std::size_t index = 0; index < residents.size(); ++index) {
        if (index % 2 == 0)
            friends.Set(residents[index].UserId(), FriendStatus::Friend);
        else if (index / 2 < Requests)
            friends.Set(residents[index].UserId(), FriendStatus::Pending);
    }
}

const Service service([](Routes& routes) {
    routes.On(IFriendService::GetFriendListAsync, GetFriendList);
    routes.On(IFriendService::GetUserIdFromPlayerIdAsync, GetUserIdFromPlayerId);
    routes.On(IFriendService::IsDisabledProfileAccessAsync, IsDisabledProfileAccess);
    routes.On(IFriendService::SendFriendRequestAsync, SendFriendRequest);
    routes.On(IFriendService::CancelFriendRequestAsync,
              [](Call& call, std::int64_t other) { Friends::UpToDate(call).Withdraw(other); });
    routes.On(IFriendService::DeleteFriendAsync,
              [](Call& call, std::int64_t other) { Friends::UpToDate(call).Release(other); });
    routes.On(IFriendService::SetFavoriteAsync, [](Call& call, std::int64_t other, bool isFavorite) {
        Friends::UpToDate(call).SetFavorite(other, isFavorite);
    });
    routes.On(IFriendService::GetUserDetailProfileAsync, PublicPage);
    routes.ForVeterans(BefriendResidents);
});

} // namespace

} // namespace Server
