// The part of IClubService with which players furnish their club.

#include "master/club/ClubItemMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Ledger.h"
#include "server/players/PlayerTexts.h"
#include "server/players/TutorialProgress.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

ClubDeck& OwnClubDeck(int deckId)
{
    ClubDeck* deck = Player::Data->ClubDecks.Find(deckId);
    Require(deck != nullptr, ApiStatusCode::BadRequest, "There is no such club deck");
    return *deck;
}

ClubItem& OwnClubItem(int itemId)
{
    // An unknown item is not the client's mistake: the client sends all items of a club deck, even to change only the
    // deck's name, and one of the items may have been withdrawn since. So the status is TermsNotValid, and not
    // BadRequest.
    Require(ClubItemMaster::GetOrDefault(itemId) != nullptr, ApiStatusCode::TermsNotValid);
    const auto item = Player::FindClubItem(itemId);
    Require(item != nullptr, ApiStatusCode::BadRequest, "The item is not the player's");
    return *item;
}

void ModifyDeckContent(Call&, ClubDeck deck)
{
    ClubDeck& stored = OwnClubDeck(deck.DeckId);
    if (deck.Name != stored.Name)
        CheckPlayerText(deck.Name, CommonValueType::ClubDeckNameMaxLength, Blank::Refused);
    for (const auto& [spotId, itemId] : deck.ItemIds) {
        const ClubItemSpotMaster* spot = ClubItemSpotMaster::GetOrDefault(spotId);
        Require(spot && spot->CanSet(OwnClubItem(itemId).Master()->Spot()), ApiStatusCode::BadRequest,
                "The item does not fit its spot");
    }

    stored = std::move(deck);
    if (Player::Data->TutorialPhase == TutorialPhase::StartClub)
        ReachTutorialPhase(TutorialPhase::FinishCustomize);
}

void ModifyFormation(Call&, int formationId)
{
    Require(0 <= formationId && formationId < Club::MaxFormationCount, ApiStatusCode::BadRequest);
    Player::Data->ClubFormationId = formationId;
}

void SetEffectType(Call&, int itemId, ClubItemEffectType type)
{
    ClubItem& item = OwnClubItem(itemId);
    Require(type == ClubItemEffectType::Normal || (type == ClubItemEffectType::Special && item.CanUseSpecialEffect()),
            ApiStatusCode::ConditionNotSatisfied);
    item.EffectType = type;
}

// Buys the next level of a club item. If the player does not have the item yet, buys the item itself.
BuyClubItemResponse BuyItem(Call& call, int itemId)
{
    const ClubItemMaster* master = ClubItemMaster::GetOrDefault(itemId);
    Require(master != nullptr, ApiStatusCode::TermsNotValid);
    const auto owned = Player::FindClubItem(itemId);
    const ClubItemDetailMaster* next = master->GetDetail(owned ? owned->Level + 1 : 1);
    Require(next != nullptr, ApiStatusCode::LimitExceed);
    Require(owned || master->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(next->IsAvailable(), ApiStatusCode::ConditionNotSatisfied);

    Ledger ledger(call);
    for (const RequiredStock& price : next->GetRequiredStocks())
        ledger.Spend(price.StockId, price.Amount);
    if (owned)
        ++owned->Level;
    else
        ledger.Grant({RewardCategory::ClubItem, itemId, 1});
    call.Report(Progress::ClubItemRaised{itemId});
    return {.Item = Player::FindClubItem(itemId), .Stocks = ledger.Changes()->Stocks};
}

const Service service([](Routes& routes) {
    routes.On(IClubService::SetVisualDeckIdAsync,
              [](Call&, int deckId) { Player::Data->ClubVisualDeckId = OwnClubDeck(deckId).DeckId; });
    routes.On(IClubService::SetEffectDeckIdAsync,
              [](Call&, int deckId) { Player::Data->ClubEffectDeckId = OwnClubDeck(deckId).DeckId; });
    routes.On(IClubService::ModifyDeckContentAsync, ModifyDeckContent);
    routes.On(IClubService::ModifyFormationAsync, ModifyFormation);
    routes.On(IClubService::SetEffectTypeAsync, SetEffectType);
    routes.On(IClubService::BuyItemAsync, BuyItem);
});

} // namespace

} // namespace Server
