#pragma once

#include "core/FunctionRef.h"
#include "server/calls/Refusal.h"
#include "server/store/Database.h"
#include "server/store/StoredRecords.h"
#include "shared/services/CallHeaders.h"

#include <typeindex>

namespace Server {

class GameServer;
class HubConnection;

// Who is calling, as far as the transport and the request's header tell.
struct Caller {
    Shared::Services::RequestBase Request;
    std::string Host;                          // the address under which the client knows us
    std::shared_ptr<HubConnection> Connection; // for calls on a room's stream
};

// What a handler works with. A call is one transaction: all that it changes is kept, or nothing is. What lives in
// memory only, as rooms do, takes part through IfUndone and OnceKept. While it lasts, DateTimeHelper::Now() is the
// server's time and Player::Data the record of the calling user.
class Call {
public:
    explicit Call(GameServer& server, Caller caller = {});
    ~Call();

    GameServer& Server() const { return _server; }
    Database& Store() const;
    Date Now() const { return _now; }
    const Caller& From() const { return _caller; }
    const std::string& DeviceId() const { return _caller.Request.DeviceId; }

    bool HasUser() const { return _userId.has_value(); }
    // Refuses the call when there is none.
    std::int64_t UserId() const;

    // Gives the calling device a new session for this user, ends the user's former one, and acts as the user.
    void SignIn(std::int64_t userId);
    // Makes the user the one whose records the call works on. Only for a user whose identity was checked.
    void ActAs(std::int64_t userId);
    // While `work` runs, "the caller" is that other user: for Player::Data, for a Ledger that is made there, for the
    // present box, conditions and progress. What is announced meanwhile reaches nobody.
    void OnBehalfOf(std::int64_t userId, FunctionRef<void()> work);

    // Tells those who count it what the user has done; progress/Progress.h lists what can be told.
    template <class Deed> void Report(const Deed& deed) { Report(typeid(Deed), &deed); }

    // The user's record of this type. Change it as needed: it is saved when the call succeeds.
    template <class T> T& Record() { return RecordOf<T>(UserId()); }
    template <class T> T& RecordOf(std::int64_t userId) { return *_records.Get<T>(userId); }
    // Whether the tables have all that the caller's record names: see ShownRecord.
    template <class T> bool ShowsWhole() { return _records.ShowsWhole<T>(UserId()); }

    // These reach the client in the reply's header.
    void AnnounceMission(int missionId);
    void AnnounceAchievement(int achievementId);
    void AnnounceStockReset(int stockId, int amount);
    const Shared::Services::ResponseBase& Header() const { return _header; }

    // Keeps what was changed so far and refuses all the same: for counting failed tries.
    [[noreturn]] void RefuseKeepingChanges(Shared::Services::ApiStatusCode code);

    // Runs `job` in a call of its own, without a user, once this one has succeeded and is answered. Jobs wait for a
    // full disk, and do not outlive the process.
    void Later(double seconds, std::function<void(Call&)> job);

    // Takes back a change to something that no transaction covers. The last one comes first.
    void IfUndone(std::function<void()> restore);
    // For what cannot be taken back, such as telling somebody. It comes before the call's own answer.
    void OnceKept(std::function<void()> deed);

    // For whoever made the call; handlers just return.
    void Commit();

    // Makes a call for `job`, and another one each second until the disk takes what it changes.
    static void RunUntilKept(GameServer& server, Caller caller, std::function<void(Call&)> job);

private:
    void Report(std::type_index type, const void* deed);
    void ActAsNobody();

    GameServer& _server;
    Caller _caller;
    Date _now;
    Transaction _transaction;
    StoredRecords _records;
    std::optional<std::int64_t> _userId;
    Shared::Services::ResponseBase _header;
    std::vector<std::pair<double, std::function<void(Call&)>>> _jobs;
    std::vector<std::function<void()>> _restorers;
    std::vector<std::function<void()>> _deeds;
};

} // namespace Server
