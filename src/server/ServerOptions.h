#pragma once

#include <filesystem>
#include <span>
#include <string>

namespace Server {

// The command-line arguments of `yeli-server`.
struct ServerOptions {
    std::filesystem::path DataFolder;
    std::filesystem::path Resources;
    int CallPort = 0;
    int FilePort = 0;
    bool Developer = false; // clients may set the date and use the debug service
    bool Attached = false;  // the server ends when its standard input is closed
    // If not empty, this command is sent to the server that is already running, and no server is started.
    std::string Command;

    // Throws an exception that explains the problem when an argument is not understood. For --help, its message is the
    // usage.
    static ServerOptions Parse(std::span<const std::string> arguments);
};

// Returns the folder in which the server keeps its database, its private key and the socket of its console.
std::filesystem::path PrivateFolderIn(const std::filesystem::path& dataFolder);

} // namespace Server
