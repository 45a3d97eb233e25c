#include "server/players/Ledger.h"

#include "core/Numbers.h"
#include "master/cards/CardMaster.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "server/calls/Call.h"
#include "server/players/Mileage.h"
#include "server/players/PresentBox.h"
#include "server/progress/Progress.h"
#include "server/system/Secrets.h"
#include "shared/Player.h"
#include "shared/logic/NewCard.h"
#include "shared/logic/WeightRandomTable.h"

namespace Server {

using namespace Shared::Objects;
using Shared::Services::ApiStatusCode;

namespace {

// Returns what the player gets for a copy of a card that cannot be stacked any further. Empty for a rarity that does
// not stack at all.
std::vector<Reward> RewardsInsteadOfCopy(const CardMaster* card)
{
    const StockMaster* item = card->MaxStackCount() > 0 ? card->GetCommonCardStackStock() : nullptr;
    return item ? std::vector<Reward>{{RewardCategory::Stock, item->Id, 1}} : std::vector<Reward>();
}

// Returns what a club item or an honour becomes when the player already has it.
std::vector<Reward> DuplicateStocksOf(const auto* row)
{
    std::vector<Reward> rewards;
    for (std::size_t index = 0; index < row->DuplicateStockIds.size(); ++index)
        rewards.push_back({RewardCategory::Stock, row->DuplicateStockIds[index], row->DuplicateStockAmounts.at(index)});
    return rewards;
}

} // namespace

Ledger::Ledger(Call& call) : _call(call), _userId(call.UserId()) {}

Inventory& Ledger::Owned() const
{
    if (_call.UserId() != _userId)
        throw std::logic_error("A Ledger can only be used for the user for whom it was created");
    return Player::Data->Inventory;
}

void Ledger::Grant(const Reward& reward)
{
    if (reward.Num <= 0)
        return;
    const auto each = [&](void (Ledger::*add)(int)) {
        for (int count = 0; count < reward.Num; ++count)
            (this->*add)(reward.Id);
    };
    const auto collect = [&](OrderedSet<int> Inventory::* collection, int id) {
        (Owned().*collection).insert(id);
        ((*_changes).*collection).insert(id);
    };

    switch (reward.Category) {
    case RewardCategory::Stock:
        return AddStock(reward);
    case RewardCategory::Card:
        return each(&Ledger::AddCard);
    case RewardCategory::DuplicateCard:
        return each(&Ledger::AddDuplicateCard);
    case RewardCategory::ClubItem:
        return each(&Ledger::AddClubItem);
    case RewardCategory::Honor:
        return each(&Ledger::AddHonor);
    case RewardCategory::Music:
        return collect(&Inventory::Musics, MusicMaster::Get(reward.Id)->Id);
    case RewardCategory::Movie:
        return collect(&Inventory::Movies, MusicMaster::Get(reward.Id)->Id);
    case RewardCategory::Stamp:
        return collect(&Inventory::Stamps, StampMaster::Get(reward.Id)->Id);
    case RewardCategory::Episode:
        // Nothing is granted: an episode opens by its own condition, such as a card's affection. The reward only
        // announces it.
        return;
    }
    throw std::runtime_error(fmt::format("A reward has the unknown category {}", EnumName(reward.Category)));
}

void Ledger::Grant(std::span<const RewardMaster* const> rewards)
{
    for (const RewardMaster* reward : rewards)
        Grant(reward->ToReward());
}

void Ledger::Spend(int stockId, int amount)
{
    Require(amount >= 0, ApiStatusCode::BadRequest);
    int due = amount;
    const auto take = [&](int id) {
        const int held = Player::GetStockNum(id);
        if (const int taken = std::min(held, due); taken > 0) {
            SetStock(id, held - taken);
            due -= taken;
        }
    };
    take(stockId);
    if (const auto next = StockMaster::NextConsumeStockIds.find(stockId);
        next != StockMaster::NextConsumeStockIds.end())
        take(next->second);
    Require(due == 0, ApiStatusCode::StockNotEnough);

    if (StockMaster::IsDiamond(stockId))
        Mileage::Of(_call).AddSpentDiamonds(amount, _call.Now());
}

std::vector<std::pair<const StockMaster*, int>> Ledger::SpendChosen(const OrderedMap<int, int>& stocks)
{
    Require(!stocks.empty(), ApiStatusCode::BadRequest);
    std::vector<std::pair<const StockMaster*, int>> spent;
    for (const auto& [id, amount] : stocks) {
        const StockMaster* stock = StockMaster::GetOrDefault(id);
        Require(stock && amount > 0, ApiStatusCode::BadRequest);
        Require(stock->IsValidTerm(), ApiStatusCode::TermsNotValid);
        Require(Player::GetStockNum(id) >= amount, ApiStatusCode::StockNotEnough);
        SetStock(id, Player::GetStockNum(id) - amount);
        spent.emplace_back(stock, amount);
    }
    return spent;
}

void Ledger::SpendDuplicate(int cardId)
{
    int& held = Owned().DuplicateCards[cardId];
    Require(held > 0, ApiStatusCode::StockNotEnough);
    _changes->DuplicateCards[cardId] = --held;
}

void Ledger::AddStock(const Reward& reward)
{
    const StockMaster* stock = StockMaster::Get(reward.Id);
    if (stock->Category == StockCategory::Random)
        return OpenRandomStock(reward);

    const int held = Player::GetStockNum(stock->Id);
    const int fitting = Clamp(stock->MaxAmount - held, 0, reward.Num);
    SetStock(stock->Id, held + fitting);
    if (fitting < reward.Num)
        PresentBox(_call).PutSurplus({RewardCategory::Stock, stock->Id, reward.Num - fitting});
}

void Ledger::OpenRandomStock(const Reward& reward)
{
    const auto rows =
        RandomStockMaster::Where([&](const RandomStockMaster* row) { return row->OriginalStockId == reward.Id; });
    const auto contents = Shared::Logic::WeightRandomTableExtensions::CreateWeightRandomTable(rows, std::identity(),
                                                                                              &RandomStockMaster::Rate);
    Random random = UnpredictableRandom();
    OrderedMap<int, int> amounts;
    for (int count = 0; count < reward.Num; ++count) {
        const RandomStockMaster* content = contents.TotalWeight() > 0 ? contents.Get(random) : rows.at(0);
        amounts[content->StockId] += content->Amount;
    }

    std::vector<Reward> given;
    for (const auto& [id, amount] : amounts)
        given.push_back({RewardCategory::Stock, id, amount});
    Convert(reward, std::move(given));
}

void Ledger::AddCard(int cardId)
{
    const CardMaster* master = CardMaster::Get(cardId);
    if (Owned().Cards.contains(cardId)) {
        std::vector<Reward> given = RoomForCopies(cardId) > 0
                                        ? std::vector<Reward>{{RewardCategory::DuplicateCard, cardId, 1}}
                                        : RewardsInsteadOfCopy(master);
        given.push_back({RewardCategory::Stock, StockMaster::SoundShellId, master->Rarity()->SealAmount});
        return Convert({RewardCategory::Card, cardId, 1}, std::move(given));
    }

    const auto card = Shared::Logic::CreateNewCard(cardId, _call.Now());
    Owned().Cards.insert_or_assign(cardId, card);
    _changes->Cards.insert_or_assign(cardId, card);
    _call.Report(Progress::CardGained{cardId});
}

void Ledger::AddDuplicateCard(int cardId)
{
    const Reward copy{RewardCategory::DuplicateCard, cardId, 1};
    if (!Owned().Cards.contains(cardId))
        Convert(copy, {{RewardCategory::Card, cardId, 1}});
    else if (RoomForCopies(cardId) <= 0)
        Convert(copy, RewardsInsteadOfCopy(CardMaster::Get(cardId)));
    else
        _changes->DuplicateCards[cardId] = ++Owned().DuplicateCards[cardId];
}

// Returns how many more copies of the card the player can have. The card itself counts as the first copy.
int Ledger::RoomForCopies(int cardId) const
{
    const auto* owned = Owned().Cards.Find(cardId);
    const int held = owned ? 1 + (*owned)->StackCount + (*owned)->DuplicateCardCount() : 0;
    return 1 + CardMaster::Get(cardId)->MaxStackCount() - held;
}

void Ledger::AddClubItem(int itemId)
{
    const ClubItemMaster* master = ClubItemMaster::Get(itemId);
    if (Owned().ClubItems.contains(itemId))
        return Convert({RewardCategory::ClubItem, itemId, 1}, DuplicateStocksOf(master));
    const auto item = std::make_shared<ClubItem>(ClubItem{.Id = itemId, .Level = 1});
    Owned().ClubItems.insert_or_assign(itemId, item);
    _changes->ClubItems.insert_or_assign(itemId, item);
}

void Ledger::AddHonor(int honorId)
{
    const HonorMaster* master = HonorMaster::Get(honorId);
    if (!Owned().Honors.insert(honorId))
        return Convert({RewardCategory::Honor, honorId, 1}, DuplicateStocksOf(master));
    _changes->Honors.insert(honorId);
}

void Ledger::Convert(const Reward& granted, std::vector<Reward> given)
{
    for (const Reward& reward : given)
        Grant(reward);
    _changes->ConvertedRewards.emplace_back(granted, std::move(given));
}

void Ledger::SetStock(int stockId, int amount)
{
    _changes->Stocks[stockId] = Owned().Stocks[stockId] = amount;
}

} // namespace Server
