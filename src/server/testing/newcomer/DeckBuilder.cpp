#include "server/testing/newcomer/DeckBuilder.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/events/EventBonusMasters.h"
#include "server/calls/Call.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/ICharacterService.h"
#include "shared/logic/UpgradeItems.h"

#include <numeric>

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

int SumOf(const Card& card)
{
    const CardParameters parameters = card.GetParameters();
    return std::accumulate(parameters.begin(), parameters.end(), 0);
}

// Chooses items of this category until they bring the needed experience, or until the player has no more. Leaves out
// items that would bring more experience to other cards. Returns the count by item id.
OrderedMap<int, int> ItemsWorth(StockCategory category, const CardMaster* card, int buff, int needed)
{
    OrderedMap<int, int> items;
    for (const StockMaster* stock : StockMaster::GetList()) {
        const int worth = stock->Category == category ? Shared::Logic::UpgradeItems::ExpOf(stock, card, buff) : 0;
        const bool isForOthers = worth == stock->Exp && (stock->Rarity > 0 || stock->BuffCharacterId > 0);
        if (worth <= 0 || isForOthers || needed <= 0)
            continue;
        const int count = std::min(Player::GetStockNum(stock->Id), (needed + worth - 1) / worth);
        if (count > 0)
            items[stock->Id] = count;
        needed -= count * worth;
    }
    return items;
}

} // namespace

std::vector<std::shared_ptr<Card>> DeckBuilder::CardsByStrength(const IParameterBonusMaster* bonus)
{
    std::vector<std::pair<int, std::shared_ptr<Card>>> ranked;
    for (const auto& [id, card] : Player::Data->Inventory.Cards) {
        CardParameters percents{};
        if (bonus)
            bonus->GetParameterBonusPercents(card->Master(), percents);
        ranked.emplace_back(SumOf(*card) * (100 + percents[0]) / 100, card);
    }
    std::ranges::sort(ranked, std::greater(),
                      [](const auto& entry) { return std::pair(entry.first, entry.second->Id); });
    std::vector<std::shared_ptr<Card>> cards;
    std::set<int> characters;
    for (const auto& [strength, card] : ranked)
        if (characters.insert(card->Master()->CharacterPrimaryKey).second)
            cards.push_back(card);
    return cards;
}

void DeckBuilder::Build()
{
    for (const int deckId : {StrongDeckId, FriendsDeckId}) {
        Deck deck;
        _day.Look([&](Call&) {
            deck = Player::Data->UserDecks.at(deckId);
            auto cards = CardsByStrength(EventSpecificBonusMaster::GetCurrentBonusMaster());
            if (deckId == FriendsDeckId)
                std::ranges::stable_partition(
                    cards, [](const auto& card) { return card->GetEpisodeStatus() == EpisodeStatus::Locked; });
            cards.resize(std::min<std::size_t>(cards.size(), Player::GetMaxDeckCardNum()));
            deck.CardIds.clear();
            for (const auto& card : cards)
                deck.CardIds.push_back(card->Id);
        });
        _day.Device.Call(ICardService::ModifyDeckContentAsync, deck);
    }
}

void DeckBuilder::Train()
{
    std::vector<int> cardIds;
    _day.Look([&](Call&) {
        for (const auto& card : CardsByStrength(nullptr))
            if (std::ssize(cardIds) < Player::GetMaxDeckCardNum())
                cardIds.push_back(card->Id);
    });
    _day.Note("training", [&] {
        for (const int cardId : cardIds) {
            RaiseLevel(cardId);
            if (BreakLimit(cardId))
                RaiseLevel(cardId);
            RaiseSkill(cardId);
            Stack(cardId);
        }
        HandOutSnacks(CardMaster::Get(cardIds.front())->CharacterPrimaryKey);
    });
    _day.Take(1);
}

void DeckBuilder::RaiseLevel(int cardId)
{
    Items tapes;
    _day.Look([&](Call&) {
        const auto card = Player::FindCard(cardId);
        if (card->CanLevelUp())
            tapes = ItemsWorth(StockCategory::Exp, card->Master(), StockMaster::BuffExpMultiplier,
                               card->LevelToExp()(card->MaxLevel()).value() - card->Level.Exp);
    });
    if (!tapes.empty())
        _day.Device.Call(ICardService::UpgradeCardAsync, cardId, tapes);
}

void DeckBuilder::RaiseSkill(int cardId)
{
    Items notes;
    _day.Look([&](Call&) {
        const auto card = Player::FindCard(cardId);
        if (card->CanSkillLevelUp())
            notes = ItemsWorth(StockCategory::SkillExp, card->Master(), StockMaster::BuffSkillExpMultiplier,
                               card->Master()->MaxSkillExpMaster()->TotalExp - card->SkillLevel.Exp);
    });
    if (!notes.empty())
        _day.Device.Call(ICardService::UpgradeSkillAsync, cardId, notes);
}

bool DeckBuilder::BreakLimit(int cardId)
{
    Items needles;
    _day.Look([&](Call&) {
        const auto card = Player::FindCard(cardId);
        if (!card->CanLimitBreak())
            return;
        for (const auto* row : card->Master()->GetLimitBreakItemMasters(card->LimitBreakCount + 1))
            if (row->Stock()->Category == StockCategory::LimitBreak)
                needles[row->StockPrimaryKey] = row->Amount;
    });
    return !needles.empty()
           && _day.Device.StatusOf(ICardService::LimitBreakAsync, cardId, needles) == TestDevice::Accepted;
}

void DeckBuilder::Stack(int cardId)
{
    int copies = 0;
    _day.Look([&](Call&) { copies = Player::FindCard(cardId)->DuplicateCardCount(); });
    while (copies-- > 0 && _day.Device.StatusOf(ICardService::StackAsync, cardId, Items()) == TestDevice::Accepted) {
    }
}

void DeckBuilder::HandOutSnacks(int characterId)
{
    Items snacks;
    _day.Look([&](Call&) {
        for (const StockMaster* stock : StockMaster::GetList())
            if (stock->Category == StockCategory::ParameterLevelUp && Player::GetStockNum(stock->Id) > 0)
                snacks[stock->Id] = Player::GetStockNum(stock->Id);
    });
    if (!snacks.empty())
        _day.Device.StatusOf(ICharacterService::UpgradeParameterAsync, characterId, 0, snacks);
}

} // namespace Server
