#include "shared/logic/ExchangeItemModel.h"

#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/StockMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/Player.h"
#include "shared/helpers/Collections.h"
#include "shared/helpers/CommonTexts.h"

#include <limits>

ExchangeItemModel::ExchangeItemModel(const ExchangeItemMaster* master, int exchangedCount)
    : Master(master), Category(GetCategory(master)), ExchangedCount(exchangedCount)
{
}

std::vector<ExchangeItemModel> ExchangeItemModel::OffersOf(const ExchangeMaster* shop, const Counts& counts)
{
    std::vector<ExchangeItemModel> offers;
    std::vector<int> stillOnSale;
    for (const ExchangeItemMaster* item : shop->GetItems()) {
        if (!item->IsValidTerm() || !AllowShow(item))
            continue;
        if (!offers.emplace_back(item, Orvel::Extensions::GetOrDefault(counts, item->Id)).IsSoldOut())
            stillOnSale.push_back(item->Id);
    }
    std::erase_if(offers, [&](const ExchangeItemModel& offer) {
        return std::ranges::find_first_of(stillOnSale, offer.Master->PrerequisiteItems) != stillOnSale.end();
    });
    return offers;
}

bool ExchangeItemModel::AllowShow(const ExchangeItemMaster* master)
{
    const Shared::Objects::Inventory& owned = Player::Data->Inventory;
    switch (master->RewardCategory) {
    case RewardCategory::ClubItem:
        return !owned.ClubItems.contains(master->RewardId);
    case RewardCategory::Music:
        return !owned.Musics.contains(master->RewardId);
    case RewardCategory::Stamp:
        return !owned.Stamps.contains(master->RewardId);
    case RewardCategory::Honor:
        return !owned.Honors.contains(master->RewardId);
    case RewardCategory::Card:
        return Player::GetCardReward(master->RewardId).Num > 0;
    default:
        return true;
    }
}

std::string ExchangeItemModel::GetCategory(const ExchangeItemMaster* master)
{
    switch (master->RewardCategory) {
    case RewardCategory::Stock:
        return StockMaster::Get(master->RewardId)->ViewCategory()->Name;
    case RewardCategory::Card:
        return GetText(CommonTextType::Members);
    case RewardCategory::ClubItem:
        return GetText(CommonTextType::ClubItems);
    case RewardCategory::Music:
        return GetText(CommonTextType::Music);
    case RewardCategory::Stamp:
        return GetText(CommonTextType::Stamps);
    case RewardCategory::Movie:
        return "MV";
    default:
        return GetText(CommonTextType::Others);
    }
}

int ExchangeItemModel::RemainingCount() const
{
    const int limit =
        Master->ExchangeCount != 0 ? Master->ExchangeCount - ExchangedCount : std::numeric_limits<int>::max();
    if (Master->RewardCategory != RewardCategory::Card)
        return limit;

    // A player without the card first gets the card itself, which does not count as a stack. So the limit is one
    // higher.
    const auto card = Player::FindCard(Master->RewardId);
    const int stacked = card ? card->StackCount + card->DuplicateCardCount() : -1;
    return std::min(limit, CardMaster::Get(Master->RewardId)->MaxStackCount() - stacked);
}

bool ExchangeItemModel::CanExchange() const
{
    return MaxExchangeableCount() > 0;
}

int ExchangeItemModel::MaxExchangeableCount() const
{
    int most = std::min(RemainingCount(), std::numeric_limits<int>::max() / std::max(Master->RewardAmount, 1));
    for (const auto& [stockId, amount] : Master->GetRequiredStocks()) {
        const int own = Player::GetStockNum(stockId);
        most = std::min(most, (own >= amount ? own : StockMaster::Get(stockId)->GetStockNumOnConsume()) / amount);
    }
    return most;
}

const CardMaster* ExchangeItemModel::GetConditionCard() const
{
    int cardId = 0;
    if (Master->RewardCategory == RewardCategory::ClubItem)
        cardId = ClubItemMaster::Get(Master->RewardId)->ConditionCardId;
    else if (Master->RewardCategory == RewardCategory::Honor)
        cardId = HonorMaster::Get(Master->RewardId)->ConditionCardId;
    return cardId == 0 || Player::FindCard(cardId) ? nullptr : CardMaster::GetOrDefault(cardId);
}
