// Console commands for trying things out. For example, they make calls and downloads fail on purpose, or set the clock.

#include "core/Strings.h"
#include "server/GameServer.h"
#include "server/calls/CommandWords.h"
#include "server/system/Secrets.h"

#include <fmt/ranges.h>

namespace Server {

namespace {

double ParseSeconds(const std::string& word)
{
    constexpr double Longest = 3600;
    const double seconds = Expect(ParseDouble(word));
    Expect(seconds >= 0 && seconds <= Longest);
    return seconds;
}

std::string JoinFrom(const CommandWords& words, std::size_t first)
{
    return fmt::to_string(fmt::join(words.begin() + first, words.end(), " "));
}

std::string Plan(Call& call, auto fault)
{
    call.Server().PlannedFaults().Add(std::move(fault));
    return {};
}

std::string Fail(Call& call, const CommandWords& words)
{
    Expect(words.size() >= 2);
    const auto named = ParseEnum<Shared::Services::ApiStatusCode>(words[1]);
    const int status = named ? static_cast<int>(*named) : ParseInt(words[1]).value_or(0);
    Expect(status > 0);
    return Plan(call, CallFault{words[0], CallFault::Fail, status, JoinFrom(words, 2)});
}

std::string Delay(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2);
    return Plan(call, CallFault{.Method = words[0], .Kind = CallFault::Delay, .Seconds = ParseSeconds(words[1])});
}

std::string Drop(Call& call, const CommandWords& words)
{
    Expect(words.size() == 2 && (words[1] == "before" || words[1] == "after"));
    return Plan(call, CallFault{words[0], words[1] == "before" ? CallFault::DropBefore : CallFault::DropAfter});
}

std::string File(Call& call, const CommandWords& words)
{
    if (words.size() == 3 && words[1] == "slow")
        return Plan(call, FileFault{words[0], FileFault::Slow, ParseSeconds(words[2])});
    Expect(words.size() == 2 && (words[1] == "missing" || words[1] == "cut"));
    return Plan(call, FileFault{words[0], words[1] == "cut" ? FileFault::Cut : FileFault::Missing});
}

int ParseSeed(const CommandWords& words)
{
    Expect(words.size() == 1);
    return Expect(ParseInt(words[0]));
}

std::string Scatter(Call& call, const CommandWords& words)
{
    call.Server().PlannedFaults().Scatter(ParseSeed(words));
    return {};
}

std::string Seed(Call&, const CommandWords& words)
{
    MakeDrawsRepeatable(ParseSeed(words));
    return {};
}

std::string Mend(Call& call, const CommandWords&)
{
    call.Server().PlannedFaults().Clear();
    return {};
}

std::string Clock(Call& call, const CommandWords& words)
{
    ServerClock& clock = call.Server().Clock();
    if (!words.empty())
        clock.SetDate(Expect(Date::Parse(JoinFrom(words, 0))));
    return clock.Now().ToString("yyyy-MM-dd HH:mm:ss\n");
}

std::string Calls(Call& call, const CommandWords&)
{
    std::string lines;
    for (const std::string& path : std::exchange(call.Server().RecentCalls(), {}))
        lines += path + "\n";
    return lines;
}

std::string Help(Call& call, const CommandWords&)
{
    std::string lines;
    for (const auto& [name, command] : call.Server().Handlers().Commands)
        lines += command.Usage + "\n";
    return lines
           + "METHOD is a service and method, such as ILiveService/FinishAsync, the method's name alone, or * for any "
             "method. Each fault happens only once.\n";
}

const Service service([](Routes& routes) {
    routes.Command("fail METHOD STATUS [DETAIL]: refuses the next call of this method with this status", Fail);
    routes.Command("delay METHOD SECONDS: delays the reply to the next call of this method", Delay);
    routes.Command(
        "drop METHOD before|after: cuts off the next call of this method, before or after it has taken effect", Drop);
    routes.Command("file PATHPART missing|cut|slow SECONDS: makes the next download with PATHPART in its path fail, "
                   "end early or slow down",
                   File);
    routes.Command("scatter SEED: makes one call or download in twenty fail, slow down or be cut off, until \"mend\"",
                   Scatter);
    routes.Command("seed SEED: makes random results, such as drops and draws, the same in every run", Seed);
    routes.Command("mend: cancels all faults that have not happened yet", Mend);
    routes.Command("clock [2030-01-31 05:59]: shows the server's time, or changes it until the server stops", Clock);
    routes.Command("calls: lists the calls since the last \"calls\"", Calls);
    routes.Command("help: lists all commands", Help);
});

} // namespace

} // namespace Server
