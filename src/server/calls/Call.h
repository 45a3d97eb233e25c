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

// What the transport and the header of the request tell about the caller.
struct Caller {
    Shared::Services::RequestBase Request;
    std::string Host;                          // the server's address, as the client knows it
    std::shared_ptr<HubConnection> Connection; // null except for calls on a room's stream
};

// The client's call that a handler has to answer. Each call is a transaction: either everything that it changes is
// stored, or nothing is. Changes to data that exists only in memory, such as rooms, must use OnRollback and
// AfterCommit. During the call, DateTimeHelper::Now() returns the server's time, and Player::Data is the record of the
// calling user.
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
    // Refuses the call if it has no user.
    std::int64_t UserId() const;

    // Logs the user in on the calling device: gives the device a new session, ends the user's former session, and then
    // calls ActAs().
    void SignIn(std::int64_t userId);
    // From now on, the call works on the records of this user. Only use it for a user whose identity was checked.
    void ActAs(std::int64_t userId);
    // Runs `work` as if the user `userId` had made this call: Player::Data, records, presents and progress are then
    // that user's. The reply still goes to the real caller. It does not announce what `work` has changed for the other
    // user, such as completed missions.
    void OnBehalfOf(std::int64_t userId, FunctionRef<void()> work);

    // Reports something that the user has done, so that missions and events can count it. progress/Progress.h lists the
    // types of deeds.
    template <class Deed> void Report(const Deed& deed) { Report(typeid(Deed), &deed); }

    // The user's record of this type. Change it as needed: it is saved when the call succeeds.
    template <class T> T& Record() { return RecordOf<T>(UserId()); }
    template <class T> T& RecordOf(std::int64_t userId) { return *_records.Get<T>(userId); }
    // Whether the master tables have every row to which the caller's record refers. If not, Record() hides the ids of
    // the missing rows. They stay stored, and are shown again when the rows come back, see ShownRecord.
    template <class T> bool ShowsWhole() { return _records.ShowsWhole<T>(UserId()); }

    // These announcements are sent to the client in the header of the reply.
    void AnnounceMission(int missionId);
    void AnnounceAchievement(int achievementId);
    void AnnounceStockReset(int stockId, int amount);
    const Shared::Services::ResponseBase& Header() const { return _header; }

    // Refuses the call, but stores what it has changed so far. For example, a wrong password must be counted.
    [[noreturn]] void RefuseKeepingChanges(Shared::Services::ApiStatusCode code,
                                           std::source_location place = std::source_location::current());

    // Runs `job` in a call of its own, without a user, `seconds` after the changes of this call are stored. If they are
    // not stored because this call fails, the job does not run. If the disk is full or cannot be written to, the job
    // is tried again until it succeeds. Jobs that are still waiting are lost when the server ends.
    void Later(double seconds, std::function<void(Call&)> job);

    // `restore` undoes a change that the transaction does not cover. It runs only if this call fails. Several such
    // functions run in reverse order.
    void OnRollback(std::function<void()> restore);
    // `deed` does something that cannot be undone, such as sending a message to others. It runs after the changes of
    // this call are stored, and before the call itself is answered.
    void AfterCommit(std::function<void()> deed);

    // Stores the changes. Handlers must not call this: their changes are stored after they have returned.
    void Commit();

    // Runs `job` in a call of its own, and stores its changes. If the disk is full or cannot be written to, the changes
    // are undone, and the whole job runs again after a second, until its changes are stored.
    static void RunUntilStored(GameServer& server, Caller caller, std::function<void(Call&)> job);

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
    std::vector<std::function<void()>> _onRollback;
    std::vector<std::function<void()>> _afterCommit;
};

} // namespace Server
