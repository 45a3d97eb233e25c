#include "server/lives/LiveOutcome.h"

#include "master/cards/CardMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/MileageMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Call.h"
#include "server/lives/LiveContent.h"
#include "server/lives/Play.h"
#include "server/players/Growth.h"
#include "server/players/Ledger.h"
#include "server/players/PaidSteps.h"
#include "server/progress/Progress.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/logic/WeightRandomTable.h"

#include <numeric>

namespace Server {

using namespace Shared::Logic;
using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

ClearInfo Best(const ClearInfo& before, const ClearInfo& played)
{
    return {
        .Score = std::max(before.Score, played.Score),
        .MaxCombo = std::max(before.MaxCombo, played.MaxCombo),
        .ClearCount = before.ClearCount + played.ClearCount,
        .SoloScore = std::max(before.SoloScore, played.SoloScore),
        .ClearRank = std::max(before.ClearRank, played.ClearRank),
        .TechnicalScore = std::max(before.TechnicalScore, played.TechnicalScore),
    };
}

// Stores the best results on the chart and returns them. Grants the rewards for goals of the chart that are reached for
// the first time.
std::shared_ptr<ClearInfo> KeepBest(Call& call, Ledger& ledger, const ChartMaster* chart, const ClearInfo& played)
{
    auto kept = Player::FindClearInfo(chart->Id);
    const ClearInfo before = kept ? *kept : ClearInfo();
    kept = std::make_shared<ClearInfo>(Best(before, played));
    Player::Data->ChartClearInfos.insert_or_assign(chart->Id, kept);
    for (const AchieveInfo& goal : chart->GetAchieves(&before, kept.get()))
        if (goal.State == AchieveState::JustComplete
            && PaidSteps::Of(call).Goals[chart->Id].insert({goal.Master->Type, goal.Master->Value}))
            ledger.GrantStock(goal.Master->RewardStockPrimaryKey, goal.Master->RewardAmount);
    return kept;
}

void EnterResults(Call& call, Ledger& ledger, const Play& play, const ClearInfo& played, LiveResult& result)
{
    const auto charts = play.Charts();
    if (charts.size() == 1) {
        result.ClearInfo = KeepBest(call, ledger, charts.front(), played);
    } else if (played.ClearCount > 0) {
        // The score and the combo of a medley say nothing about its single charts. But the medley counts as a clear of
        // each of them.
        for (const ChartMaster* chart : charts)
            result.ClearCounts[chart->Id] = KeepBest(call, ledger, chart, {.ClearCount = 1})->ClearCount;
    }
    result.HighScoreRating = TotalRating();
    if (result.HighScoreRating > 0)
        Player::Data->Profile->HighScoreRating = result.HighScoreRating;
}

// Returns the cards of the deck, the main cards first. For a play that began in an older version, returns only the main
// cards, because the support cards were not stored.
std::vector<std::shared_ptr<Card>> DeckOf(const Play& play)
{
    std::vector<std::shared_ptr<Card>> cards;
    for (const int cardId : play.DeckCardIds.empty() ? play.MainCardIds : play.DeckCardIds)
        if (const auto card = Player::FindCard(cardId))
            cards.push_back(card);
    return cards;
}

void GiveUnitExp(const CardMaster* card, int exp, LiveResult& result)
{
    if (const UnitMaster* unit = card->Character()->Unit(); unit->CanTraining) {
        AddUnitExp(unit->Id, exp);
        result.ModifiedUnits[unit->Id] = Player::Data->UnitLevels.at(unit->Id);
    }
}

void GiveExperience(Call& call, Ledger& ledger, const RankYield& yield, LiveResult& result)
{
    result.UserExp = yield.UserExp * result.BoostMultiplier;
    result.UnitExp = yield.UnitExp * result.BoostMultiplier;
    result.CardAffectionExp = yield.Affection * result.BoostMultiplier;

    AddUserExp(call, result.UserExp);
    result.ModifiedUserLevel = Player::Data->Profile->Level;

    // The cards are sent in `result.Cards` and not in the reply's inventory. With the inventory, the client would
    // replace its own cards at once. But the result screen still needs the former cards, to show how much affection
    // each card has gained.
    for (int index = 0; index < std::ssize(result.Cards); ++index) {
        const int percent = index < Deck::MainCardInDeckCount ? 100 : ServerContent<LiveContent>().SupportPercent;
        const auto shareOf = [percent](int gain) { return std::max(gain * percent / 100, 1); };
        Card& card = *result.Cards[index];
        AddAffection(call, ledger, card, shareOf(result.CardAffectionExp));
        GiveUnitExp(card.Master(), shareOf(result.UnitExp), result);
    }
}

void GiveDrops(Ledger& ledger, const RankYield& yield, int roomDropCount, LiveResult& result)
{
    const auto drop = [&](Reward reward, LiveDropRewardPlayType earnedBy) {
        reward.Num *= result.BoostMultiplier;
        ledger.Grant(reward);
        result.Rewards.push_back({reward, earnedBy});
    };
    drop({RewardCategory::Stock, StockMaster::CoinId, yield.Coins}, LiveDropRewardPlayType::Solo);

    const auto& drops = ServerContent<LiveContent>().Drops;
    if (drops.empty())
        return;
    const auto table =
        WeightRandomTableExtensions::CreateWeightRandomTable(drops, std::identity(), &WeightedDrop::Weight);
    Random random = UnpredictableRandom();
    for (int count = 0; count < yield.DropCount; ++count)
        drop(table.Get(random), LiveDropRewardPlayType::Solo);
    for (int count = 0; count < roomDropCount; ++count)
        drop(table.Get(random), LiveDropRewardPlayType::Multi);
}

} // namespace

