#include "master/events/EventBonusMasters.h"
#include "master/music/ChartMaster.h"
#include "server/calls/Routes.h"
#include "server/events/EventKind.h"
#include "server/events/TargetBonus.h"
#include "server/lives/GuestBook.h"
#include "server/lives/LiveOutcome.h"
#include "server/lives/Play.h"
#include "server/lives/SongsOf.h"
#include "server/players/Accounts.h"
#include "server/players/DJBooth.h"
#include "server/players/Friends.h"
#include "server/players/Growth.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/players/PlayerTexts.h"
#include "server/players/Profiles.h"
#include "server/players/Stamina.h"
#include "server/players/TutorialProgress.h"
#include "server/rooms/RoomPlays.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/ChartUnlock.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Consts::LiveConsts;
using Shared::Consts::PurchaseConsts;

namespace {

bool IsLentByTutorial(const MusicMaster* music)
{
    return !TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase)
           && TutorialMusicMaster::GetOrDefault(music->Id);
}

// Whether the songs are an open set list of the DJ booth that the caller visits. Visitors may play it without owning
// the songs.
bool IsOpenToVisitor(Call& call, const LiveStartRequest& request)
{
    const auto& booth = request.DJBoothData;
    if (!booth || booth->UserIdx == call.UserId())
        return false;
    const std::vector<int> musicIds = SongsOf(request.ChartIds);
    return std::ranges::any_of(SetlistsOf(call, booth->UserIdx), [&](const DJBoothMedley* setlist) {
        return setlist->IsActive && setlist->MusicIds == musicIds;
    });
}

// Who lends the player the songs: nobody, the DJ booth that is visited, or the event whose set list is played.
enum class Lender { None, Booth, Event };

Lender LenderTo(Call& call, const LiveStartRequest& request, const EventAggregationBaseMaster* target)
{
    if (target && EventMedleySetlistMaster::GetOrDefault(target->Id))
        return Lender::Event;
    return IsOpenToVisitor(call, request) ? Lender::Booth : Lender::None;
}

void CheckPlayable(int chartId, Lender lender)
{
    const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
    Require(chart && chart->IsValid(), ApiStatusCode::BadRequest, "There is no such chart");
    const MusicMaster* music = chart->Music();
    // An event may offer a song that is not released yet.
    Require(music->IsValidTermForceShow(lender == Lender::Event), ApiStatusCode::TermsNotValid);
    Require((lender != Lender::None || Player::IsOwnedMusic(music) || IsLentByTutorial(music))
                && Shared::Logic::IsChartUnlocked(chart),
            ApiStatusCode::ConditionNotSatisfied);
}

// Returns the event's set list or boss that the request names, or null if it names none. Refuses the call if this set
// list or boss cannot be played now.
const EventAggregationBaseMaster* EventTarget(Call& call, const LiveStartRequest& request)
{
    if (request.EventAggregationId == 0)
        return nullptr;
    const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(request.EventAggregationId);
    Require(aggregation != nullptr, ApiStatusCode::BadRequest, "There is no such set list or boss");
    Require(aggregation->StartDate() <= call.Now() && call.Now() <= aggregation->ReceptionCloseDate(),
            ApiStatusCode::TermsNotValid);
    const auto check = EventKind::Of(aggregation->Event()).OnStart;
    Require(check != nullptr, ApiStatusCode::BadRequest, "This event has no lives of its own");
    check(call, aggregation, request);
    return aggregation;
}

// Some events take their own items as a price instead of stamina. The player can pay this price several times to
// multiply the rewards. Returns how many times it was paid.
int PayWithTickets(Ledger& ledger, const EventMaster* event, const LiveStartRequest& request)
{
    constexpr int MostTimes = 8;
    if (request.BoostUseCount == 0)
        return 0;
    Require(event && request.VoltageUseCount == 0 && request.BoostUseCount % event->StockAmountPerUse == 0,
            ApiStatusCode::BadRequest);
    const int times = request.BoostUseCount / event->StockAmountPerUse;
    Require(times >= 1 && times <= MostTimes, ApiStatusCode::BadRequest);
    ledger.Spend(event->StockId, request.BoostUseCount);
    return times;
}

