#include "server/residents/ResidentVisits.h"

#include "core/Random.h"
#include "core/RecordTable.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/lives/GuestBook.h"
#include "server/lives/Play.h"
#include "server/players/Accounts.h"
#include "server/players/Friends.h"
#include "server/players/Likes.h"
#include "server/players/MusicGifts.h"
#include "server/progress/Progress.h"
#include "server/residents/Resident.h"
#include "shared/Player.h"
#include "shared/logic/MusicSale.h"
#include "shared/services/UserResponse.h"

namespace Server {

using namespace Shared::Objects;
using Shared::Services::UserResponse;

namespace {

struct Neighbourhood {
    Date HeardUntil;
    std::vector<std::int64_t> Acquaintances; // the user ids of residents whom the player has met

    static const RecordTable<Neighbourhood>& Describe()
    {
        static const RecordTable<Neighbourhood> table{
            "Neighbourhood",
            {0, "HeardUntil", &Neighbourhood::HeardUntil},
            {1, "Acquaintances", &Neighbourhood::Acquaintances},
        };
        return table;
    }
};

// Returns the residents whom the caller has met. Leaves out residents who no longer exist, and those whose request or
// friendship the caller has ended.
std::vector<const Resident*> Acquaintances(Call& call)
{
    const Friends friends = Friends::UpToDate(call);
    std::vector<const Resident*> residents;
    for (const std::int64_t userId : call.Record<Neighbourhood>().Acquaintances)
        if (const Resident* resident = Resident::Find(call, userId); resident && !friends.HasPartedFrom(userId))
            residents.push_back(resident);
    return residents;
}

// Returns one element of the list, each evening another one.
template <class List> auto OneOf(const List& list, std::int64_t evening)
{
    return list.at(static_cast<std::size_t>(evening) % list.size());
}

// A resident plays a set list of the player, signs the guest book and likes the club. The home screen counts new likes
// separately, so the player notices the visit even if older entries of the guest book are still unread. If the book
// cannot be signed, a resident whom the player has met before only likes the club.
void VisitClub(Call& call, std::int64_t evening, Date at)
{
    const Resident* guest = GuestBook(call).LetResidentSign(evening, at);
    if (guest)
        RememberResidents(call, {guest->UserId()});
    else if (const auto residents = Acquaintances(call); !residents.empty())
        guest = OneOf(residents, evening);
    else
        return;
    Likes(call).Enter(guest->UserId(), at);
    ComeOnline(call, guest->UserId(), at);
}

// A resident whom the player has met sends a friend request. Does nothing while another request is waiting, so that the
// player does not have to answer several in a row.
void AskForFriendship(Call& call, std::int64_t evening, Date at)
{
    std::vector<const Resident*> residents = Acquaintances(call);
    if (residents.empty())
        return VisitClub(call, evening, at);

    Friends friends = Friends::UpToDate(call);
    for (const auto& [other, status, since] : friends.WithRequests())
        if (status == FriendStatus::Pending)
            return;

    std::erase_if(residents, [&](const Resident* resident) {
        const bool keepsApart = std::ranges::count(resident->Hides, ProfileAccessType::FriendRequestAvailable) > 0;
        return keepsApart || !friends.IsOpenTo(resident->UserId());
    });
    if (residents.empty())
        return;
    const std::int64_t asking = OneOf(residents, evening)->UserId();
    friends.Set(asking, FriendStatus::Pending);
    ComeOnline(call, asking, at);
}

// Returns a song that the resident `giver` could give to the player, or null if there is none. It must be a song that
// players can give, and that this player does not have. Prefers songs that the player has wished for. If there are
// none, prefers songs that the resident does not have either.
const MusicMaster* SongFrom(Call& call, std::int64_t giver)
{
    const auto songs = MusicMaster::Where([](const MusicMaster* music) {
        return Shared::Logic::CanBeGiven(music) && !Player::IsOwnedMusicWithoutLivePass(music);
    });
    const auto appeal = [&](const MusicMaster* music) {
        if (std::ranges::count(call.Record<MusicWishes>().MusicIds, music->Id) > 0)
            return 2;
        return call.RecordOf<UserResponse>(giver).Inventory.Musics.contains(music->Id) ? 0 : 1;
    };
    return songs.empty() ? nullptr : *std::ranges::max_element(songs, {}, appeal);
}

// A resident gives the player one song for each song that the player has given to the resident. Does nothing while
// another gift is waiting for the player. Otherwise the player would get one song too many, because CountBetween() does
// not count waiting gifts.
void GiveSongBack(Call& call, std::int64_t evening, Date at)
{
    MusicGifts gifts(call);
    if (!gifts.WaitingFor(call.UserId()).empty())
        return;
    const Friends friends = Friends::UpToDate(call);
    for (const Resident& resident : Resident::AllWithAccounts(call)) {
        const std::int64_t giver = resident.UserId();
        if (gifts.CountBetween(call.UserId(), giver) <= gifts.CountBetween(giver, call.UserId())
            || friends.HasPartedFrom(giver))
            continue;
        if (const MusicMaster* music = SongFrom(call, giver)) {
            const auto stamps = Player::GetStamps();
            gifts.Send(giver, {call.UserId(), music->Id, stamps.empty() ? 0 : OneOf(stamps, evening)->Id});
            ComeOnline(call, giver, at);
        }
        return;
    }
}

Random RandomOf(Call& call, std::int64_t time)
{
    return Random(static_cast<std::uint64_t>(call.UserId()) << 32 ^ static_cast<std::uint64_t>(time));
}

// Every other evening brings one of these five errands. So in ten days, there are three visits to the club, one friend
// request and one song. Then the order changes.
void RunErrandOfEvening(Call& call, std::int64_t day, Date at)
{
    std::array errands{VisitClub, VisitClub, VisitClub, AskForFriendship, GiveSongBack};
    const auto count = static_cast<std::int64_t>(errands.size());
    const std::int64_t evening = day / 2;
    RandomOf(call, evening / count).Shuffle(errands);
    if (day % 2 == 0)
        errands.at(evening % count)(call, evening, at);
}

const Service service([](Routes& routes) {
    routes.OnProgress<Progress::LiveFinished>(
        [](Call& call, const Progress::LiveFinished& live) { RememberResidents(call, live.Played.Companions); });
});

} // namespace

void CatchUpWithResidents(Call& call)
{
    if (!TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase))
        return;
    constexpr int MostDays = 7;
    const Date now = call.Now();
    const Date today = StartOfGameDay(now);

