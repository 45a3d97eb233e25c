#include "core/RecordTable.h"
#include "master/events/EventMaster.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/system/GameDay.h"
#include "master/town/MapObjectMaster.h"
#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/missions/Missions.h"
#include "server/players/Deliveries.h"
#include "server/players/Friends.h"
#include "server/players/Ledger.h"
#include "server/players/Likes.h"
#include "server/players/LoginBonuses.h"
#include "server/players/Mileage.h"
#include "server/players/MusicGifts.h"
#include "server/players/PresentBox.h"
#include "server/players/Stamina.h"
#include "server/progress/Progress.h"
#include "server/residents/ResidentVisits.h"
#include "server/services/HomeContent.h"
#include "server/services/HomeNews.h"
#include "server/shop/DailyBoxes.h"
#include "server/shop/ProductRange.h"
#include "shared/Player.h"
#include "shared/api/IHomeService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

std::vector<Information> GetAllInformation(Call& call)
{
    std::vector<Information> all;
    for (const Notice& notice : NoticeBoard::For(call))
        all.push_back(notice);
    return all;
}

// Returns the notice even if it is no longer shown, because links to it may still exist.
Information GetInformation(Call& call, int id)
{
    const std::optional<Notice> notice = NoticeBoard::Find(id, call.Now());
    Require(notice.has_value(), ApiStatusCode::BadRequest);
    return *notice;
}

void AddNotices(Call& call, const std::vector<std::int64_t>& readIds, HomeDataResponse& home)
{
    int& unread = home.Notifications[HomeNotificationType::Info];
    for (const Notice& notice : NoticeBoard::For(call)) {
        if (std::ranges::count(readIds, notice.Id) > 0)
            continue;
        ++unread;
        if (notice.IsForced && TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase))
            home.ForceShowInformation.push_back(notice);
    }
}

struct LiveDay {
    std::optional<Date> Last; // the game day of the caller's latest live

    static const RecordTable<LiveDay>& Describe()
    {
        static const RecordTable<LiveDay> table{"LiveDay", {0, "Last", &LiveDay::Last}};
        return table;
    }
};

// The number for the badge at the events: 1 if an event is running and the player has not played a live today.
int EventNewsCount(Call& call)
{
    const bool hasPlayedToday = call.Record<LiveDay>().Last == StartOfGameDay(call.Now());
    return EventMaster::GetWithinAggregation() && !hasPlayedToday ? 1 : 0;
}

int FriendRequestCount(Call& call)
{
    const auto all = Friends::UpToDate(call).WithRequests();
    return static_cast<int>(
        std::ranges::count_if(all, [](const auto& each) { return std::get<1>(each) == FriendStatus::Pending; }));
}

// Gives the player what each running event grants at the first visit. The home screen must do this too, because some
// players play an event's lives without ever opening the event's page.
bool WelcomeToEvents(Call& call, Ledger& ledger)
{
    bool isWelcomed = false;
    for (const EventMaster* event : EventMaster::GetList())
        if (event->IsValidTerm())
            isWelcomed |= EventBook(call, event).GrantWelcomeItems(ledger);
    return isWelcomed;
}

HomeDataResponse GetHomeData(Call& call, const std::vector<std::int64_t>& readInformationIds)
{
    CatchUpWithResidents(call);
    // A login sets this date too, but players who only suspend the machine never log in again.
    Player::Data->Profile->LastLoginAt = call.Now();
    HomeDataResponse home;
    Ledger ledger(call);
    home.LoginBonuses = StampLoginBonuses(call, ledger);
    home.MusicPresents = MusicGifts(call).Receive(ledger);
    home.DeliveryPresents = DailyBoxes(call).Deliver(ledger);
    std::ranges::move(Deliveries(call).Receive(ledger), std::back_inserter(home.DeliveryPresents));
    const bool isWelcomed = WelcomeToEvents(call, ledger);
    if (isWelcomed || !home.LoginBonuses.empty() || !home.MusicPresents.empty() || !home.DeliveryPresents.empty())
        home.Inventory = ledger.Changes();

    if (Mileage& mileage = Mileage::Of(call); mileage.Rank != MileageRank::Normal && !mileage.IsRankAnnounced) {
        home.MileageRank = mileage.Rank;
        mileage.IsRankAnnounced = true;
    }

    for (const ScheduledBanner& banner : HomeContent::BannersFor(call))
        home.HomeBanners.push_back(banner);

    // A HomeNews may put something into the present box, so the presents are counted after this.
    HomeNews::CollectAll(call, home);
    auto& counts = home.Notifications;
    counts[HomeNotificationType::Present] = PresentBox(call).UnclaimedCount();
    counts[HomeNotificationType::Like] = Likes(call).UnseenCount();
    counts[HomeNotificationType::Mission] = DueGroupCount(call);
    counts[HomeNotificationType::FriendRequest] = FriendRequestCount(call);
    counts[HomeNotificationType::FreeVoltage] = NextDiamondRecovery(call)->DiamondAmount == 0 ? 1 : 0;
    counts[HomeNotificationType::Event] = EventNewsCount(call);
    home.DisplayMission = MissionForHome(call);
    home.DailyBoxes = DailyBoxes(call).ForHome();
    home.PurchaseIds = ProductRange::IdsOnSale(call.Now());
    AddNotices(call, readInformationIds, home);
    return home;
}

// Returns the link that the object on the town's map opens. An empty link does nothing.
std::string TapMapObject(Call&, int id)
{
    const MapObjectMaster* object = MapObjectMaster::GetOrDefault(id);
    return object && object->IsValidTerm() ? object->ButtonHref1 : "";
}

const Service service([](Routes& routes) {
    routes.On(IHomeService::GetAllInformationAsync, GetAllInformation);
    routes.On(IHomeService::GetInformationAsync, GetInformation);
    routes.On(IHomeService::GetHomeDataAsync, GetHomeData);
    routes.On(IHomeService::GetAllLikesAsync, [](Call& call) { return Likes(call).Show(); });
    routes.On(IHomeService::SendLikeAsync, [](Call& call, std::int64_t target) { Likes(call).Send(target); });
    routes.On(IHomeService::TapMapObjectAsync, TapMapObject);
    routes.On(IHomeService::GetLoginBonusProgressAsync, LoginBonusProgress);
    routes.OnProgress<Progress::LiveFinished>(
        [](Call& call, const Progress::LiveFinished&) { call.Record<LiveDay>().Last = StartOfGameDay(call.Now()); });
});

} // namespace

} // namespace Server
