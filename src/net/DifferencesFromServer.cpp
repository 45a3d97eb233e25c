#include "net/DifferencesFromServer.h"

#include "core/Json.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

namespace {

// Returns what the player has, as a map from names to values. The client and the server may list the same things in a
// different order, which makes no difference in a map.
std::map<std::string, std::string> HoldingsOf(const Shared::Services::UserResponse& user)
{
    const auto& profile = *user.Profile;
    std::map<std::string, std::string> holdings{
        {"level", ToJson(profile.Level)},
        {"rating", ToJson(profile.HighScoreRating)},
        {"stamina", ToJson(user.Voltage.GetCurrentValue())},
        {"name", profile.Nickname},
        {"comment", profile.Comment},
        {"worn honors", ToJson(profile.Honors)},
        {"profile card", ToJson(profile.ProfileCard ? profile.ProfileCard->Id : 0)},
        {"main deck", ToJson(user.MainDeckId)},
        {"club on stage", ToJson(user.ClubVisualDeckId)},
        {"club in effect", ToJson(user.ClubEffectDeckId)},
        {"formation", ToJson(user.ClubFormationId)},
        {"favorite stamps", ToJson(user.FavoriteStamps)},
    };
    const auto add = [&holdings](std::string_view kind, const auto& entries) {
        for (const auto& [id, entry] : entries)
            holdings[fmt::format("{} {}", kind, id)] = ToJson(entry);
    };
    const auto addOwned = [&holdings](std::string_view kind, const auto& ids) {
        for (const int id : ids)
            holdings[fmt::format("{} {}", kind, id)] = "owned";
    };
    add("stock", user.Inventory.Stocks);
    add("card", user.Inventory.Cards);
    add("copies of card", user.Inventory.DuplicateCards);
    add("club item", user.Inventory.ClubItems);
    addOwned("song", user.Inventory.Musics);
    addOwned("movie", user.Inventory.Movies);
    addOwned("honor", user.Inventory.Honors);
    addOwned("stamp", user.Inventory.Stamps);
    add("unit", user.UnitLevels);
    add("chart", user.ChartClearInfos);
    add("deck", user.UserDecks);
    add("costume of", user.CharacterClothes);
    for (const auto& [id, deck] : user.ClubDecks) {
        holdings[fmt::format("club {}", id)] = deck.Name;
        add(fmt::format("club {} spot", id), deck.ItemIds);
    }
    // The order of the favorite songs does not matter, so it is not compared.
    for (const auto& [id, deck] : user.MusicFavoriteDecks) {
        holdings[fmt::format("favorites {}", id)] = deck.Name;
        addOwned(fmt::format("favorites {} song", id), deck.MusicIds);
    }
    for (const auto& episode : user.Episodes)
        holdings[fmt::format("episode {} {}", EnumName(episode.Category), episode.Id)] = ToJson(episode.Status);
    return holdings;
}

} // namespace

Task<std::vector<std::string>> DifferencesFromServerAsync()
{
    const auto held = co_await ApiClient::Create<Shared::Services::IUserService>().GetFullUserInfoAsync();
    std::map<std::string, std::pair<std::string, std::string>> both;
    for (const auto& [name, value] : HoldingsOf(*Player::Data))
        both[name].first = value;
    for (const auto& [name, value] : HoldingsOf(*held))
        both[name].second = value;

    std::vector<std::string> differences;
    for (const auto& [name, values] : both) {
        if (values.first != values.second)
            differences.push_back(
                fmt::format("{} is '{}' in the game and '{}' on the server", name, values.first, values.second));
    }
    co_return differences;
}
