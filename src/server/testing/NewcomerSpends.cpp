#include "server/testing/Newcomer.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/music/MusicMaster.h"
#include "server/calls/Call.h"
#include "server/players/GachaBook.h"
#include "shared/Player.h"
#include "shared/api/ICardService.h"
#include "shared/api/ICharacterService.h"
#include "shared/api/IClubService.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IMusicService.h"
#include "shared/logic/ExchangeItemModel.h"
#include "shared/logic/MusicSale.h"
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

// As many of the player's items of that kind as bring the experience, the plain ones before those for somebody else.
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

// Those that the player lacks.
std::vector<const MusicMaster*> SongsOnSale()
{
    return MusicMaster::Where([](const MusicMaster* song) {
        return Shared::Logic::IsOnSale(song) && song->IsValidTerm() && !Player::IsOwnedMusic(song);
    });
}

} // namespace

std::vector<std::shared_ptr<Card>> Newcomer::CardsByStrength(const IParameterBonusMaster* bonus)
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

bool Newcomer::Draw(int drawId, int count)
{
    bool isDrawn = false;
    Note("draws", [&] {
        try {
            _evening.DrawnCards +=
                static_cast<int>(_device.Call(IGachaService::DrawGachaAsync, drawId, count).DrawCards.size());
            isDrawn = true;
        } catch (const Refusal&) {
        }
    });
    return isDrawn;
}

// What is free and what there are tickets for, then the cheapest card that diamonds buy, ten at a time.
void Newcomer::DrawCards()
{
    HoldAudition();
    while (true) {
        std::optional<std::pair<int, int>> next; // the draw, and how many of its items
        Look([&](Call& call) {
            double cheapest = 0;
            for (const GachaDrawMaster* draw : GachaDrawMaster::GetList()) {
                const GachaMaster* gacha = draw->Gacha();
                GachaBook& book = GachaBook::Of(call);
                if (gacha->Type == GachaType::Audition || !book.IsRunning(gacha, call.Now())
                    || (draw->DrawLimit > 0 && book.IsUsedUp(draw, call.Now()))
                    || draw->StockPrimaryKey == StockMaster::PaidDiamondId
                    || (gacha->IsTutorial() && Player::Data->TutorialPhase == TutorialPhase::None))
                    continue;
                const bool isEarlierStepOpen =
                    gacha->Type == GachaType::StepUp && std::ranges::any_of(gacha->GetDraws(), [&](const auto* step) {
                        return step->Id < draw->Id && !book.IsUsedUp(step, call.Now());
                    });
                const int held = Player::GetStockNum(draw->StockPrimaryKey);
                const int cards = std::accumulate(draw->DrawAmounts.begin(), draw->DrawAmounts.end(), 0);
                const bool isTicket = draw->StockPrimaryKey != StockMaster::FreeDiamondId;
                const double price = isTicket ? 0 : static_cast<double>(draw->StockAmount) / cards;
                if (isEarlierStepOpen || held < draw->StockAmount || (price > 0 && cards < 10)
                    || (next && price >= cheapest))
                    continue;
                cheapest = price;
                next = {draw->Id, isTicket ? std::min(held, draw->Stock()->ConsumeAmount) : 1};
            }
        });
        if (!next || !Draw(next->first, next->second))
            return;
    }
}

void Newcomer::HoldAudition()
{
    constexpr int AuditionDraw = 301;
    bool hasForm = false;
    Look([&](Call&) { hasForm = Player::GetStockNum(GachaDrawMaster::Get(AuditionDraw)->StockPrimaryKey) > 0; });
    if (!hasForm)
        return;
    for (int time = 0; time < GachaDrawMaster::Get(AuditionDraw)->DrawLimit; ++time)
        _device.Call(IGachaService::DrawGachaAsync, AuditionDraw, 1);
    _evening.DrawnCards +=
        static_cast<int>(_device.Call(IGachaService::SelectAuditionAsync, AuditionDraw, 0).DrawCards.size());
}