LiveStartResponse StartSoloLive(Call& call, const LiveStartRequest& request)
{
    const EventAggregationBaseMaster* target = EventTarget(call, request);
    Require(!request.ChartIds.empty() && request.ChartIds.size() <= LiveConsts::MedleyMusicCount,
            ApiStatusCode::BadRequest);
    const Lender lender = LenderTo(call, request, target);
    for (const int chartId : request.ChartIds)
        CheckPlayable(chartId, lender);

    const Deck& deck = OwnFilledDeck(request.DeckId);

    Require(request.VoltageUseCount <= LiveConsts::MaxMultiplierVoltageCount, ApiStatusCode::BadRequest);
    SpendStamina(call, request.VoltageUseCount);
    Ledger ledger(call);
    const int tickets = PayWithTickets(ledger, target ? target->GetStockUseMaster() : nullptr, request);

    const auto power = deck.GetParameterDetail(*Player::Data, target ? target->Event() : nullptr, BonusOf(target));
    Play play{
        .ChartIds = request.ChartIds,
        .MainCardIds = deck.MainCardIds(),
        .DeckPower = power.Total,
        .DeckParameters = {power.ParametersIgnoreEventBuff.begin(), power.ParametersIgnoreEventBuff.end()},
        .SpentStamina = request.VoltageUseCount,
        .SpentTickets = tickets,
        .AssistStatus = request.AssistStatus,
        .EventAggregationId = request.EventAggregationId,
        .DeckCardIds = deck.CardIds,
    };
    if (const auto& booth = request.DJBoothData) {
        Require(Accounts(call.Store()).Exists(booth->UserIdx), ApiStatusCode::PlayerDataNotFound);
        // A title that the booth's owner has given was checked at that time. It may contain a word that has been
        // forbidden since, so it is not checked again.
        if (std::ranges::count(SetlistsOf(call, booth->UserIdx), booth->Title, &DJBoothMedley::Title) == 0)
            CheckPlayerText(booth->Title, CommonValueType::DJBoothSetlistTitleMaxLength, Blank::Allowed);
        play.BoothOwnerId = booth->UserIdx;
        play.SetlistTitle = booth->Title;
    }
    return {.PlayIdx = play.Open(call), .Voltage = Player::Data->Voltage, .AffectedStocks = ledger.Changes()->Stocks};
}

// Returns for each other player of the same room whether they are a friend of the caller, and whether a friend request
// can be sent.
OrderedMap<std::int64_t, LiveFriendStatus> StatusesOf(Call& call, const std::vector<std::int64_t>& companions)
{
    OrderedMap<std::int64_t, LiveFriendStatus> statuses;
    if (companions.empty())
        return statuses;
    const Friends friends = Friends::UpToDate(call);
    for (const std::int64_t userId : companions) {
        if (userId == call.UserId())
            continue;
        const FriendStatus status = friends.StatusOf(userId);
        statuses[userId] = {status, status == FriendStatus::None || status == FriendStatus::Pending};
    }
    return statuses;
}

LiveResult Finish(Call& call, const LiveFinishRequest& request)
{
    Require(request.Logs.size() % 3 == 0, ApiStatusCode::BadRequest, "The log of hits is cut off");
    const Play play = Play::Close(call, request.PlayIdx, std::set{PlayKind::Solo, PlayKind::Multi});
    LiveResult result =
        SettleLive(call, play, request.ScoreData, OutcomeOfRoom(call, request.PlayIdx, request.ScoreData.Score));
    result.FriendStatuses = StatusesOf(call, play.Companions);
    GuestBook(call).Prepare(request.PlayIdx, play, request.ScoreData);
    ReachTutorialPhase(TutorialPhase::FinishLive);
    return result;
}

// A training live costs nothing and brings nothing, but only players with the live pass can start one.
void StartTrainingLive(Call& call, int chartId)
{
    Require(Passes::IsRunning(call, PurchaseConsts::LivePassId), ApiStatusCode::ConditionNotSatisfied);
    CheckPlayable(chartId, Lender::None);
}

std::vector<UserClearInfo> GetFriendScore(Call& call, int chartId)
{
    std::vector<UserClearInfo> scores;
    for (const auto& [userId, status] : Friends::UpToDate(call).All()) {
        const auto* results = call.RecordOf<UserResponse>(userId).ChartClearInfos.Find(chartId);
        if (results && !call.RecordOf<PlayerSettings>(userId).Hides(ProfileAccessType::FriendRanking))
            scores.push_back({PublicProfile(call, userId), *results, status});
    }
    return scores;
}

// Returns the caller's rank among friends for this chart; 0 if the caller has not played it.
int GetScoreRankingInFriend(Call& call, int chartId, bool isTechnical)
{
    const auto own = Player::FindClearInfo(chartId);
    if (!own)
        return 0;
    const auto value = isTechnical ? &ClearInfo::TechnicalScore : &ClearInfo::SoloScore;
    return 1 + static_cast<int>(std::ranges::count_if(GetFriendScore(call, chartId), [&](const UserClearInfo& other) {
               return (*other.ClearInfo).*value > (*own).*value;
           }));
}

const Service service([](Routes& routes) {
    routes.On(ILiveService::StartSoloLiveAsync, StartSoloLive);
    routes.On(ILiveService::FinishAsync, Finish);
    routes.On(ILiveService::StartTrainingLiveAsync, StartTrainingLive);
    routes.On(ILiveService::GetFriendScoreAsync, GetFriendScore);
    routes.On(ILiveService::GetScoreRankingInFriendAsync, GetScoreRankingInFriend);
});

} // namespace

} // namespace Server
