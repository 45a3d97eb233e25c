#pragma once

#include "server/system/Descriptor.h"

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

    // Returns when the server takes calls; throws when it cannot start.
    explicit ServerProcess(Options options);
    ServerProcess(const ServerProcess&) = delete;
    ~ServerProcess();

    // Host and port of the init server.
    std::string Address() const;
    // "https://host:port" of the file server.
    std::string WebAddress() const;

    // Gives the server's console a command, such as "fail PingAsync 13", and returns its answer.
    std::string Command(const std::string& line) const;

    // For tests: the server dies without warning, and comes back on the same ports.
    void Kill();
    void Start();

private:
    Options _options;
    pid_t _child = 0;
    Descriptor _lifeline;
    int _callPort = 0;
    int _filePort = 0;
};

} // namespace Server
