#include "server/testing/newcomer/LivePlayer.h"

#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/GoalCondition.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "server/events/TargetBonus.h"
#include "server/lives/Play.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
#include "server/testing/newcomer/DeckBuilder.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/LiveCalculator.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Consts::LiveConsts;
using Shared::Logic::LiveCalculator;

namespace {

// Returns the charts that the player must clear to reach the next grade. Grades are the missions of the category Chart.
std::set<int> ChartsOfGrades(Call& call)
{
    std::set<int> charts;
    for (const GroupProgress& group : GroupProgress::OfOpenGroups(call)) {
        if (group.Master()->Category != MissionCategory::Chart)
            continue;
        for (const MissionDetailMaster* mission : group.PendingMissions()) {
            const ChartDifficulty difficulty = GoalConditionExtensions::DifficultyOf(mission->ConditionId);
            charts.insert(ChartMaster::Get(mission->ConditionValues.at(1), difficulty)->Id);
        }
    }
    return charts;
}

// Returns the song's easiest chart. That is not always its Easy chart, because a song can have none.
int EasiestChartOf(int songId)
{
    return ChartMaster::First([songId](const ChartMaster* chart) { return chart->MusicPrimaryKey == songId; })->Id;
}

} // namespace

bool LivePlayer::IsPlayable(const MusicMaster* song)
{
    return !song->IsLesson() && song->IsValidTerm() && Player::IsOwnedMusic(song);
}

// Plays lives until the evening is over or the stamina is used up. The stamina is spread evenly over the lives for
// which there is still time.
void LivePlayer::PlayOn()
{
    _songsTonight.clear();
    _wantsMedley = true;
    for (; _day.HasTime(); ++_day.Diary.LiveCount) {
        LiveStartRequest request{.DeckId = _practice.LiveCount() % 2 == 0 ? DeckBuilder::FriendsDeckId
                                                                          : DeckBuilder::StrongDeckId};
        EnterEvent(request);
        if (request.ChartIds.empty())
            request.ChartIds = std::exchange(_wantsMedley, false) ? ChooseMedley() : ChooseChart();
        if (request.BoostUseCount == 0) {
            if (Stamina() == 0)
                Recharge();
            const int left = Stamina();
            if (left == 0) {
                _day.Diary.MinutesWithoutStamina = static_cast<int>(_day.MinutesLeft());
                return;
            }
            const int lives = std::max(1, static_cast<int>(_day.MinutesLeft() / Practice::MinutesOfALive));
            request.VoltageUseCount =
                std::clamp((left + lives - 1) / lives, 1, std::min(left, LiveConsts::MaxMultiplierVoltageCount));
        }
        Play(request);
    }
}

void LivePlayer::Play(const LiveStartRequest& request)
{
    constexpr double MinutesOfAMedley = 4;
    int power = 0;
    _day.Look([&](Call&) {
        const auto* target = EventAggregationBaseMaster::GetOrDefault(request.EventAggregationId);
        power = Player::Data->UserDecks.at(request.DeckId)
                    .GetParameterDetail(*Player::Data, target ? target->Event() : nullptr, BonusOf(target))
                    .Total;
    });
    const bool isMedley = request.ChartIds.size() > 1;
    _day.Note(request.EventAggregationId ? "event" : "lives", [&] {
        const std::int64_t playId = _day.Device.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx;
        _day.Take(isMedley ? MinutesOfAMedley : Practice::MinutesOfALive);
        const ScoreData score = _practice.Perform(request.ChartIds, power);
        _day.Device.Call(ILiveService::FinishAsync, {playId, score});
        _day.Diary.BestRank =
            std::max(_day.Diary.BestRank, LiveCalculator::GetScoreRank(score.Score, ChartsOf(request.ChartIds)));
    });
    if (isMedley)
        return;
    const int song = ChartMaster::Get(request.ChartIds.front())->MusicPrimaryKey;
    _lastPlayed[song] = _practice.LiveCount();
    _songsTonight.insert(song);
}

