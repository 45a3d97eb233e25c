#include "features/tower/LiveStartTowerInfo.h"

#include "core/Numbers.h"
#include "features/club/customize/ClubItemRecommender.h"
#include "features/items/ConvertedRewardsPopup.h"
#include "features/options/AssistOption.h"
#include "features/tower/TowerStageSelectPresenter.h"
#include "live/start/LiveStartInfo.h"
#include "master/music/ChartMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/ITowerService.h"
#include "shared/helpers/Collections.h"
#include "ui/items/RewardListPopup.h"

using Orvel::Extensions::GetOrDefault;
using Shared::Logic::DeckParameterDetail;
using namespace Shared::Services;

static Task<> TellRewardsAsync(std::string title, RewardListPopup::Rewards rewards,
                               std::shared_ptr<Shared::Objects::Inventory> gained)
{
    co_await RewardListPopup::ShowAsync(title, "", rewards);
    co_await ConvertedRewardsPopup::ShowAsync(gained);
}

std::shared_ptr<LiveStartInfo> LiveStartTowerInfo::CreateMock()
{
    const auto* stage =
        TowerStageMaster::First([](const TowerStageMaster* row) { return row->Tower()->IsValidTerm(); });
    const TowerStageListData floor{stage, 0, TowerStageStatus::Available};
    const ChartMaster* chart = ChartMaster::First([&songs = stage->MusicsPrimaryKey](const ChartMaster* row) {
        return std::ranges::find(songs, row->MusicPrimaryKey) != songs.end();
    });
    const auto start = std::make_shared<LiveStartInfo>(std::make_shared<LiveStartTowerInfo>(floor));
    start->Charts = {std::make_shared<ChartModel>(chart, nullptr)};
    return start;
}

LiveStartTowerInfo::CardList LiveStartTowerInfo::ValidCards() const
{
    CardList cards = _cards;
    std::erase(cards, nullptr);
    return cards;
}

std::vector<int> LiveStartTowerInfo::GetRecommendCardIds() const
{
    const TowerMaster* tower = Master->Tower();
    std::multimap<std::int64_t, int, std::greater<>> idsByPower;
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        if (!tower->IsAvailable(card->Master()))
            continue;
        CardParameters percents{};
        tower->GetParameterBonusPercents(card->Master(), percents);
        const CardParameters parameters = card->GetParameters();
        std::int64_t power = 0;
        for (std::size_t index = 0; index < parameters.size(); ++index)
            power += std::int64_t{parameters[index]} * (percents[index] + 100);
        idsByPower.emplace(power, id);
    }

    std::vector<int> ids;
    for (auto next = idsByPower.begin(); next != idsByPower.end() && ids.size() < CardCount; ++next)
        ids.push_back(next->second);
    return ids;
}

Task<> LiveStartTowerInfo::LoadDeckAsync()
{
    if (!_cards.empty())
        co_return Recalculate();
    const std::vector<int> ids =
        co_await ApiClient::Create<ITowerService>().GetDeckContentAsync(Master->TowerPrimaryKey);
    OnCardChanged(ids.empty() ? GetRecommendCardIds() : ids);
}

Task<> LiveStartTowerInfo::UpdateStatusAsync()
{
    const auto highScores = co_await ApiClient::Create<ITowerService>().GetHighScoresAsync(Master->TowerPrimaryKey);
    if (GetOrDefault(highScores, Master->Order) >= Master->TargetScore)
        Status = TowerStageStatus::Cleared;
}

Task<> LiveStartTowerInfo::SetCardAsync(std::function<void(std::vector<int>&)> modifier)
{
    std::vector<int> ids = CardIds();
    modifier(ids);
    co_await ApiClient::Create<ITowerService>().ModifyDeckContentAsync(Master->TowerPrimaryKey, ids);
    OnCardChanged(ids);
}

// Stores an empty deck, which stands for the recommended one. So the deck also improves when the player gets better
// cards.
Task<> LiveStartTowerInfo::SetRecommendAsync()
{
    co_await ApiClient::Create<ITowerService>().ModifyDeckContentAsync(Master->TowerPrimaryKey, std::vector<int>());
    OnCardChanged(GetRecommendCardIds());
}

void LiveStartTowerInfo::OnCardChanged(const std::vector<int>& cardIds)
{
    _cards.clear();
    for (int slot = 0; slot < CardCount; ++slot) {
        const auto* card = Player::Data->Inventory.Cards.Find(At(cardIds, slot));
        _cards.push_back(card ? *card : nullptr);
    }
    Recalculate();
}

TowerStartRequest LiveStartTowerInfo::ToRequest(int chartId) const
{
    return {
        Master->TowerPrimaryKey, Master->Order, chartId, CardIds(), ClubItems, AssistOption::Current().StatusCode()};
}

bool LiveStartTowerInfo::HasSucceeded(const ScoreData& score) const
{
    return score.Score >= Master->TargetScore;
}

Task<LiveResult> LiveStartTowerInfo::FinishAsync(LiveFinishRequest request)
{
    const auto [inventory, clearInfo] = co_await ApiClient::Create<ITowerService>().FinishAsync2(request);
    co_return LiveResult{.Cards = ValidCards(),
                         .ClearInfo = clearInfo,
                         .Inventory = std::make_shared<Shared::Objects::Inventory>(inventory)};
}

Task<> LiveStartTowerInfo::FinishFailedAsync(LiveFinishRequest request, int chartId)
{
    const LiveResult result = co_await FinishAsync(request);
    Player::UpdateInventory(result.Inventory);
    if (result.ClearInfo)
        Player::Data->ChartClearInfos.insert_or_assign(chartId, result.ClearInfo);
}

Type LiveStartTowerInfo::BackSceneType() const
{
    return Type::Of<TowerStageSelectPresenter>();
}

void LiveStartTowerInfo::ShowRewardPopup(const LiveResult& result) const
{
    if (Status == TowerStageStatus::Cleared)
        return;
    RewardListPopup::Rewards rewards;
    for (const RewardMaster* reward : Master->Rewards())
        rewards.push_back(reward->ToReward());
    TellRewardsAsync(Format(CommonTextType::QuestRewardTitleFormat, Master->StageName()), rewards, result.Inventory)
        .Forget();
}

std::vector<int> LiveStartTowerInfo::CardIds() const
{
    std::vector<int> ids;
    for (const auto& card : _cards)
        ids.push_back(card ? card->Id : 0);
    ids.resize(CardCount);
    return ids;
}

void LiveStartTowerInfo::Recalculate()
{
    const CardList cards = ValidCards();
    ClubItemRecommender::Calculate(cards, ClubItems);

    std::vector<DeckParameterDetail::CardEntry> entries;
    for (const auto& card : cards)
        entries.push_back({card->Master(), card->GetParameters()});
    std::vector<const ClubItemDetailMaster*> details;
    for (const auto& [spot, itemId] : ClubItems)
        details.push_back(Player::Data->Inventory.ClubItems.at(itemId)->GetDetail());
    Parameters = DeckParameterDetail(entries, details, nullptr, Master->Tower());
}
