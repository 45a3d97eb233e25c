#include "server/testing/newcomer/Shopper.h"

#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Call.h"
#include "shared/Player.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IMusicService.h"
#include "shared/logic/ExchangeItemModel.h"
#include "shared/logic/MusicSale.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

std::vector<const MusicMaster*> SongsOnSale()
{
    return MusicMaster::Where([](const MusicMaster* song) {
        return Shared::Logic::IsOnSale(song) && song->IsValidTerm() && !Player::IsOwnedMusic(song);
    });
}

} // namespace

// Buys at most one of each offer, and always keeps CoinsKept coins. Medals for buying songs come first. If the player
// cannot pay for such a medal yet, its price is saved up, and not spent on other offers.
void Shopper::Exchange()
{
    constexpr int CoinsKept = 10'000;
    const auto counts = _day.Device.Call(IExchangeService::GetLimitExchangeCountAsync);
    std::vector<int> wanted;
    _day.Look([&](Call&) {
        std::set<int> medals;
        for (const MusicMaster* song : SongsOnSale()) {
            const int medal = MusicCategoryExtensions::GetPurchaseStockId(song->Category);
            medals.insert(medal);
            if (const auto next = StockMaster::NextConsumeStockIds.find(medal);
                next != StockMaster::NextConsumeStockIds.end())
                medals.insert(next->second);
        }

        std::map<int, int> purse{{StockMaster::CoinId, Player::GetCoinNum() - CoinsKept}};
        const auto buy = [&](const ExchangeItemModel& offer, bool isSavedFor) {
            if (offer.IsSoldOut() || offer.GetConditionCard())
                return;
            const auto prices = offer.Master->GetRequiredStocks();
            const bool isAffordable = std::ranges::all_of(prices, [&](const RequiredStock& price) {
                return purse.try_emplace(price.StockId, Player::GetStockNum(price.StockId)).first->second
                       >= price.Amount;
            });
            if (isAffordable)
                wanted.push_back(offer.Master->Id);
            for (const auto& [stockId, amount] : prices)
                purse[stockId] -= isAffordable || isSavedFor ? amount : 0;
        };
        for (const bool isForMedals : {true, false})
            for (const ExchangeMaster* shop : ExchangeMaster::GetList())
                for (const ExchangeItemModel& offer : ExchangeItemModel::OffersOf(shop, counts))
                    if (isForMedals
                        == (offer.Master->RewardCategory == RewardCategory::Stock
                            && medals.contains(offer.Master->RewardId)))
                        buy(offer, isForMedals);
    });
    _day.Note("exchange", [&] {
        for (const int itemId : wanted)
            _day.Device.Call(IExchangeService::ExchangeAsync, itemId, 1);
    });
    _day.Take(1);
}

void Shopper::BuySongs()
{
    _day.Note("songs", [&] {
        std::vector<int> songs;
        _day.Look([&](Call&) {
            for (const MusicMaster* song : SongsOnSale())
                songs.push_back(song->Id);
        });
        for (const int id : songs)
            _day.Device.StatusOf(IMusicService::PurchaseMusicAsync, id);
    });
}

} // namespace Server
