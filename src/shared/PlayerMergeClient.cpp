// The part of Player that merges the server's replies into the player's data.

#include "core/Log.h"
#include "framework/analytics/EventTracker.h"
#include "master/cards/CardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/items/StockMaster.h"
#include "shared/Player.h"

using namespace Shared::Objects;

namespace {

template <class Value> void Merge(OrderedMap<int, Value>& owned, const OrderedMap<int, Value>& changed)
{
    for (const auto& [id, value] : changed)
        owned.insert_or_assign(id, value);
}

void Merge(OrderedSet<int>& owned, const OrderedSet<int>& gained)
{
    for (const int id : gained)
        owned.insert(id);
}

bool SpendsDiamonds(const OrderedMap<int, int>& stocks)
{
    return std::ranges::any_of(StockMaster::DiamondIds,
                               [&](int id) { return stocks.contains(id) && stocks.at(id) < Player::GetStockNum(id); });
}

std::ptrdiff_t CountFourStarCards()
{
    return std::ranges::count_if(Player::Data->Inventory.Cards, [](const auto& entry) {
        const CardMaster* master = CardMaster::GetOrDefault(entry.first);
        return master && master->RarityPrimaryKey == 4;
    });
}

} // namespace

void Player::UpdateInventory(const std::shared_ptr<Inventory>& newData)
{
    if (!newData)
        return;
    UpdateCards(newData->Cards);
    UpdateStocks(newData->Stocks);
    UpdateClubItems(newData->ClubItems);
    UpdateDuplicateCards(newData->DuplicateCards);
    Merge(Data->Inventory.Stamps, newData->Stamps);
    Merge(Data->Inventory.Honors, newData->Honors);
    Merge(Data->Inventory.Musics, newData->Musics);
    Merge(Data->Inventory.Movies, newData->Movies);
}

void Player::UpdateStocks(const OrderedMap<int, int>& stocks)
{
    // The handler of OnSpendDiamonds writes save data. If that fails, the new amounts must still be merged.
    if (SpendsDiamonds(stocks))
        RunGuarded([] { OnSpendDiamonds(); });
    Merge(Data->Inventory.Stocks, stocks);
}

void Player::UpdateVoltage(const std::optional<Voltage>& voltage)
{
    if (voltage)
        Data->Voltage = *voltage;
}

void Player::UpdateCards(const CardMap& cards)
{
    const auto before = CountFourStarCards();
    // Cards without a row in the client's tables are left out. If the inventory contained such a card, screens that
    // read the row of every card would fail.
    for (const auto& [id, card] : cards)
        if (card->IsKnown())
            Data->Inventory.Cards.insert_or_assign(id, card);
    if (std::shared_ptr<Card>& shown = Data->Profile->ProfileCard; shown && cards.contains(shown->Id))
        shown = cards.at(shown->Id);

    const auto after = CountFourStarCards();
    for (const int milestone : {3, 5, 10}) {
        if (before < milestone && milestone <= after)
            EventTracker::SendEvent(fmt::format("RARE4_GET_{:02}", milestone));
    }
}

void Player::UpdateClubItems(const ClubItemMap& clubItems)
{
    Merge(Data->Inventory.ClubItems, clubItems);
}

void Player::UpdateDuplicateCards(const OrderedMap<int, int>& duplicateCards)
{
    Merge(Data->Inventory.DuplicateCards, duplicateCards);
}

void Player::UpdateEpisodes(const std::vector<Episode>& episodes)
{
    for (const Episode& episode : episodes) {
        const auto known = std::ranges::find_if(Data->Episodes, [&](const Episode& other) {
            return other.Category == episode.Category && other.Id == episode.Id;
        });
        if (known != Data->Episodes.end())
            known->Status = episode.Status;
        else
            Data->Episodes.push_back(episode);
    }
}

void Player::UpdateUserLevel(std::optional<Level> afterUserLevel)
{
    if (!afterUserLevel)
        return;
    const Level before = std::exchange(Data->Profile->Level, *afterUserLevel);
    for (int level = before.Value + 1; level <= afterUserLevel->Value; ++level) {
        const UserExpMaster* row = UserExpMaster::GetOrDefault(level);
        if (row && !row->AdjustEventToken.empty())
            EventTracker::SendEvent(row->AdjustEventToken, row->FirebaseEventName);
    }
}

void Player::UpdateUnitLevel(int unitId, Level afterLevel)
{
    Data->UnitLevels[unitId] = afterLevel;
}

void Player::UpdateMusicFavoriteDeck(int musicId, const std::vector<bool>& statuses)
{
    for (int deckId = 0; deckId < MusicFavoriteDeck::MaxDeckCount; ++deckId) {
        std::vector<int>& ids = Data->MusicFavoriteDecks.at(deckId).MusicIds;
        if (const auto listed = std::ranges::find(ids, musicId); listed != ids.end())
            ids.erase(listed);
        if (statuses.at(deckId))
            ids.push_back(musicId);
    }
}

void Player::UpdateMusicFavoriteDeckName(int deckId, std::string deckName)
{
    Data->MusicFavoriteDecks.at(deckId).Name = deckName;
    OnUpdateMusicFavoriteDeckName().Emit({deckId, std::move(deckName)});
}

Subject<std::pair<int, std::string>>& Player::OnUpdateMusicFavoriteDeckName()
{
    static Subject<std::pair<int, std::string>> renames;
    return renames;
}
