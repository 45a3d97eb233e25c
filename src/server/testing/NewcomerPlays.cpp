#include "server/testing/Newcomer.h"

#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/quests/TowerMaster.h"
#include "server/calls/Call.h"
#include "server/events/EventBook.h"
#include "server/missions/GroupProgress.h"
#include "server/missions/Missions.h"
#include "server/players/MadeUpPast.h"
#include "shared/Player.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IQuestService.h"
#include "shared/api/ITowerService.h"
#include "shared/api/IUserService.h"
#include "shared/consts/Consts.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/DeckParameterDetail.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Consts::LiveConsts;
using Shared::Logic::LiveCalculator;

namespace {

constexpr double MinutesOfALive = 3; // with its menus and its result
constexpr double MinutesOfAMedley = 4;

// The highest chart level that the player can get through. It grows with every live.
float ReachAfter(int lives)
{
    return std::min(25.f, 9.f + 0.09f * static_cast<float>(lives));
}

// The charts that the missions of the present grade name.
std::set<int> ChartsOfGrades(Call& call)
{
    constexpr int DifficultyPlace = 10'000;
    std::set<int> charts;
    for (const GroupProgress& group : GroupProgress::OfOpenGroups(call)) {
        if (group.Master()->Category != MissionCategory::Chart)
            continue;
        for (const MissionDetailMaster* mission : group.PendingMissions()) {
            const auto difficulty = static_cast<ChartDifficulty>(mission->ConditionId / DifficultyPlace % 10);
            charts.insert(ChartMaster::Get(mission->ConditionValues.at(1), difficulty)->Id);
        }
    }
    return charts;
}

} // namespace

ScoreData Newcomer::Perform(const std::vector<int>& chartIds, int deckPower)
{
    LiveCalculator::Charts charts;
    float level = 0;
    for (const int id : chartIds) {
        charts.push_back(ChartMaster::Get(id));
        level = std::max(level, charts.back()->Level);
    }
    constexpr float LevelsToMastery = 14;
    const float strain = std::clamp(1 - (ReachAfter(_livesPlayed) - level) / LevelsToMastery, 0.f, 1.3f);
    return MakeUpScore(charts, deckPower, strain, _random);
}

// They cost no power, so they come first. A goal that was missed is tried once more, and when all are reached, the last
// block is played once an evening for the week's mission.
void Newcomer::WalkQuests()
{
    for (const QuestMapStatus& status : _device.Call(IQuestService::GetStatusAsync)) {
        int order = status.ClearedOrder;
        for (int play = 0, tries = 0; play < status.PlayableCount && tries < status.PlayableCount + 1 && HasTime();
             ++tries) {
            const QuestBlockMaster* block = QuestBlockMaster::LastOrDefault([&](const QuestBlockMaster* row) {
                return row->MapPrimaryKey == status.Id && row->Order <= order + 1;
            });
            if (block->Order <= order && play > 0)
                break;
            bool isOpen = false;
            Look([&](Call& call) { isOpen = block->Order <= block->Map()->GetPlayableOrder(call.Now()); });
            if (!isOpen || block->Chart()->Level > ReachAfter(_livesPlayed))
                break;
            Note("quests", [&] {
                const std::int64_t playId = _device.Call(IQuestService::StartAsync2, block->Id, false);
                Take(MinutesOfALive);
                const ScoreData score = Perform({block->ChartPrimaryKey}, block->DeckPower);
                _device.Call(IQuestService::FinishAsync, {playId, score});
                ++_livesPlayed;
                if (block->IsSuccess(score)) {
                    order = std::max(order, block->Order);
                    ++play;
                    ++_evening.QuestBlockCount;
                }
            });
        }
    }
}

void Newcomer::ClimbTowers()
{
    for (const auto& [towerId, cleared] : _device.Call(ITowerService::GetStatusAsync)) {
        const TowerStageMaster* floor = TowerStageMaster::GetOrDefault({towerId, cleared + 1});
        if (!floor || !HasTime())
            continue;
        TowerStartRequest request{.TowerId = towerId, .Order = floor->Order};
        int power = 0;
        Look([&](Call&) {
            std::vector<Shared::Logic::DeckParameterDetail::CardEntry> entries;
            for (const auto& card : CardsByStrength(TowerMaster::Get(towerId))) {
                if (request.CardIds.size() < 16 && TowerMaster::Get(towerId)->IsAvailable(card->Master())) {
                    request.CardIds.push_back(card->Id);
                    entries.push_back({card->Master(), card->GetParameters()});
                }
            }
            power = Shared::Logic::DeckParameterDetail(entries, {}, nullptr, TowerMaster::Get(towerId)).Total;
            float best = 0;
            for (const MusicMaster* song : floor->Musics())
                for (const ChartDifficulty difficulty : EnumValues<ChartDifficulty>())
                    if (const ChartMaster* chart = ChartMaster::Get(song->Id, difficulty);
                        chart && Player::IsOwnedMusic(song) && Shared::Logic::IsChartUnlocked(chart)
                        && chart->Level > best && chart->Level < ReachAfter(_livesPlayed)) {
                        best = chart->Level;
                        request.ChartId = chart->Id;
                    }
        });
        // Only what is within reach is worth an attempt.
        if (request.ChartId == 0 || power * 3 < floor->TargetScore)
            continue;
        Note("towers", [&] {
            const std::int64_t playId = _device.Call(ITowerService::StartAsync, request);
            Take(MinutesOfALive);
            const ScoreData score = Perform({request.ChartId}, power);
            _device.Call(ITowerService::FinishAsync2, {playId, score});
            ++_livesPlayed;
            _evening.TowerFloorCount += score.Score >= floor->TargetScore;
        });
    }
}

