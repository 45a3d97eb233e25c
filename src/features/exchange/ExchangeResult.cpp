#include "features/exchange/ExchangeResult.h"

#include "features/items/ConvertedRewardsPopup.h"
#include "master/items/StockMaster.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IExchangeService.h"
#include "ui/items/RewardListPopup.h"

using Shared::Objects::Inventory;
using Shared::Objects::Reward;

namespace {

// Returns how much of each stock the exchange costs, by stock id. When a stock runs out, the rest is taken from its
// substitute, if it has one.
std::map<int, std::int64_t> SpentOn(const ExchangeItemMaster* offer, int count)
{
    std::map<int, std::int64_t> spent;
    for (const auto& [stockId, amount] : offer->GetRequiredStocks()) {
        const std::int64_t due = std::int64_t{amount} * count;
        const auto standIn = StockMaster::NextConsumeStockIds.find(stockId);
        const std::int64_t lacking = due - (Player::GetStockNum(stockId) - spent[stockId]);
        spent[stockId] += due;
        if (lacking > 0 && standIn != StockMaster::NextConsumeStockIds.end()) {
            spent[stockId] -= lacking;
            spent[standIn->second] += lacking;
        }
    }
    return spent;
}

} // namespace

std::vector<Reward> RewardsOfExchange(const ExchangeItemMaster* offer, int count, const Inventory& reply)
{
    Reward reward = offer->ToReward();
    reward.Num *= count;
    const bool isOpened = offer->Exchange()->DeliveryEffectId == 0 && reward.Category == RewardCategory::Stock
                          && StockMaster::Get(reward.Id)->Category == StockCategory::Random;
    if (!isOpened)
        return {reward};

    auto spent = SpentOn(offer, count);
    std::vector<Reward> contents;
    for (const auto& [stockId, amount] : reply.Stocks) {
        if (const std::int64_t gained = amount + spent[stockId] - Player::GetStockNum(stockId); gained > 0)
            contents.push_back({RewardCategory::Stock, stockId, static_cast<int>(gained)});
    }
    return contents;
}

Task<> ExchangeAndShowResultAsync(const ExchangeItemMaster* offer, int count,
                                  std::shared_ptr<ExchangeItemModel::Counts> exchangedCounts)
{
    const auto reply = std::make_shared<Inventory>(
        co_await ApiClient::Create<Shared::Services::IExchangeService>().ExchangeAsync(offer->Id, count));
    (*exchangedCounts)[offer->Id] += count;
    OnExit merge([reply] { Player::UpdateInventory(reply); });

    const bool wasOwnedCard = offer->RewardCategory == RewardCategory::Card && Player::FindCard(offer->RewardId);
    const ExchangeMaster* shop = offer->Exchange();
    const std::string message = shop->DeliveryEffectId > 0 ? Format(CommonTextType::DeliveryScheduleMessage,
                                                                    shop->DeliveryDate.ToString("yyyy/MM/dd HH:mm"))
                                                           : GetText(CommonTextType::Exchanged);
    co_await RewardListPopup::ShowAsync(CommonTextType::ExchangeComplete, message,
                                        RewardsOfExchange(offer, count, *reply));
    merge.Now();
    co_await ConvertedRewardsPopup::ShowAsync(reply, wasOwnedCard);
}
