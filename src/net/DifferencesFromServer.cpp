#include "net/DifferencesFromServer.h"

#include "core/Json.h"
#include "net/ApiClient.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

namespace {

// By name, for the two sides need not have got their things in the same order.
std::map<std::string, std::string> HoldingsOf(const Shared::Services::UserResponse& user)
{
    std::map<std::string, std::string> holdings{
        {"level", ToJson(user.Profile->Level)},
        {"rating", ToJson(user.Profile->HighScoreRating)},
        {"stamina", ToJson(user.Voltage.GetCurrentValue())},
    };
    const auto add = [&holdings](std::string_view kind, const auto& entries) {
        for (const auto& [id, entry] : entries)
            holdings[fmt::format("{} {}", kind, id)] = ToJson(entry);
    };
    add("stock", user.Inventory.Stocks);
    add("card", user.Inventory.Cards);
    add("unit", user.UnitLevels);
    add("chart", user.ChartClearInfos);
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
            differences.push_back(fmt::format("{} is '{}' here and '{}' there", name, values.first, values.second));
    }
    co_return differences;
}
