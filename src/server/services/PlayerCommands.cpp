#include "core/Strings.h"
#include "master/music/ChartMaster.h"
#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/Extremes.h"
#include "server/players/Ledger.h"
#include "server/players/NewPlayer.h"
#include "server/players/Passes.h"
#include "server/players/PresentBox.h"
#include "server/players/Veteran.h"
#include "shared/Player.h"
#include "shared/logic/ChartUnlock.h"

namespace Server {

using namespace Shared::Objects;
using Shared::Services::UserResponse;

namespace {

using Words = std::vector<std::string>;

template <class T> T Understood(std::optional<T> value)
{
    if (!value)
        throw std::invalid_argument("not understood");
    return *value;
}

void ActAsNamedUser(Call& call, const std::string& word)
{
    const std::int64_t userId = Understood(ParseLong(word));
    if (!Accounts(call.Store()).Exists(userId))
        throw std::runtime_error(fmt::format("There is no user {}", userId));
    call.ActAs(userId);
}

std::string ListPlayers(Call& call, const Words&)
{
    std::string lines;
    for (const auto& [userId] : call.Store().Select<std::int64_t>(
             "SELECT user FROM accounts WHERE user < ? ORDER BY user", {Accounts::FirstResidentId})) {
        const UserProfile& profile = *call.RecordOf<UserResponse>(userId).Profile;
        lines += fmt::format("{} {} {}\n", userId, profile.PlayerId.value_or(""), profile.Nickname);
    }
    return lines;
}

std::string Give(Call& call, const Words& words)
{
    if (words.size() != 3 && words.size() != 4)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    Ledger(call).Grant({Understood(ParseEnum<RewardCategory>(words[1])), Understood(ParseInt(words[2])),
                        words.size() == 4 ? Understood(ParseInt(words[3])) : 1});
    return {};
}

std::string SendPresent(Call& call, const Words& words)
{
    if (words.size() != 4 && words.size() != 5)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    const Shared::Objects::Reward reward{Understood(ParseEnum<RewardCategory>(words[1])),
                                         Understood(ParseInt(words[2])), Understood(ParseInt(words[3]))};
    // Asking for its name finds out what the tables lack.
    const std::string name = reward.NameAndNum();
    PresentBox(call).Put(reward, "里辦公處送的。",
                         call.Now().AddDays(words.size() == 5 ? Understood(ParseInt(words[4])) : 0));
    return name;
}

std::string SetStamina(Call& call, const Words& words)
{
    if (words.size() != 2)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    Player::Data->Voltage = {call.Now(), std::max(0, Understood(ParseInt(words[1])))};
    return {};
}

std::string SetTutorialPhase(Call& call, const Words& words)
{
    if (words.size() != 2)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    Player::Data->TutorialPhase = Understood(ParseEnum<TutorialPhase>(words[1]));
    return {};
}

std::string SetPhaseOfNewcomers(Call&, const Words& words)
{
    if (words.size() != 1)
        throw std::invalid_argument("not understood");
    SetPhaseOfNewPlayers(Understood(ParseEnum<TutorialPhase>(words[0])));
    return {};
}

std::string Veteran(Call& call, const Words& words)
{
    if (words.size() != 1)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    MakeVeteran(call);
    return {};
}

std::string Extremes(Call& call, const Words& words)
{
    if (words.size() != 1)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    GoToExtremes(call);
    return {};
}

std::string Subscribe(Call& call, const Words& words)
{
    if (words.size() != 2)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    Passes::Extend(call, Understood(ParseInt(words[1])), 30);
    return {};
}

std::string OpenChart(Call& call, const Words& words)
{
    if (words.size() != 2)
        throw std::invalid_argument("not understood");
    ActAsNamedUser(call, words[0]);
    const ChartMaster* chart = ChartMaster::GetOrDefault(Understood(ParseInt(words[1])));
    if (!chart)
        throw std::runtime_error("There is no chart " + words[1]);
    if (!Player::IsOwnedMusic(chart->Music()))
        Ledger(call).Grant({RewardCategory::Music, chart->MusicPrimaryKey, 1});
    if (!Shared::Logic::IsChartUnlocked(chart)) {
        const ChartMaster* hard = ChartMaster::Get(chart->MusicPrimaryKey, ChartDifficulty::Hard);
        Player::Data->ChartClearInfos.insert_or_assign(
            (hard ? hard : chart)->Id, std::make_shared<ClearInfo>(ClearInfo{.ClearRank = ClearRank::Normal}));
    }
    return {};
}

// A running game sees what these have changed when it next fetches its player's record.
const Service service([](Routes& routes) {
    routes.Command("players: lists each USER with the player's id and name", ListPlayers);
    routes.Command("give USER CATEGORY ID [COUNT]: grants a reward, such as Stock 1 500 or Card 114001", Give);
    routes.Command("present USER CATEGORY ID COUNT [DAYS]: puts it into the box, due in that many days", SendPresent);
    routes.Command("veteran USER: gives the player a past, so that every screen has something to show", Veteran);
    routes.Command("extremes USER: the longest names and largest numbers, for the player and all residents", Extremes);
    routes.Command("stamina USER VALUE: sets the player's stamina", SetStamina);
    routes.Command("subscribe USER PRODUCT: gives a pass for thirty days: 1 for twice the life, 99 the live pass",
                   Subscribe);
    routes.Command("chart USER CHART: makes the chart playable, with its song", OpenChart);
    routes.Command("tutorial USER PHASE: sets the tutorial's phase, such as Start or None", SetTutorialPhase);
    routes.Command("newcomers PHASE: sets where new accounts begin the tutorial; None leaves it out",
                   SetPhaseOfNewcomers);
});

} // namespace

} // namespace Server
