#include "server/calls/CommandWords.h"
#include "server/calls/Routes.h"
#include "server/players/TutorialProgress.h"
#include "shared/api/ISystemService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

constexpr std::int64_t LastBeginningAction =
    std::to_underlying(TutorialActionType::ReadStoryAfterGacha) * TutorialActionId::ActionTypeDigit;

// Returns the address that belongs to the key. If the address is empty, the client hides the button for it.
std::string GetRedirectUrl(Call& call, const std::string& key)
{
    return call.Store().Find<std::string>("SELECT url FROM redirects WHERE key = ?", {key}).value_or("");
}

// Does nothing: the client only wants the header of the reply.
void Ping(Call&) {}

void SendActionLog(Call& call, ActionLogType type, std::int64_t id)
{
    call.Store().Run("INSERT INTO action_logs VALUES (?, ?, ?, ?)", {call.UserId(), type, id, call.Now()});

    // No other call reports this step of the tutorial. If it were not stored, the story would be repeated after a
    // restart.
    if (type == ActionLogType::TutorialActions && id == LastBeginningAction)
        ReachTutorialPhase(TutorialPhase::FinishBeginning);
}

std::string SetRedirect(Call& call, const CommandWords& words)
{
    Expect(words.size() == 1 || words.size() == 2);
    call.Store().Run("REPLACE INTO redirects VALUES (?, ?)", {words[0], words.size() == 2 ? words[1] : ""});
    return {};
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS redirects (key TEXT PRIMARY KEY, url TEXT);"
                  "CREATE TABLE IF NOT EXISTS action_logs (user INTEGER, type INTEGER, id INTEGER, at INTEGER)");
    routes.On(ISystemService::GetRedirectUrlAsync, GetRedirectUrl, Access::Anyone);
    routes.On(ISystemService::PingAsync, Ping, Access::Anyone);
    routes.On(ISystemService::SendActionLogAsync, SendActionLog);
    routes.Command("redirect KEY [URL]: sets the web page that a key such as review-survey opens; {0} in it is "
                   "replaced by the player's id",
                   SetRedirect);
});

} // namespace

} // namespace Server
