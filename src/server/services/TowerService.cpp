#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/music/ChartMaster.h"
#include "master/quests/TowerMaster.h"
#include "server/calls/Routes.h"
#include "server/lives/LiveOutcome.h"
#include "server/lives/Play.h"
#include "server/players/PresentBox.h"
#include "server/players/TowerClimb.h"
#include "server/services/HomeNews.h"
#include "shared/Player.h"
#include "shared/api/ITowerService.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/DeckParameterDetail.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;
using Shared::Logic::DeckParameterDetail;

namespace {

const TowerMaster* OpenTower(int towerId)
{
    const TowerMaster* tower = TowerMaster::GetOrDefault(towerId);
    Require(tower != nullptr, ApiStatusCode::BadRequest, "There is no such tower");
    Require(tower->IsValidTerm(), ApiStatusCode::TermsNotValid);
    return tower;
}

OrderedMap<int, int> GetStatus(Call& call)
{
    OrderedMap<int, int> cleared;
    for (const TowerMaster* tower : TowerMaster::GetList())
        if (tower->IsValidTerm())
            cleared[tower->Id] = call.Record<TowerClimbs>().ClearedOrder(tower);
    return cleared;
}

// Returns the cards without the empty slots. Refuses the call if a card does not belong to the player, is not admitted
// to the tower, or is used twice.
std::vector<int> CheckDeck(const TowerMaster* tower, const std::vector<int>& cardIds)
{
    Require(cardIds.size() <= TowerMaster::DeckSize, ApiStatusCode::BadRequest, "The deck is too large");
    std::vector<int> taken;
    for (const int id : cardIds) {
        if (id == 0)
            continue;
        const auto card = Player::FindCard(id);
        Require(card && tower->IsAvailable(card->Master()), ApiStatusCode::ConditionNotSatisfied);
        Require(std::ranges::count(taken, id) == 0, ApiStatusCode::BadRequest, "A card stands in two slots");
        taken.push_back(id);
    }
    return taken;
}

void ModifyDeck(Call& call, int towerId, const std::vector<int>& cardIds)
{
    CheckDeck(OpenTower(towerId), cardIds);
    call.Record<TowerClimbs>().ByTower[towerId].DeckCardIds = cardIds;
}

int PowerOf(const TowerMaster* tower, const std::vector<int>& cardIds, const OrderedMap<int, int>& clubItemIds)
{
    std::vector<DeckParameterDetail::CardEntry> cards;
    for (const int id : cardIds) {
        const auto card = Player::FindCard(id);
        cards.push_back({card->Master(), card->GetParameters()});
    }
    std::vector<const ClubItemDetailMaster*> details;
    for (const auto& [spotId, itemId] : clubItemIds) {
        const auto item = Player::FindClubItem(itemId);
        const ClubItemSpotMaster* spot = ClubItemSpotMaster::GetOrDefault(spotId);
        Require(item && spot && spot->CanSet(item->Master()->Spot()), ApiStatusCode::ConditionNotSatisfied);
        details.push_back(item->GetDetail());
    }
    return DeckParameterDetail(cards, details, nullptr, tower).Total;
}

std::int64_t Start(Call& call, const TowerStartRequest& request)
{
    const TowerMaster* tower = OpenTower(request.TowerId);
    const TowerStageMaster* floor = TowerStageMaster::GetOrDefault({request.TowerId, request.Order});
    Require(floor != nullptr, ApiStatusCode::BadRequest, "There is no such floor");
    Require(call.Record<TowerClimbs>().IsOpen(floor), ApiStatusCode::ConditionNotSatisfied);

    const ChartMaster* chart = ChartMaster::GetOrDefault(request.ChartId);
    Require(chart && chart->IsValid() && std::ranges::count(floor->MusicsPrimaryKey, chart->MusicPrimaryKey) > 0,
            ApiStatusCode::BadRequest, "The floor has no such chart");
    Require(chart->Music()->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(Player::IsOwnedMusic(chart->Music()) && Shared::Logic::IsChartUnlocked(chart),
            ApiStatusCode::ConditionNotSatisfied);

    const std::vector<int> cardIds = CheckDeck(tower, request.CardIds);
    Require(!cardIds.empty(), ApiStatusCode::MainDeckSettingNotCorrect);
    return Play{.ChartIds = {chart->Id},
                .MainCardIds = cardIds,
                .DeckPower = PowerOf(tower, cardIds, request.ClubItemIds),
                .AssistStatus = request.AssistStatus,
                .Kind = PlayKind::Tower,
                .StageId = floor->Order,
                .TowerId = tower->Id}
        .Open(call);
}

// Returns the floors whose target the caller has reached but whose rewards were not paid, and marks them as paid.
std::vector<const TowerStageMaster*> EnterReachedFloors(Call& call)
{
    auto& climbs = call.Record<TowerClimbs>().ByTower;
    return TowerStageMaster::Where([&](const TowerStageMaster* floor) {
        TowerClimb* climb = climbs.Find(floor->TowerPrimaryKey);
        const int* highScore = climb ? climb->HighScores.Find(floor->Order) : nullptr;
        return highScore && *highScore >= floor->TargetScore && climb->PaidFloors.insert(floor->Order);
    });
}

// When the tables lower a floor's target, the player may have reached it already. The floor's rewards are then put into
// the present box at the next visit to the home screen.
const HomeNews lateRewards([](Call& call, HomeDataResponse&) {
    for (const TowerStageMaster* floor : EnterReachedFloors(call))
        for (const RewardMaster* reward : floor->Rewards())
            PresentBox(call).Put(reward->ToReward(), fmt::format("補發：第 {} 層的報酬。", floor->Order), call.Now());
});

// A floor's rewards are granted when its target is reached for the first time.
std::tuple<Inventory, std::shared_ptr<ClearInfo>> Finish(Call& call, const LiveFinishRequest& request)
{
    const Play play = Play::Close(call, request.PlayIdx, PlayKind::Tower);
    const TowerStageMaster* floor = TowerStageMaster::Get({play.TowerId, play.StageId});
    play.CheckFinish(request.ScoreData);

    TowerClimb& climb = call.Record<TowerClimbs>().ByTower[play.TowerId];
    int& highScore = climb.HighScores[play.StageId];
    highScore = std::max(highScore, request.ScoreData.Score);
    const bool isFirst = floor->TargetScore <= highScore && climb.PaidFloors.insert(play.StageId);

    const LiveResult result =
        SettleTowerLive(call, play, request.ScoreData, isFirst ? floor->Rewards() : std::vector<const RewardMaster*>());
    return {*result.Inventory, result.ClearInfo};
}

// For the console command `veteran`: the player has cleared the first two floors of the first tower.
void GiveVeteranTowerProgress(Call& call)
{
    for (const TowerStageMaster* floor : TowerStageMaster::GetList())
        if (floor->TowerPrimaryKey == TowerMaster::GetList().front()->Id && floor->Order <= 2)
            call.Record<TowerClimbs>().ByTower[floor->TowerPrimaryKey].HighScores[floor->Order] =
                floor->TargetScore * 5 / 4;
    EnterReachedFloors(call);
}

const Service service([](Routes& routes) {
    routes.On(ITowerService::GetStatusAsync, GetStatus);
    routes.On(ITowerService::GetHighScoresAsync, [](Call& call, int towerId) {
        return call.Record<TowerClimbs>().ByTower[OpenTower(towerId)->Id].HighScores;
    });
    routes.On(ITowerService::GetDeckContentAsync, [](Call& call, int towerId) {
        return call.Record<TowerClimbs>().ByTower[OpenTower(towerId)->Id].DeckCardIds;
    });
    routes.On(ITowerService::ModifyDeckContentAsync, ModifyDeck);
    routes.On(ITowerService::StartAsync, Start);
    routes.On(ITowerService::FinishAsync2, Finish);
    routes.AccountPart("floors that were reached are paid", [](Call& call) { EnterReachedFloors(call); });
    routes.ForVeterans(GiveVeteranTowerProgress);
});

} // namespace

} // namespace Server
