#include "master/items/RewardMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Routes.h"
#include "server/lives/LiveOutcome.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "server/players/QuestProgress.h"
#include "server/progress/Progress.h"
#include "server/services/HomeNews.h"
#include "shared/api/IQuestService.h"

namespace Server {

using namespace Shared::Services;

namespace {

// A map's status is still sent for this number of days after the map has ended, because some players may be on the map
// when it ends.
constexpr int daysRemembered = 7;

std::vector<QuestMapStatus> GetStatus(Call& call)
{
    std::vector<QuestMapStatus> statuses;
    for (const QuestMapMaster* map : QuestMapMaster::GetList()) {
        if (map->StartDate <= call.Now() && call.Now() <= map->EndDate.AddDays(daysRemembered))
            statuses.push_back(QuestProgress(call).On(map));
    }
    return statuses;
}

OrderedMap<int, int> Recover(Call& call, int mapId)
{
    const QuestMapMaster* map = QuestMapMaster::GetOrDefault(mapId);
    Require(map != nullptr, ApiStatusCode::BadRequest, "There is no such map");
    Require(map->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(map->RecoveryStockId > 0, ApiStatusCode::BadRequest, "Nothing recovers the plays of this map");
    QuestMapStatus status = QuestProgress(call).On(map);
    Require(status.PlayableCount < 1, ApiStatusCode::LimitExceed);

    Ledger ledger(call);
    ledger.Spend(map->RecoveryStockId, map->RecoveryStockAmount);
    status.PlayableCount = 1;
    QuestProgress(call).Save(status);
    return ledger.Changes()->Stocks;
}

// `afterRecovery` tells whether the player has just bought another play with an item. It is not used, because the
// server counts the plays itself.
std::int64_t Start(Call& call, int blockId, bool /*afterRecovery*/)
{
    const QuestBlockMaster* block = QuestBlockMaster::GetOrDefault(blockId);
    Require(block != nullptr, ApiStatusCode::BadRequest, "There is no such block");
    const QuestMapMaster* map = block->Map();
    Require(map->IsValidTerm() && block->Chart()->Music()->IsValidTerm(), ApiStatusCode::TermsNotValid);
    const QuestMapStatus status = QuestProgress(call).On(map);
    Require(block->Order <= map->GetPlayableOrder(call.Now()) && block->Order <= status.ClearedOrder + 1,
            ApiStatusCode::ConditionNotSatisfied);
    Require(status.PlayableCount > 0, ApiStatusCode::LimitExceed);

    Play play{.ChartIds = {block->ChartPrimaryKey},
              .DeckPower = block->DeckPower,
              .AssistStatus = block->AssistOption()->StatusCode,
              .Kind = PlayKind::Quest,
              .StageId = block->Id};
    for (const auto& card : block->GetCards())
        play.MainCardIds.push_back(card->Id);
    return play.Open(call);
}

// A live that misses the block's goal brings neither progress nor rewards.
LiveResult Finish(Call& call, const LiveFinishRequest& request)
{
    const Play play = Play::Close(call, request.PlayIdx, PlayKind::Quest);
    const QuestBlockMaster* block = QuestBlockMaster::Get(play.StageId);
    play.CheckFinish(request.ScoreData);
    if (!block->IsSuccess(request.ScoreData))
        return {};

    QuestMapStatus status = QuestProgress(call).On(block->Map());
    Require(status.PlayableCount > 0, ApiStatusCode::LimitExceed);
    // A live that began yesterday uses up none of today's plays, but only if it is the first live that is cleared today
    // on this map. Otherwise, a client that has started many lives yesterday could clear all of them today for free.
    if (GameDayUntil(call.Now()).Includes(play.Started) || QuestProgress(call).HasToday(block->Map()))
        --status.PlayableCount;
    const bool isFirst = block->Order > status.ClearedOrder;
    status.ClearedOrder = std::max(status.ClearedOrder, block->Order);
    QuestProgress(call).Save(status);

    LiveResult result =
        SettleLentLive(call, play, request.ScoreData, isFirst ? block->FirstRewards() : block->LoopRewards());
    call.Report(Progress::QuestBlockCleared{block->Id});
    return result;
}

// For the console command `veteran`: the player has cleared three blocks of the first map, and one block of each other
// map.
void GiveVeteranMapProgress(Call& call)
{
    for (const QuestMapMaster* map : QuestMapMaster::GetList()) {
        QuestMapStatus status = QuestProgress(call).On(map);
        status.ClearedOrder = map == QuestMapMaster::GetList().front() ? 3 : 1;
        QuestProgress(call).Save(status);
    }
}

// Counts the maps on which the player has a play left today and can still clear a new block.
const HomeNews quests([](Call& call, HomeDataResponse& home) {
    home.Notifications[HomeNotificationType::Quest] =
        static_cast<int>(std::ranges::count_if(QuestMapMaster::GetList(), [&](const QuestMapMaster* map) {
            return map->IsValidTerm() && QuestProgress(call).On(map).IsNew();
        }));
});

const Service service([](Routes& routes) {
    routes.On(IQuestService::GetStatusAsync, GetStatus);
    routes.On(IQuestService::RecoveryAsync, Recover);
    routes.On(IQuestService::StartAsync2, Start);
    routes.On(IQuestService::FinishAsync, Finish);
    routes.ForVeterans(GiveVeteranMapProgress);
});

} // namespace

} // namespace Server