// One medley; then the week's song, what the grades ask for, what was never cleared, the hardest that one gets through
// first; then what was played longest ago.
std::vector<int> Newcomer::ChooseCharts()
{
    std::vector<int> chosen;
    if (std::exchange(_wantsMedley, false)) {
        Look([&](Call&) {
            for (const MusicMaster* song : MusicMaster::GetList())
                if (!song->IsLesson() && song->IsValidTerm() && Player::IsOwnedMusic(song)
                    && chosen.size() < LiveConsts::MedleyMusicCount)
                    chosen.push_back(ChartMaster::Get(song->Id, ChartDifficulty::Easy)->Id);
        });
        return chosen;
    }
    Look([&](Call& call) {
        const float reach = ReachAfter(_livesPlayed);
        const int weekly = ChallengeMusicId(call.Now());
        const std::set<int> examined = ChartsOfGrades(call);
        std::tuple<int, int, float> best{-1, 0, 0};
        for (const ChartMaster* chart : ChartMaster::GetList()) {
            const MusicMaster* song = chart->Music();
            if (song->IsLesson() || !chart->IsValid() || !song->IsValidTerm() || !Player::IsOwnedMusic(song)
                || !Shared::Logic::IsChartUnlocked(chart) || chart->Level > reach)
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

void Newcomer::PlayLive(LiveStartRequest request)
{
    int power = 0;
    Look([&](Call&) {
        const auto* target = EventAggregationBaseMaster::GetOrDefault(request.EventAggregationId);
        const IParameterBonusMaster* bonus = RaidBossMaster::GetOrDefault(request.EventAggregationId);
        if (!bonus)
            bonus = EventMedleySetlistMaster::GetOrDefault(request.EventAggregationId);
        power =
            Player::Data->MainDeck().GetParameterDetail(*Player::Data, target ? target->Event() : nullptr, bonus).Total;
    });
    Note(request.EventAggregationId ? "event" : "lives", [&] {
        const std::int64_t playId = _device.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx;
        Take(request.ChartIds.size() > 1 ? MinutesOfAMedley : MinutesOfALive);
        const ScoreData score = Perform(request.ChartIds, power);
        _device.Call(ILiveService::FinishAsync, {playId, score});
        LiveCalculator::Charts charts;
        for (const int id : request.ChartIds)
            charts.push_back(ChartMaster::Get(id));
        _evening.BestRank = std::max(_evening.BestRank, LiveCalculator::GetScoreRank(score.Score, charts));
    });
    ++_livesPlayed;
    const int song = ChartMaster::Get(request.ChartIds.front())->MusicPrimaryKey;
    _lastPlayed[song] = _livesPlayed;
    if (request.ChartIds.size() == 1)
        _songsTonight.insert(song);
}

// First the set lists of a medley event, which cost its tickets, then one live after the other: as much power for each
// as lets it last to the end of the evening.
void Newcomer::PlayLives()
{
    const auto stamina = [&] {
        int amount = 0;
        Look([&](Call&) { amount = Player::Data->Voltage.GetCurrentValue(); });
        return amount;
    };
    while (HasTime()) {
        LiveStartRequest request{.DeckId = _livesPlayed % 2 == 0 ? FriendsDeckId : StrongDeckId};
        Look([&](Call& call) {
            const EventMaster* event = EventMaster::GetWithinAggregation();
            if (!event)
                return;
            for (const auto* setlist : EventMedleySetlistMaster::GetList()) {
                if (setlist->Aggregation()->Event() != event || !setlist->IsValidTerm()
                    || EventBook(call, event).Points() < setlist->RequiredPoint
                    || Player::GetStockNum(event->StockId) < event->StockAmountPerUse)
                    continue;
                request.EventAggregationId = setlist->AggregationPrimaryKey;
                request.BoostUseCount = event->StockAmountPerUse
                                        * std::min(5, Player::GetStockNum(event->StockId) / event->StockAmountPerUse);
                request.ChartIds.clear();
                for (const int songId : setlist->MusicIds)
                    request.ChartIds.push_back(ChartMaster::Get(songId, ChartDifficulty::Easy)->Id);
            }
            for (const auto* boss : RaidBossMaster::GetList())
                if (boss->EventId == event->Id && boss->IsValidTerm())
                    request.EventAggregationId = boss->AggregationPrimaryKey;
        });
        if (request.ChartIds.empty())
            request.ChartIds = ChooseCharts();
        if (request.BoostUseCount == 0) {
            int left = stamina();
            if (left == 0
                && _device.StatusOf(IUserService::RecoveryVoltageAsync,
                                    OrderedMap<int, int>{{StockMaster::FreeDiamondId, 0}})
                       == TestDevice::Accepted)
                left = stamina();
            if (left == 0) {
                OrderedMap<int, int> battery;
                Look([&](Call&) {
                    for (const StockMaster* stock : StockMaster::GetList())
                        if (battery.empty() && stock->Category == StockCategory::VoltageRecovery
                            && Player::GetStockNum(stock->Id) > 0)
                            battery[stock->Id] = 1;
                });
                if (!battery.empty()) {
                    _device.Call(IUserService::RecoveryVoltageAsync, battery);
                    left = stamina();
                }
            }
            if (left == 0) {
                _evening.MinutesWithoutStamina = static_cast<int>(_minutesLeft);
                return;
            }
            const int lives = std::max(1, static_cast<int>(_minutesLeft / MinutesOfALive));
            request.VoltageUseCount =
                std::clamp((left + lives - 1) / lives, 1, std::min(left, LiveConsts::MaxMultiplierVoltageCount));
        }
        PlayLive(request);
        ++_evening.LiveCount;
    }
}

} // namespace Server
