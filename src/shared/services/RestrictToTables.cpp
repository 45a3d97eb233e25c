#include "shared/services/RestrictToTables.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/characters/AppearanceMasters.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/music/ChartMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/TableFilter.h"
#include "shared/services/UserResponse.h"

namespace Shared::Services {

using namespace Objects;

namespace {

void RestrictToTables(Card& card, TableFilter& filter)
{
    filter.Limit(card.LimitBreakCount, card.Master()->MaxLimitBreakCount());
    filter.Limit(card.StackCount, card.Master()->MaxStackCount());
    filter.Limit(card.Level, card.LevelToExp());
    filter.Limit(card.SkillLevel, card.SkillLevelToExp());
}

void RestrictToTables(UserProfile& profile, TableFilter& filter)
{
    filter.Limit(profile.Level, UserExpMaster::LevelToExp);
    filter.KeepSlots<HonorMaster>(profile.Honors);
    if (profile.ProfileCard && !CardMaster::GetOrDefault(profile.ProfileCard->Id))
        filter.Replace(profile.ProfileCard, nullptr);
    else if (profile.ProfileCard)
        RestrictToTables(*profile.ProfileCard, filter);
}

// Shortens a deck to `mostCards` places, and removes the cards that are not in `cards`. If this removes a main card,
// another card takes its place. Every card in `cards` must exist in the tables.
void RestrictToTables(Deck& deck, const CardMap& cards, int mostCards, TableFilter& filter)
{
    // the characters of the cards that are in the deck so far; a character may be in a deck only once
    std::set<int> characters;
    const auto isFree = [&](const Card& card) { return !characters.contains(card.Master()->CharacterPrimaryKey); };
    std::vector<int> ids = deck.CardIds;
    ids.resize(std::min<std::size_t>(ids.size(), mostCards));
    for (int& id : ids) {
        const auto* card = cards.Find(id);
        if (card && isFree(**card))
            characters.insert((*card)->Master()->CharacterPrimaryKey);
        else
            id = 0;
    }
    for (std::size_t slot = 0; slot < deck.MainCardIds().size(); ++slot) {
        if (ids[slot] == deck.CardIds[slot])
            continue;
        const auto standIn = std::ranges::find_if(cards, [&](const auto& entry) { return isFree(*entry.second); });
        if (standIn == cards.end())
            break;
        ids[slot] = standIn->first;
        characters.insert(standIn->second->Master()->CharacterPrimaryKey);
    }
    if (ids != deck.CardIds)
        filter.Replace(deck.CardIds, std::move(ids));
}

} // namespace

void RestrictToTables(UserResponse& user, TableFilter& filter)
{
    filter.Keep<CardMaster>(user.Inventory.Cards);
    filter.Keep<CardMaster>(user.Inventory.DuplicateCards);
    filter.Keep<StockMaster>(user.Inventory.Stocks);
    filter.Keep<ClubItemMaster>(user.Inventory.ClubItems);
    filter.Keep<StampMaster>(user.Inventory.Stamps);
    filter.Keep<HonorMaster>(user.Inventory.Honors);
    filter.Keep<MusicMaster>(user.Inventory.Musics);
    filter.Keep<MusicMaster>(user.Inventory.Movies);
    filter.Keep<ClothMaster>(user.Inventory.Clothes);
    for (const auto& [id, card] : user.Inventory.Cards)
        RestrictToTables(*card, filter);
    for (const auto& [id, item] : user.Inventory.ClubItems)
        while (item->Level > 1 && !item->GetDetail())
            filter.Replace(item->Level, item->Level - 1);

    filter.Keep<UnitMaster>(user.UnitLevels);
    for (const UnitMaster* unit : UnitMaster::GetList())
        if (unit->CanTraining)
            user.UnitLevels.try_emplace(unit->Id, Level{.Value = 1});
    for (auto& [id, level] : user.UnitLevels)
        filter.Limit(level, UnitExpMaster::LevelToExp);
    filter.Keep<CharacterMaster>(user.ParameterLevels);
    for (auto& [id, levels] : user.ParameterLevels)
        for (Level& level : levels)
            filter.Limit(level, ParameterLevelMaster::LevelToExp);

    if (user.Profile)
        RestrictToTables(*user.Profile, filter);
    for (auto& [id, deck] : user.UserDecks)
        RestrictToTables(deck, user.Inventory.Cards, Deck::GetMaxDeckCardNum(user.Profile->Level.Value), filter);
    for (auto& [id, deck] : user.ClubDecks)
        filter.KeepIf(deck.ItemIds, [](const auto& place) {
            return ClubItemSpotMaster::GetOrDefault(place.first) && ClubItemMaster::GetOrDefault(place.second);
        });
    filter.KeepIf(user.CharacterClothes, [](const auto& worn) {
        return CharacterMaster::GetOrDefault(worn.first) && CardMaster::GetOrDefault(worn.second);
    });

    filter.KeepIf(user.Episodes, [](const Episode& episode) { return episode.Master() != nullptr; });
    filter.KeepSlots<StampMaster>(user.FavoriteStamps);
    filter.Keep<ChartMaster>(user.ChartClearInfos);
    for (auto& [id, deck] : user.MusicFavoriteDecks)
        filter.Keep<MusicMaster>(deck.MusicIds);
    filter.KeepIf(user.LiveSEs, [](const auto& sound) { return LiveSEMaster::GetOrDefault(sound.second) != nullptr; });
}

void RestrictToTables(ClubItemMap& placed, TableFilter& filter)
{
    filter.KeepIf(placed, [](const auto& place) {
        return ClubItemSpotMaster::GetOrDefault(place.first) && ClubItemMaster::GetOrDefault(place.second->Id);
    });
}

} // namespace Shared::Services
