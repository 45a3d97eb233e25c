#include "server/calls/Routes.h"
#include "server/players/Accounts.h"
#include "server/players/NewPlayer.h"
#include "server/players/TutorialProgress.h"
#include "shared/Player.h"
#include "shared/api/ILoginService.h"

namespace Server {

using namespace Shared::Services;

namespace {

// CreateUserAndLogin() and Login() ignore `pushId`, the id that the push service has given the device, because this
// server sends no push messages.
LoginResponse CreateUserAndLogin(Call& call, const DeviceRequest&, const std::string& /*pushId*/)
{
    Accounts accounts(call.Store());
    const Accounts::Account account = accounts.Create();
    call.SignIn(account.UserId);
    SetUpNewPlayer(call, account.PlayerId);
    return {.UserToken = accounts.IssueToken(account.UserId),
            .PlayerId = account.PlayerId,
            .DownloadFileFilter = DownloadFilterForTutorial()};
}

LoginResponse Login(Call& call, const DeviceRequest&, const std::string& token, const std::string& /*pushId*/)
{
    const Accounts accounts(call.Store());
    const auto userId = accounts.FindByToken(token);
    // An unknown token usually means that the account has moved to another device, which the client explains by itself.
    // But if this server has no players at all, its database is missing, and the player gets advice on what to do.
    Require(userId || accounts.HavePlayers(), ApiStatusCode::LoginTokenNotFound, AdviceForMissingStore);
    Require(userId.has_value(), ApiStatusCode::LoginTokenNotFound);
    call.SignIn(*userId);
    Player::Data->Profile->LastLoginAt = call.Now();
    return {.PlayerId = Player::Data->Profile->PlayerId.value(), .DownloadFileFilter = DownloadFilterForTutorial()};
}

const Service service([](Routes& routes) {
    routes.On(ILoginService::CreateUserAndLoginAsync, CreateUserAndLogin, Access::Anyone);
    routes.On(ILoginService::LoginAsync, Login, Access::Anyone);
});

} // namespace

} // namespace Server