    // `heardUntil` is the date up to which the visits of residents are already stored. For a new player, this date is
    // set to tomorrow, so that no resident comes on the first evening. A date after tomorrow was stored while the clock
    // ran ahead, and is set to tomorrow too. Otherwise no resident would come until then.
    Date& heardUntil = call.Record<Neighbourhood>().HeardUntil;
    if (heardUntil == Date() || heardUntil > today.AddDays(1))
        heardUntil = today.AddDays(1);
    for (Date day = today.AddDays(-MostDays); day <= today; day = day.AddDays(1)) {
        const Date at = TimeOfVisit(call, day);
        if (heardUntil < at && at <= now) {
            RunErrandOfEvening(call, day.Ticks() / TimeSpan::TicksPerDay, at);
            heardUntil = at;
        }
    }
}

Date TimeOfVisit(Call& call, Date day)
{
    // The visit is at night, between 19:00 and 3:00, because the streets of the game's story lie under water by day. A
    // game day begins at 6:00.
    return day.AddHours(RandomOf(call, day.Ticks()).Float(13, 21));
}

void ComeOnline(Call& call, std::int64_t resident, Date at)
{
    Date& lastLogin = call.RecordOf<UserResponse>(resident).Profile->LastLoginAt;
    lastLogin = std::max(lastLogin, at);
}

void RememberResidents(Call& call, const std::vector<std::int64_t>& userIds)
{
    auto& acquaintances = call.Record<Neighbourhood>().Acquaintances;
    for (const std::int64_t userId : userIds)
        if (userId >= Accounts::FirstResidentId && std::ranges::count(acquaintances, userId) == 0)
            acquaintances.push_back(userId);
}

} // namespace Server