int TotalRating()
{
    std::map<int, int> bySong;
    for (const auto& [chartId, results] : Player::Data->ChartClearInfos) {
        const ChartMaster* chart = ChartMaster::GetOrDefault(chartId);
        if (chart && !chart->Music()->IsLesson() && results->ClearRank != ClearRank::NotClear) {
            int& rating = bySong[chart->MusicPrimaryKey];
            rating = std::max(rating, LiveCalculator::CalcMusicHighScoreRating(results->SoloScore));
        }
    }
    std::vector<int> ratings;
    for (const auto& [musicId, rating] : bySong)
        ratings.push_back(rating);
    std::ranges::sort(ratings, std::greater());
    ratings.resize(LiveCalculator::UserRatingSampleNumber);
    return std::reduce(ratings.begin(), ratings.end());
}

LiveResult SettleLive(Call& call, const Play& play, const ScoreData& score, std::optional<Progress::RoomOutcome> room)
{
    play.CheckFinish(score);
    const bool isRehearsal = play.Multiplier() == 0;
    const ScoreRank rank = isRehearsal ? ScoreRank::D : LiveCalculator::GetScoreRank(score.Score, play.Charts());
    const LiveContent& content = ServerContent<LiveContent>();
    const auto* boss = RaidBossMaster::GetOrDefault(play.EventAggregationId);
    RankYield yield = content.YieldOf(rank);
    if (boss && !isRehearsal) {
        yield.UserExp =
            CampaignCategoryExtensions::GetValue(CampaignCategory::RaidUserExp, play.Started, yield.UserExp);
        yield.UnitExp =
            CampaignCategoryExtensions::GetValue(CampaignCategory::RaidUnitExp, play.Started, yield.UnitExp);
    }

    Ledger ledger(call);
    LiveResult result{.BoostMultiplier = std::max(play.Multiplier(), 1), .EventAggregationId = play.EventAggregationId};
    ClearInfo played = play.Judge(score);
    // Some bosses strengthen the deck, so the player could not reach the same score in other lives. A score against
    // such a boss counts neither as the best score nor for the rating.
    if (boss && boss->CharacterMatchParameterBonus()->Value != 0)
        played.Score = played.SoloScore = 0;
    EnterResults(call, ledger, play, played, result);
    result.Cards = DeckOf(play);
    // The lesson costs nothing and brings nothing.
    if (!play.IsLesson()) {
        GiveExperience(call, ledger, yield, result);
        const bool hasRoomDrops = room && !isRehearsal;
        GiveDrops(ledger, yield, hasRoomDrops ? content.YieldOf(room->Rank).RoomDropCount : 0, result);
    }
    call.Report(Progress::LiveFinished{play, score, played.ClearRank, rank, ledger, result, room});
    result.Voltage = Player::Data->Voltage;
    result.Inventory = ledger.Changes();
    return result;
}

// A live with a lent deck costs no stamina, and brings the experience of a rehearsal.
LiveResult SettleLentLive(Call& call, const Play& play, const ScoreData& score,
                          std::span<const RewardMaster* const> rewards)
{
    const RankYield& yield = ServerContent<LiveContent>().YieldOf(ScoreRank::D);
    Ledger ledger(call);
    LiveResult result{.BoostMultiplier = 1, .UserExp = yield.UserExp, .UnitExp = yield.UnitExp};
    AddUserExp(call, result.UserExp);
    result.ModifiedUserLevel = Player::Data->Profile->Level;
    for (const int cardId : play.MainCardIds)
        GiveUnitExp(CardMaster::Get(cardId), result.UnitExp, result);
    ledger.Grant(rewards);

    const ScoreRank rank = LiveCalculator::GetScoreRank(score.Score, play.Charts());
    call.Report(Progress::LiveFinished{play, score, play.Judge(score).ClearRank, rank, ledger, result});
    result.Voltage = Player::Data->Voltage;
    result.Inventory = ledger.Changes();
    return result;
}

LiveResult SettleTowerLive(Call& call, const Play& play, const ScoreData& score,
                           std::span<const RewardMaster* const> rewards)
{
    Ledger ledger(call);
    LiveResult result{.BoostMultiplier = 1};
    ClearInfo played = play.Judge(score);
    played.Score = played.SoloScore = 0;
    result.ClearInfo = KeepBest(call, ledger, play.Charts().front(), played);
    ledger.Grant(rewards);

    const ScoreRank rank = LiveCalculator::GetScoreRank(score.Score, play.Charts());
    call.Report(Progress::LiveFinished{play, score, played.ClearRank, rank, ledger, result});
    result.Inventory = ledger.Changes();
    return result;
}

LiveResult SettleDJTime(Call& call, const Play& play)
{
    const LiveContent& content = ServerContent<LiveContent>();
    const RankYield& yield = content.YieldOf(play.Multiplier() == 0 ? ScoreRank::D : content.DJTimeRank);

    Ledger ledger(call);
    LiveResult result{.BoostMultiplier = std::max(play.Multiplier(), 1)};
    result.Cards = DeckOf(play);
    GiveExperience(call, ledger, yield, result);
    GiveDrops(ledger, yield, 0, result);
    result.Voltage = Player::Data->Voltage;
    result.Inventory = ledger.Changes();
    return result;
}

} // namespace Server
