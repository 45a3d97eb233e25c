#include "server/testing/newcomer/NewcomersDay.h"

#include "server/GameServer.h"
#include "server/calls/Call.h"
#include "server/players/Accounts.h"
#include "shared/Player.h"
#include "shared/api/ILoginService.h"

namespace Server {

NewcomersDay::NewcomersDay(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass)
    : Device(std::move(device)), _server(server), _pass(std::move(pass))
{
    Token = Device.Call(Shared::Services::ILoginService::CreateUserAndLoginAsync, {}, "").UserToken;
    _userId = Accounts(_server.Store()).FindByToken(Token).value();
}

void NewcomersDay::Take(double minutes)
{
    _minutesLeft -= minutes;
    _pass(TimeSpan::FromMinutes(minutes));
}

void NewcomersDay::Look(const std::function<void(Call&)>& look)
{
    Call call(_server, {Device.Request});
    call.ActAs(_userId);
    look(call);
}

void NewcomersDay::Note(const std::string& source, const std::function<void()>& work)
{
    int before = 0;
    int after = 0;
    Look([&](Call&) { before = Player::GetDiamondNum(); });
    work();
    Look([&](Call&) { after = Player::GetDiamondNum(); });
    if (after != before)
        Diary.DiamondsBySource[source] += after - before;
}

} // namespace Server
