#include "server/calls/Call.h"

#include "core/Log.h"
#include "server/GameServer.h"
#include "server/calls/Sessions.h"
#include "server/players/Passes.h"
#include "shared/Player.h"
#include "shared/consts/Consts.h"
#include "shared/helpers/DateTimeHelper.h"

namespace Server {

using namespace Shared::Services;

namespace {

// The most completed missions, and also the most completed achievements, that one reply can announce. There is a limit
// because gRPC refuses headers of more than 8 KB. Missions above the limit are completed all the same, but the client
// shows no banner for them.
constexpr std::size_t MostAnnouncements = 200;

void Announce(std::vector<int>& ids, int id)
{
    if (ids.size() < MostAnnouncements)
        ids.push_back(id);
}

} // namespace

Call::Call(GameServer& server, Caller caller)
    : _server(server),
      _caller(std::move(caller)),
      _now(server.Clock().Now()),
      _transaction(server.Store()),
      _records(server.Store())
{
    _server.CurrentCall() = this;
    DateTimeHelper::SetDeviceClock([now = _now] { return now; });
    _server.Resources().Refresh();
}

Call::~Call()
{
    for (; !_onRollback.empty(); _onRollback.pop_back())
        RunGuarded(_onRollback.back());
    ActAsNobody();
    _server.CurrentCall() = nullptr;
}

Database& Call::Store() const
{
    return _server.Store();
}

std::int64_t Call::UserId() const
{
    Require(HasUser(), ApiStatusCode::UserSessionNotValid);
    return *_userId;
}

void Call::SignIn(std::int64_t userId)
{
    _header.Session = Sessions(Store()).Begin(userId, DeviceId());
    ActAs(userId);
}

void Call::ActAs(std::int64_t userId)
{
    _userId = userId;
    Player::Data = _records.Get<UserResponse>(userId);
    // The stamina may have been stored while the clock was ahead. Its date then lies in the future, and the stamina
    // would not fill up until that date.
    Date& staminaTime = Player::Data->Voltage.LastModifiedDateTime;
    staminaTime = std::min(staminaTime, _now);
    Player::LivePassExpireAt = Record<Passes>().EndOf(Shared::Consts::PurchaseConsts::LivePassId);
}

void Call::ActAsNobody()
{
    _userId.reset();
    Player::Data = nullptr;
    Player::LivePassExpireAt.reset();
}

void Call::OnBehalfOf(std::int64_t userId, FunctionRef<void()> work)
{
    if (userId == _userId)
        return work();

    const auto comeBack = [this, own = _userId, header = _header] {
        _header = header;
        own ? ActAs(*own) : ActAsNobody();
    };
    try {
        ActAs(userId);
        work();
    } catch (...) {
        comeBack();
        throw;
    }
    comeBack();
}

void Call::Report(std::type_index type, const void* deed)
{
    const auto [first, end] = _server.Handlers().ProgressListeners.equal_range(type);
    for (auto listener = first; listener != end; ++listener)
        listener->second(*this, deed);
}

void Call::AnnounceMission(int missionId)
{
    Announce(_header.ClearedMissions, missionId);
}

void Call::AnnounceAchievement(int achievementId)
{
    Announce(_header.ClearedAchievements, achievementId);
}

void Call::AnnounceStockReset(int stockId, int amount)
{
    _header.ResetStocks[stockId] = amount;
}

void Call::RefuseKeepingChanges(ApiStatusCode code, std::source_location place)
{
    Commit();
    throw Refusal(code, "", place);
}

void Call::Later(double seconds, std::function<void(Call&)> job)
{
    _jobs.emplace_back(seconds, std::move(job));
}

void Call::OnRollback(std::function<void()> restore)
{
    _onRollback.push_back(std::move(restore));
}

void Call::AfterCommit(std::function<void()> deed)
{
    _afterCommit.push_back(std::move(deed));
}

void Call::Commit()
{
    _records.WriteBack();
    _transaction.Commit();
    _onRollback.clear();
    for (const auto& deed : std::exchange(_afterCommit, {}))
        RunGuarded(deed);
    for (auto& [seconds, job] : std::exchange(_jobs, {}))
        _server.Settings().Schedule(seconds,
                                    [&server = _server, job = std::move(job)] { RunUntilStored(server, {}, job); });
}

void Call::RunUntilStored(GameServer& server, Caller caller, std::function<void(Call&)> job)
{
    constexpr double SecondsBetweenTries = 1;
    try {
        Call call(server, caller);
        job(call);
        call.Commit();
    } catch (...) {
        if (!IsStorageFailure())
            throw;
        server.Settings().Schedule(SecondsBetweenTries,
                                   [&server, caller, job] { RunUntilStored(server, caller, job); });
    }
}

} // namespace Server
