#pragma once

#include "server/system/Descriptor.h"
#include "server/system/ReservedPort.h"

#include <chrono>
#include <filesystem>
#include <string>
#include <sys/types.h>

namespace Server {

// The server as a child of the game or of a test. It ends with this object, and also when this process is killed.
class ServerProcess {
public:
    struct Options {
        std::filesystem::path DataFolder;
        std::filesystem::path Resources; // empty: those that ./play has packed
        bool Developer = false;          // see ServerOptions
    };

    // Returns when the server takes calls; throws with its reason when it cannot start.
    explicit ServerProcess(Options options);
    ServerProcess(const ServerProcess&) = delete;
    ~ServerProcess();

    // yeli-server, which loads none of the libraries for pictures and sound.
    static std::filesystem::path Executable();

    // Host and port of the init server.
    std::string Address() const;
    // "https://host:port" of the file server.
    std::string WebAddress() const;

    // Gives the server's console a command, such as "fail PingAsync 13", and returns its answer.
    std::string Command(const std::string& line) const;

    // Starts the server again, on the same ports, if it has died. Cheap enough for every frame.
    void KeepAlive();
    // Lets it bring its database into one file first.
    void Stop();

    pid_t ProcessId() const { return _child; }

    // For tests: the server dies without warning, and comes back on the same ports.
    void Kill();
    void Start();

private:
    Options _options;
    pid_t _child = 0;
    std::chrono::steady_clock::time_point _nextRevival;
    Descriptor _lifeline;
    ReservedPort _callPort;
    ReservedPort _filePort;
};

} // namespace Server