// One with the strongest cards. On the stage of the other stand those whose stories are still closed.
void Newcomer::BuildDecks()
{
    for (const int deckId : {StrongDeckId, FriendsDeckId}) {
        Deck deck;
        Look([&](Call&) {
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
        _device.Call(ICardService::ModifyDeckContentAsync, deck);
    }
}

// Levels, skills, limit breaks and stacks, as far as the items go, for the strongest first; then snacks.
void Newcomer::TrainCards()
{
    std::vector<int> cardIds;
    Look([&](Call&) {
        for (const auto& card : CardsByStrength(nullptr))
            if (std::ssize(cardIds) < Player::GetMaxDeckCardNum())
                cardIds.push_back(card->Id);
    });
    const auto train = [&](int cardId, const auto& method,
                           const std::function<std::optional<OrderedMap<int, int>>(const Card&)>& choose) {
        std::optional<OrderedMap<int, int>> items;
        Look([&](Call&) { items = choose(*Player::FindCard(cardId)); });
        return items && _device.StatusOf(method, cardId, *items) == TestDevice::Accepted;
    };
    using Items = std::optional<OrderedMap<int, int>>;
    const auto someOf = [](OrderedMap<int, int> items) { return items.empty() ? Items() : Items(std::move(items)); };
    Note("training", [&] {
        for (const int cardId : cardIds) {
            const auto raise = [&] {
                train(cardId, ICardService::UpgradeCardAsync, [&](const Card& card) {
                    if (!card.CanLevelUp())
                        return Items();
                    return someOf(ItemsWorth(StockCategory::Exp, card.Master(), StockMaster::BuffExpMultiplier,
                                             card.LevelToExp()(card.MaxLevel()).value() - card.Level.Exp));
                });
            };
            raise();
            if (train(cardId, ICardService::LimitBreakAsync, [&](const Card& card) {
                    if (!card.CanLimitBreak())
                        return Items();
                    for (const auto* row : card.Master()->GetLimitBreakItemMasters(card.LimitBreakCount + 1))
                        if (row->Stock()->Category == StockCategory::LimitBreak)
                            return Items({{row->StockPrimaryKey, row->Amount}});
                    return Items();
                }))
                raise();
            train(cardId, ICardService::UpgradeSkillAsync, [&](const Card& card) {
                if (!card.CanSkillLevelUp())
                    return Items();
                return someOf(ItemsWorth(StockCategory::SkillExp, card.Master(), StockMaster::BuffSkillExpMultiplier,
                                         card.Master()->MaxSkillExpMaster()->TotalExp - card.SkillLevel.Exp));
            });
            while (train(cardId, ICardService::StackAsync, [&](const Card& card) {
                return card.HasDuplicateCard() ? Items(OrderedMap<int, int>()) : Items();
            })) {
            }
        }
        OrderedMap<int, int> snacks;
        Look([&](Call&) {
            for (const StockMaster* stock : StockMaster::GetList())
                if (stock->Category == StockCategory::ParameterLevelUp && Player::GetStockNum(stock->Id) > 0)
                    snacks[stock->Id] = Player::GetStockNum(stock->Id);
        });
        if (!snacks.empty())
            _device.StatusOf(ICharacterService::UpgradeParameterAsync,
                             CardMaster::Get(cardIds.at(0))->CharacterPrimaryKey, static_cast<int>(_livesPlayed % 3),
                             snacks);
    });
    Take(1);
}

void Newcomer::FurnishClub()
{
    constexpr int CoinsKept = 5000;
    while (true) {
        int next = 0;
        Look([&](Call&) {
            for (const ClubItemMaster* item : ClubItemMaster::GetList()) {
                const auto owned = Player::FindClubItem(item->Id);
                const ClubItemDetailMaster* detail = item->GetDetail(owned ? owned->Level + 1 : 1);
                if (next == 0 && detail && detail->IsAvailable()
                    && Player::GetCoinNum() >= detail->RequiredAmount1 + CoinsKept
                    && std::ranges::all_of(detail->GetRequiredStocks(), [](const RequiredStock& price) {
                           return Player::GetStockNum(price.StockId) >= price.Amount;
                       }))
                    next = item->Id;
            }
        });
        if (next == 0)
            break;
        _device.Call(IClubService::BuyItemAsync, next);
    }
    Take(1);
}

// First the medals for songs, for which the player saves; of the rest one each, and for coins only while there are
// many.
void Newcomer::GoShopping()
{
    constexpr int CoinsKept = 10'000;
    const auto counts = _device.Call(IExchangeService::GetLimitExchangeCountAsync);
    std::vector<int> wanted;
    Look([&](Call&) {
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
    Note("exchange", [&] {
        for (const int itemId : wanted)
            _device.Call(IExchangeService::ExchangeAsync, itemId, 1);
    });
    Take(1);
}

void Newcomer::BuySongs()
{
    Note("songs", [&] {
        std::vector<int> songs;
        Look([&](Call&) {
            for (const MusicMaster* song : SongsOnSale())
                songs.push_back(song->Id);
        });
        for (const int id : songs)
            _device.StatusOf(IMusicService::PurchaseMusicAsync, id);
    });
}

} // namespace Server