// If the running event has lives of its own, changes the request so that it starts one of them: a medley of the event,
// if the player has the tickets and points for it, or an attack on a raid boss. Otherwise leaves the request as it is.
void LivePlayer::EnterEvent(LiveStartRequest& request)
{
    _day.Look([&](Call& call) {
        const EventMaster* event = EventMaster::GetWithinAggregation();
        if (!event)
            return;
        for (const auto* setlist : EventMedleySetlistMaster::GetList()) {
            if (setlist->Aggregation()->Event() != event || !setlist->IsValidTerm()
                || EventBook(call, event).Points() < setlist->RequiredPoint
                || Player::GetStockNum(event->StockId) < event->StockAmountPerUse)
                continue;
            const int plays = Player::GetStockNum(event->StockId) / event->StockAmountPerUse;
            request.EventAggregationId = setlist->AggregationPrimaryKey;
            request.BoostUseCount = event->StockAmountPerUse * std::min(plays, LiveConsts::MaxMultiplierVoltageCount);
            request.ChartIds.clear();
            for (const int songId : setlist->MusicIds)
                request.ChartIds.push_back(EasiestChartOf(songId));
        }
        for (const auto* boss : RaidBossMaster::GetList())
            if (boss->EventId == event->Id && boss->IsValidTerm())
                request.EventAggregationId = boss->AggregationPrimaryKey;
    });
}

std::vector<int> LivePlayer::ChooseMedley()
{
    std::vector<int> chosen;
    _day.Look([&](Call&) {
        for (const MusicMaster* song : MusicMaster::GetList())
            if (IsPlayable(song) && chosen.size() < LiveConsts::MedleyMusicCount)
                chosen.push_back(EasiestChartOf(song->Id));
    });
    return chosen;
}

// Chooses a chart that the player can get through. The first of these that exists is taken:
// - a chart of this week's song, unless the song was played tonight
// - a chart that the player must clear for the next grade
// - a chart without a result
// - any other chart
//
// Of several charts, takes the song that was played longest ago, and its hardest chart.
std::vector<int> LivePlayer::ChooseChart()
{
    std::vector<int> chosen;
    _day.Look([&](Call& call) {
        const float reach = _practice.Reach();
        const int weekly = ChallengeMusicId(call.Now());
        const std::set<int> examined = ChartsOfGrades(call);
        std::tuple<int, int, float> best{-1, 0, 0};
        for (const ChartMaster* chart : ChartMaster::GetList()) {
            const MusicMaster* song = chart->Music();
            if (!IsPlayable(song) || !chart->IsValid() || !Shared::Logic::IsChartUnlocked(chart)
                || chart->Level > reach)
                continue;
            const auto results = Player::FindClearInfo(chart->Id);
            const int wish = song->Id == weekly && !_songsTonight.contains(song->Id) ? 3
                             : examined.contains(chart->Id)                          ? 2
                             : !results                                              ? 1
                                                                                     : 0;
            const std::tuple<int, int, float> rank{wish, -_lastPlayed[song->Id], chart->Level};
            if (rank > best) {
                best = rank;
                chosen = {chart->Id};
            }
        }
    });
    return chosen;
}

int LivePlayer::Stamina()
{
    int amount = 0;
    _day.Look([&](Call&) { amount = Player::Data->Voltage.GetCurrentValue(); });
    return amount;
}

// Refills the stamina with the day's free charge. If that is used up, takes one battery, if the player has any.
void LivePlayer::Recharge()
{
    const OrderedMap<int, int> nothing{{StockMaster::FreeDiamondId, 0}};
    if (_day.Device.StatusOf(IUserService::RecoveryVoltageAsync, nothing) == TestDevice::Accepted)
        return;
    const StockMaster* battery = nullptr;
    _day.Look([&](Call&) {
        battery = StockMaster::FirstOrDefault([](const StockMaster* stock) {
            return stock->Category == StockCategory::VoltageRecovery && Player::GetStockNum(stock->Id) > 0;
        });
    });
    if (battery)
        _day.Device.Call(IUserService::RecoveryVoltageAsync, {{battery->Id, 1}});
}

} // namespace Server
