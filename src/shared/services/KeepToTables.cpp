#include "shared/services/KeepToTables.h"

#include "master/cards/CardMaster.h"
#include "master/cards/ParameterMasters.h"
#include "master/characters/AppearanceMasters.h"
#include "master/characters/ExpMasters.h"
#include "master/club/ClubItemMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/music/ChartMaster.h"
#include "master/profile/ProfileMasters.h"
#include "shared/helpers/KnownRows.h"
#include "shared/services/UserResponse.h"

namespace Shared::Services {

using namespace Objects;

namespace {

void KeepToTables(Card& card, KnownRows& known)
{
    known.Limit(card.LimitBreakCount, card.Master()->MaxLimitBreakCount());
    known.Limit(card.StackCount, card.Master()->MaxStackCount());
    known.Limit(card.Level, card.LevelToExp());
    known.Limit(card.SkillLevel, card.SkillLevelToExp());
}

void KeepToTables(UserProfile& profile, KnownRows& known)
{
    known.Limit(profile.Level, UserExpMaster::LevelToExp);
    known.KeepSlots<HonorMaster>(profile.Honors);
    if (profile.ProfileCard && !CardMaster::GetOrDefault(profile.ProfileCard->Id))
        known.Replace(profile.ProfileCard, nullptr);
    else if (profile.ProfileCard)
        KeepToTables(*profile.ProfileCard, known);
}

// `cards` must no longer contain any card that the tables do not have.
void KeepToTables(Deck& deck, const CardMap& cards, int mostCards, KnownRows& known)
{
    std::set<int> characters; // the characters that are in the deck already; each may be in it only once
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
        known.Replace(deck.CardIds, std::move(ids));
}

} // namespace

void KeepToTables(UserResponse& user, KnownRows& known)
{
    known.Keep<CardMaster>(user.Inventory.Cards);
    known.Keep<CardMaster>(user.Inventory.DuplicateCards);
    known.Keep<StockMaster>(user.Inventory.Stocks);
    known.Keep<ClubItemMaster>(user.Inventory.ClubItems);
    known.Keep<StampMaster>(user.Inventory.Stamps);
    known.Keep<HonorMaster>(user.Inventory.Honors);
    known.Keep<MusicMaster>(user.Inventory.Musics);
    known.Keep<MusicMaster>(user.Inventory.Movies);
    known.Keep<ClothMaster>(user.Inventory.Clothes);
    for (const auto& [id, card] : user.Inventory.Cards)
        KeepToTables(*card, known);
    for (const auto& [id, item] : user.Inventory.ClubItems)
        while (item->Level > 1 && !item->GetDetail())
            known.Replace(item->Level, item->Level - 1);

    known.Keep<UnitMaster>(user.UnitLevels);
    for (const UnitMaster* unit : UnitMaster::GetList())
        if (unit->CanTraining)
            user.UnitLevels.try_emplace(unit->Id, Level{.Value = 1});
    for (auto& [id, level] : user.UnitLevels)
        known.Limit(level, UnitExpMaster::LevelToExp);
    known.Keep<CharacterMaster>(user.ParameterLevels);
    for (auto& [id, levels] : user.ParameterLevels)
        for (Level& level : levels)
            known.Limit(level, ParameterLevelMaster::LevelToExp);

    if (user.Profile)
        KeepToTables(*user.Profile, known);
    for (auto& [id, deck] : user.UserDecks)
        KeepToTables(deck, user.Inventory.Cards, Deck::GetMaxDeckCardNum(user.Profile->Level.Value), known);
    for (auto& [id, deck] : user.ClubDecks)
        known.KeepIf(deck.ItemIds, [](const auto& place) {
            return ClubItemSpotMaster::GetOrDefault(place.first) && ClubItemMaster::GetOrDefault(place.second);
        });
    known.KeepIf(user.CharacterClothes, [](const auto& worn) {
        return CharacterMaster::GetOrDefault(worn.first) && CardMaster::GetOrDefault(worn.second);
    });

    known.KeepIf(user.Episodes, [](const Episode& episode) { return episode.Master() != nullptr; });
    known.KeepSlots<StampMaster>(user.FavoriteStamps);
    known.Keep<ChartMaster>(user.ChartClearInfos);
    for (auto& [id, deck] : user.MusicFavoriteDecks)
        known.Keep<MusicMaster>(deck.MusicIds);
    known.KeepIf(user.LiveSEs, [](const auto& sound) { return LiveSEMaster::GetOrDefault(sound.second) != nullptr; });
}

void KeepToTables(ClubItemMap& placed, KnownRows& known)
{
    known.KeepIf(placed, [](const auto& place) {
        return ClubItemSpotMaster::GetOrDefault(place.first) && ClubItemMaster::GetOrDefault(place.second->Id);
    });
}

} // namespace Shared::Services
