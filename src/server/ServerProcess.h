#pragma once

#include "server/system/Descriptor.h"
#include "server/system/ReservedPort.h"

#include <chrono>
#include <filesystem>
#include <string>
#include <sys/types.h>

namespace Server {

// Runs the server as a child process of the game or of a test. The server ends when this object is destroyed, and also
// when the parent process is killed.
class ServerProcess {
public:
    struct Options {
        std::filesystem::path DataFolder;
        std::filesystem::path Resources; // if empty, the resources that ./play has packed
        bool Developer = false;          // see ServerOptions
    };

    // Returns when the server accepts calls. If the server cannot start, throws an exception with the reason.
    explicit ServerProcess(Options options);
    ServerProcess(const ServerProcess&) = delete;
    ~ServerProcess();

    // Returns the path of the program yeli-server. The server is not a part of the game's program, so that it does not
    // load the game's libraries for pictures and sound.
    static std::filesystem::path Executable();

    // "host:port" for calls to the server.
    std::string Address() const;
    // "https://host:port" of the file server.
    std::string WebAddress() const;

    // Gives the server's console a command, such as "fail PingAsync 13", and returns its answer.
    std::string Command(const std::string& line) const;

    // If the server has died, starts it again on the same ports. This is cheap enough to be called in every frame.
    void KeepAlive();
    // Ends the server, but first lets it write its whole database into one file.
    void Stop();

    pid_t ProcessId() const { return _child; }

    // For tests. Kill() ends the server without warning, and Start() starts it again on the same ports.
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
