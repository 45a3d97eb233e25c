#include "server/testing/newcomer/ClubOwner.h"

#include "master/club/ClubItemMaster.h"
#include "server/calls/Call.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

float WorthOf(const ClubItem& item)
{
    float worth = 0;
    for (const auto& card : Player::Data->MainDeckMainCards())
        for (int parameter = 0; parameter < std::ssize(CardParameters()); ++parameter)
            worth += item.GetDetail()->GetEffectValue(card->Master(), parameter);
    return worth;
}

} // namespace

void ClubOwner::Furnish()
{
    Raise();
    Place();
    _day.Take(1);
}

void ClubOwner::Raise()
{
    constexpr int CoinsKept = 5000;
    while (true) {
        int next = 0;
        _day.Look([&](Call&) {
            for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
                const auto owned = Player::FindClubItem(item->Id);
                const ClubItemDetailMaster* detail = item->GetDetail(owned ? owned->Level + 1 : 1);
                if (next == 0 && detail && (owned || item->IsValidTerm()) && detail->IsAvailable()
                    && Player::GetCoinNum() >= detail->RequiredAmount1 + CoinsKept
                    && std::ranges::all_of(detail->GetRequiredStocks(), [](const RequiredStock& price) {
                           return Player::GetStockNum(price.StockId) >= price.Amount;
                       }))
                    next = item->Id;
            }
        });
        if (next == 0)
            break;
        _day.Device.Call(IClubService::BuyItemAsync, next);
    }
}

void ClubOwner::Place()
{
    ClubDeck deck;
    _day.Look([&](Call&) {
        deck = Player::Data->ClubDecks.at(Player::Data->ClubEffectDeckId);
        for (const ClubItemSpotMaster* spot : ClubItemSpotMaster::GetList()) {
            float best = -1;
            for (const auto& [id, item] : Player::Data->Inventory.ClubItems) {
                const float worth = spot->CanSet(item->Master()->Spot()) ? WorthOf(*item) : -1;
                if (worth > best) {
                    best = worth;
                    deck.ItemIds[spot->Id] = id;
                }
            }
        }
    });
    _day.Device.Call(IClubService::ModifyDeckContentAsync, deck);
}

} // namespace Server
