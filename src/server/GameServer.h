#pragma once

#include "core/Cipher.h"
#include "server/calls/Routes.h"
#include "server/system/Faults.h"
#include "server/system/PackedResources.h"
#include "server/system/ServerClock.h"

namespace Server {

class Call;
class Rooms;

struct ServerSettings {
    std::filesystem::path DatabaseFile;
    std::filesystem::path Resources;
    bool Developer = false;

    // "https://host:port" of the file server.
    std::string WebAddress;

    // Runs a job on the server's thread, after the current job has ended, and at least `seconds` from now.
    std::function<void(double seconds, std::function<void()> job)> Schedule;
};

// The whole server except its sockets: the database, the clock, and the handlers of all calls. Calls reach the handlers
// through calls/UnaryCalls.h and rooms/HubConnection.h.
class GameServer {
public:
    explicit GameServer(ServerSettings settings, Routes routes = Service::RoutesOfAll());
    ~GameServer();

    ServerSettings& Settings() { return _settings; }
    const Routes& Handlers() const { return _routes; }
    const Cipher& NetworkCipher() const { return _cipher; }
    Database& Store() { return _store; }
    ServerClock& Clock() { return _clock; }
    PackedResources& Resources() { return _resources; }
    Faults& PlannedFaults() { return _faults; }
    Rooms& OpenRooms() { return *_rooms; }
    // The call that is being handled, or null. Calls are handled one after another.
    Call*& CurrentCall() { return _currentCall; }

    // The paths of the latest calls, oldest first, for the console.
    std::deque<std::string>& RecentCalls() { return _recentCalls; }

    // Runs a line of the console and returns its answer. Throws when the line is wrong.
    std::string RunCommand(const std::string& line);

    std::optional<std::string> MakePage(const std::string& path, const std::map<std::string, std::string>& parameters);

private:
    ServerSettings _settings;
    Routes _routes;
    Cipher _cipher;
    Database _store;
    ServerClock _clock;
    PackedResources _resources;
    Faults _faults;
    std::unique_ptr<Rooms> _rooms;
    Call* _currentCall = nullptr;
    std::deque<std::string> _recentCalls;
};

} // namespace Server
