#include "core/Strings.h"
#include "master/music/ChartMaster.h"
#include "server/calls/CommandWords.h"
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

std::string ListPlayers(Call& call, const CommandWords&)
{
    std::string lines;
    for (const auto& [userId] : call.Store().Select<std::int64_t>(
             "SELECT user FROM accounts WHERE user < ? ORDER BY user", {Accounts::FirstResidentId})) {
        const UserProfile& profile = *call.RecordOf<UserResponse>(userId).Profile;
        lines += fmt::format("{} {} {}\n", userId, profile.PlayerId.value_or(""), profile.Nickname);
    }
    return lines;
}

std::string Give(Call& call, const CommandWords& words)
{
    Expect(words.size() == 3 || words.size() == 4);
    call.ActAs(ExpectUser(call, words[0]));
    Ledger(call).Grant({Expect(ParseEnum<RewardCategory>(words[1])), Expect(ParseInt(words[2])),
                        words.size() == 4 ? Expect(ParseInt(words[3])) : 1});
    return {};
}

std::string SendPresent(Call& call, const CommandWords& words)
{
    Expect(words.size() == 4 || words.size() == 5);
    call.ActAs(ExpectUser(call, words[0]));
    const Shared::Objects::Reward reward{Expect(ParseEnum<RewardCategory>(words[1])), Expect(ParseInt(words[2])),
                                         Expect(ParseInt(words[3]))};
    // Throws if the tables do not have the card, item or song that the reward names.
    std::ignore = reward.Name();
    PresentBox(call).Put(reward, "里辦公處送的。",
                         call.Now().AddDays(words.size() == 5 ? Expect(ParseInt(words[4])) : 0));
    return reward.NameAndNum() + "\n";
}

std::string SetStamina(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2);
    call.ActAs(ExpectUser(call, words[0]));
    Player::Data->Voltage = {call.Now(), std::max(0, Expect(ParseInt(words[1])))};
    return {};
}

std::string SetTutorialPhase(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2);
    call.ActAs(ExpectUser(call, words[0]));
    Player::Data->TutorialPhase = Expect(ParseEnum<TutorialPhase>(words[1]));
    return {};
}

std::string SetPhaseOfNewcomers(Call&, const CommandWords& words)
{
    Expect(words.size() == 1);
    SetPhaseOfNewPlayers(Expect(ParseEnum<TutorialPhase>(words[0])));
    return {};
}

std::string Veteran(Call& call, const CommandWords& words)
{
    Expect(words.size() == 1);
    call.ActAs(ExpectUser(call, words[0]));
    MakeVeteran(call);
    return {};
}

std::string Extremes(Call& call, const CommandWords& words)
{
    Expect(words.size() == 1);
    call.ActAs(ExpectUser(call, words[0]));
    SetLargestValues(call);
    return {};
}

std::string Subscribe(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2);
    call.ActAs(ExpectUser(call, words[0]));
    Passes::Extend(call, Expect(ParseInt(words[1])), 30);
    return {};
}

std::string OpenChart(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2);
    call.ActAs(ExpectUser(call, words[0]));
    const ChartMaster* chart = ChartMaster::GetOrDefault(Expect(ParseInt(words[1])));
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

// Most of these commands change a player's record on the server. A running game notices the change only when it fetches
// the record again.
const Service service([](Routes& routes) {
    routes.Command("players: lists all players with their USER number, player id and name", ListPlayers);
    routes.Command("give USER CATEGORY ID [COUNT]: gives the player a reward, such as Stock 1 500 or Card 114001",
                   Give);
    routes.Command(
        "present USER CATEGORY ID COUNT [DAYS]: puts a reward into the player's present box, now or in DAYS days",
        SendPresent);
    routes.Command("veteran USER: gives the player months of data, so that every screen has something to show",
                   Veteran);
    routes.Command("extremes USER: gives the player and all residents the longest names and largest numbers", Extremes);
    routes.Command("stamina USER VALUE: sets the player's stamina", SetStamina);
    routes.Command("subscribe USER PRODUCT: gives the player a pass for 30 days: 1 is the R2XPASS, which doubles the "
                   "life, 99 the LIVE PASS",
                   Subscribe);
    routes.Command("chart USER CHART: unlocks a chart and its song", OpenChart);
    routes.Command("tutorial USER PHASE: sets the tutorial's phase, such as Start or None", SetTutorialPhase);
    routes.Command("newcomers PHASE: sets the phase in which new accounts begin the tutorial; None skips it",
                   SetPhaseOfNewcomers);
});

} // namespace

} // namespace Server
