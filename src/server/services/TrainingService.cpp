// The methods of ICardService and ICharacterService that spend items to make a card or a character stronger.

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "server/calls/Routes.h"
#include "server/players/Growth.h"
#include "server/players/Ledger.h"
#include "server/players/TutorialProgress.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/ICharacterService.h"
#include "shared/logic/CardIllusts.h"
#include "shared/logic/UpgradeItems.h"

namespace Server {

using namespace Shared::Logic;
using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

using UsedStocks = OrderedMap<int, int>;

// Takes the items from the player, and returns the sum of what they are worth, for example in experience. Refuses the
// call if `worthOf` returns 0 for one of the items.
int SpendForWorth(Ledger& ledger, const UsedStocks& usedStocks, FunctionRef<int(const StockMaster*)> worthOf)
{
    // The highest sum that is returned. It is more than any level needs, but small enough that a level's experience can
    // be added without an overflow.
    constexpr std::int64_t Plenty = 1'000'000'000;
    std::int64_t sum = 0;
    for (const auto& [item, count] : ledger.SpendChosen(usedStocks)) {
        const int worth = worthOf(item);
        Require(worth > 0, ApiStatusCode::BadRequest, "The item is of no use here");
        sum += std::int64_t{worth} * count;
    }
    return static_cast<int>(std::min(sum, Plenty));
}

// Adds the experience, and returns how many levels were gained.
int Raise(Level& level, int exp, const LevelToExp& levelToExp)
{
    Require(levelToExp(level.Value + 1).has_value(), ApiStatusCode::LimitExceed);
    const int before = level.Value;
    level = WithMoreExp(level, exp, levelToExp);
    return level.Value - before;
}

// Trains a card of the caller. If this raises the card's character to a new rank, also grants the rewards for that.
UpgradeCardResponse Train(Call& call, int cardId, FunctionRef<void(Card&, Ledger&)> train)
{
    const auto card = OwnCard(cardId);
    const int characterId = card->Master()->CharacterPrimaryKey;
    const int rankBefore = Player::GetCharacterRank(characterId);
    Ledger ledger(call);
    train(*card, ledger);
    GrantRankRewards(call, ledger, characterId, rankBefore);
    return {card, ledger.Changes()->Stocks, ledger.Changes()->DuplicateCards};
}

UpgradeCardResponse UpgradeCard(Call& call, int cardId, const UsedStocks& usedStocks)
{
    return Train(call, cardId, [&](Card& card, Ledger& ledger) {
        const int exp = SpendForWorth(ledger, usedStocks, [&](const StockMaster* item) {
            const bool fits = item->Category == StockCategory::Exp;
            return fits ? UpgradeItems::ExpOf(item, card.Master(), StockMaster::BuffExpMultiplier) : 0;
        });
        if (const int gained = Raise(card.Level, exp, card.LevelToExp()); gained > 0)
            call.Report(Progress::CardLevelsGained{cardId, gained});
        ReachTutorialPhase(TutorialPhase::FinishCardUpgrade);
    });
}

UpgradeCardResponse UpgradeSkill(Call& call, int cardId, const UsedStocks& usedStocks)
{
    return Train(call, cardId, [&](Card& card, Ledger& ledger) {
        const int exp = SpendForWorth(ledger, usedStocks, [&](const StockMaster* item) {
            const bool fits = item->Category == StockCategory::SkillExp;
            return fits ? UpgradeItems::ExpOf(item, card.Master(), StockMaster::BuffSkillExpMultiplier) : 0;
        });
        if (const int gained = Raise(card.SkillLevel, exp, card.SkillLevelToExp()); gained > 0)
            call.Report(Progress::SkillLevelsGained{cardId, gained});
    });
}

// `crystalAmounts` has the crystals with which the player has chosen to pay. The price also has other items, which are
// taken without being named in the request.
UpgradeCardResponse LimitBreak(Call& call, int cardId, const UsedStocks& crystalAmounts)
{
    return Train(call, cardId, [&](Card& card, Ledger& ledger) {
        Require(card.CanLimitBreak(), ApiStatusCode::ConditionNotSatisfied);
        const auto rows = card.Master()->GetLimitBreakItemMasters(card.LimitBreakCount + 1);
        int neededWorth = 0;
        for (const LimitBreakItemMaster* row : rows) {
            if (row->Stock()->Category != StockCategory::LimitBreak)
                ledger.Spend(row->StockPrimaryKey, row->Amount);
            else if (neededWorth == 0)
                neededWorth = row->Amount * row->Stock()->Exp;
        }
        const auto worthOf = [&](const StockMaster* item) {
            return neededWorth > 0 && UpgradeItems::CanLimitBreak(item, card.Master()) ? item->Exp : 0;
        };
        const int worth = crystalAmounts.empty() ? 0 : SpendForWorth(ledger, crystalAmounts, worthOf);
        Require(worth >= neededWorth, ApiStatusCode::StockNotEnough);

        ++card.LimitBreakCount;
        const bool isPremium = Shared::Logic::HasIllust(card, CardIllustType::MaxLimitBreak);
        card.IllustType = isPremium ? CardIllustType::MaxLimitBreak : CardIllustType::LimitBreak;
        call.Report(Progress::LimitBroken{cardId});
    });
}

UpgradeCardResponse Stack(Call& call, int cardId, const UsedStocks& usedStocks)
{
    return Train(call, cardId, [&](Card& card, Ledger& ledger) {
        Require(card.StackCount < card.Master()->MaxStackCount(), ApiStatusCode::LimitExceed);
        if (usedStocks.empty()) {
            ledger.SpendDuplicate(cardId);
        } else {
            // The items are spent before they are checked. So if an item has expired, SpendChosen() refuses the call
            // with the status for expired items. The check below would only report a bad request, because an expired
            // item is no longer the card's common item.
            ledger.SpendChosen(usedStocks);
            const StockMaster* common = card.Master()->GetCommonCardStackStock();
            Require(common && usedStocks == UsedStocks{{common->Id, common->ConsumeAmount}}, ApiStatusCode::BadRequest);
        }
        for (const CardStackItemMaster* row : card.Master()->GetStackItemMasters(card.StackCount + 1))
            ledger.Spend(row->StockPrimaryKey, row->Amount);
        ++card.StackCount;
    });
}

UpgradeParameterResponse UpgradeParameter(Call& call, int characterId, int index, const UsedStocks& usedStocks)
{
    Require(CharacterMaster::GetOrDefault(characterId) && index >= 0 && index < std::ssize(CardParameters()),
            ApiStatusCode::BadRequest);
    Ledger ledger(call);
    const int exp = SpendForWorth(ledger, usedStocks, [&](const StockMaster* item) {
        return UpgradeItems::CanRaiseParameters(item, characterId) ? item->Exp : 0;
    });

    const int limit = Player::GetLimitParameterLevel(characterId)->Level;
    Level& level = IParameterCalculableExtensions::GetParameterLevels(*Player::Data, characterId).at(index);
    Raise(level, exp,
          [limit](int value) { return value <= limit ? ParameterLevelMaster::LevelToExp(value) : std::nullopt; });
    return {level, ledger.Changes()->Stocks};
}

const Service trainingService([](Routes& routes) {
    routes.On(ICardService::UpgradeCardAsync, UpgradeCard);
    routes.On(ICardService::UpgradeSkillAsync, UpgradeSkill);
    routes.On(ICardService::LimitBreakAsync, LimitBreak);
    routes.On(ICardService::StackAsync, Stack);
    routes.On(ICharacterService::UpgradeParameterAsync, UpgradeParameter);
});

} // namespace

} // namespace Server
