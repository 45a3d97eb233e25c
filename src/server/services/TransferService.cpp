#include "core/Cipher.h"
#include "server/GameServer.h"
#include "server/calls/CommandWords.h"
#include "server/calls/Routes.h"
#include "server/calls/Sessions.h"
#include "server/players/Accounts.h"
#include "server/rooms/RoomMembership.h"
#include "server/rooms/Rooms.h"
#include "server/system/Secrets.h"
#include "server/transfer/PendingTransfers.h"
#include "server/transfer/SignInLinks.h"
#include "server/transfer/SignInPage.h"
#include "server/transfer/TransferCodes.h"
#include "shared/api/ITransferService.h"
#include "shared/consts/Consts.h"

namespace Server {

using namespace Shared::Services;
using Step = PendingTransfer::Step;

namespace {

constexpr std::size_t NonceLength = 16;

// Refuses the call if the device already has this account. The device may not be logged in yet, so its user token tells
// which account it has.
void RequireAnotherAccount(Call& call, std::int64_t userId, const std::optional<std::string>& userToken)
{
    Require(!userToken || Accounts(call.Store()).FindByToken(*userToken) != userId,
            ApiStatusCode::TransferSameAccountDenied);
}

TransferStatus GetTransferStatus(Call& call)
{
    return {.IsCodeIssued = TransferCodes(call).IsIssued(call.UserId()),
            .ServiceIds = SignInLinks(call).Of(call.UserId())};
}

std::string CreateTransferCode(Call& call, const std::string& password, TransferType type)
{
    Require(type == TransferType::Code, ApiStatusCode::BadRequest);
    PendingTransfers(call).EndAllOf(call.UserId());
    return TransferCodes(call).Issue(call.UserId(), password);
}

TransferUserInfo GetTransferUserInfoByCode(Call& call, const std::string& code, const std::string& password,
                                           const std::optional<std::string>& userToken)
{
    const std::int64_t userId = TransferCodes(call).Check(code, password);
    RequireAnotherAccount(call, userId, userToken);
    return PendingTransfers(call).Offer({.Next = Step::TakeOver, .DeviceId = call.DeviceId(), .UserId = userId},
                                        userId);
}

TransferUserInfo GetTransferUserInfoByToken(Call& call, const std::string& key,
                                            const std::optional<std::string>& userToken)
{
    const PendingTransfers pending(call);
    const auto transfer = pending.FindOwn(key, Step::TakeOver);
    Require(transfer.has_value(), ApiStatusCode::TransferTokenNotFound);
    RequireAnotherAccount(call, transfer->UserId, userToken);
    return pending.Describe(key, transfer->UserId);
}

// Moves the account to the calling device, and returns the account's new user token. If the device repeats the call, it
// gets the same token. The former device loses its session, its token, the transfers that it had begun, and its place
// in a room.
std::string Transfer(Call& call, const std::string& key)
{
    PendingTransfers pending(call);
    if (auto token = pending.FindToken(key))
        return std::move(*token);
    const auto transfer = pending.FindOwn(key, Step::TakeOver);
    Require(transfer.has_value(), ApiStatusCode::TransferTransactionFailed);

    Sessions(call.Store()).End(transfer->UserId, call.DeviceId());
    std::string token = Accounts(call.Store()).IssueToken(transfer->UserId);
    pending.Finish(key, transfer->UserId, token);
    RemoveFromRoom(call, call.Server().OpenRooms().ConnectionOf(transfer->UserId));
    return token;
}

// Issues a transfer code with a made-up password, so that nobody has to type a password into a shell.
std::string IssueCodeAtConsole(Call& call, const CommandWords& words)
{
    Expect(words.size() == 1);
    call.ActAs(ExpectUser(call, words[0]));
    const std::string password = RandomDigits(Shared::Consts::TransferConsts::TransferPasswordMinLength);
    return fmt::format("{} {}\n", CreateTransferCode(call, password, TransferType::Code), password);
}

std::string GetRegisterRequestUrl(Call& call, TransferType type)
{
    return SignInPage::NewAddress(call, type, call.UserId());
}

std::string GetTransferRequestUrl(Call& call, TransferType type)
{
    return SignInPage::NewAddress(call, type, std::nullopt);
}

// Finds the user by the key, because the caller may not be logged in: the link on the sign-in page may have started the
// game anew.
TransferRegisterResponse ContinueRegisterTransfer(Call& call, const std::string& key)
{
    PendingTransfers pending(call);
    const auto link = pending.FindOwn(key, Step::Relink);
    Require(link.has_value(), ApiStatusCode::TransferTransactionFailed);

    pending.End(key);
    SignInLinks(call).Link(link->UserId, link->Service, link->Identifier);
    return {.Type = link->Service, .Identifier = link->Identifier};
}

void DeregisterTransfer(Call& call, TransferType type)
{
    Require(SignInLinks(call).Unlink(call.UserId(), type), ApiStatusCode::TransferUserNotFound);
}

// This server cannot check whether an identity token is real. So it tells clients to use the sign-in page instead, and
// refuses every call with such a token.
TransferAppleAuthData CreateAppleRequest(Call&)
{
    return {.Nonce = ToBase64Url(SecureRandom(NonceLength)), .DisableAppleFramework = true};
}

template <class Result> auto RefusingWith(ApiStatusCode code)
{
    return [code](Call&, const auto&...) -> Result { throw Refusal(code); };
}

const Service service([](Routes& routes) {
    routes.On(ITransferService::GetTransferStatusAsync, GetTransferStatus);
    routes.On(ITransferService::CreateTransferCodeAsync, CreateTransferCode);
    routes.On(ITransferService::GetTransferUserInfoByCodeAsync, GetTransferUserInfoByCode, Access::Anyone);
    routes.On(ITransferService::TransferAsync, Transfer, Access::Anyone);

    routes.On(ITransferService::GetRegisterRequestUrlAsync, GetRegisterRequestUrl);
    routes.On(ITransferService::ContinueRegisterTransferAsync, ContinueRegisterTransfer, Access::Anyone);
    routes.On(ITransferService::DeregisterTransferAsync, DeregisterTransfer);
    routes.On(ITransferService::GetTransferRequestUrlAsync, GetTransferRequestUrl, Access::Anyone);
    routes.On(ITransferService::GetTransferUserInfoByTokenAsync, GetTransferUserInfoByToken, Access::Anyone);

    routes.On(ITransferService::CreateAppleRegisterRequestAsync, CreateAppleRequest);
    routes.On(ITransferService::CreateAppleTransferRequestAsync, CreateAppleRequest, Access::Anyone);
    routes.On(ITransferService::RegisterFromAppleAuthServiceAsync,
              RefusingWith<std::optional<TransferUserInfo>>(ApiStatusCode::TransferAuthorizeFailed));
    routes.On(ITransferService::GetTransferUserInfoByAppleAuthServiceAsync,
              RefusingWith<TransferUserInfo>(ApiStatusCode::TransferAuthorizeFailed), Access::Anyone);

    // There is no other edition of the game from which an account could come, so no code is ever found.
    routes.On(ITransferService::GetMigrationUserInfoAsync,
              RefusingWith<TransferUserInfo>(ApiStatusCode::TransferCodeNotFound), Access::Anyone);
    routes.On(ITransferService::MigrationAsync, RefusingWith<std::string>(ApiStatusCode::TransferCodeNotFound),
              Access::Anyone);

    routes.Command("code USER: issues a transfer code with its password, for a player whose game has lost the account",
                   IssueCodeAtConsole);
});

} // namespace

} // namespace Server
