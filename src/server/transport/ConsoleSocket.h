#pragma once

#include <filesystem>
#include <functional>
#include <string>

// The console, by which tests and developers send commands to a running server. It is a socket in the server's private
// folder, and takes one command per connection.
namespace Server {

class MainLoop;

// Opens the console, and returns at once. From then on, `onCommand` answers each command, on the main loop. If it
// throws, the sender of the command gets the error message.
void ListenForCommands(MainLoop& loop, const std::filesystem::path& privateFolder,
                       std::function<std::string(const std::string&)> onCommand);
// Deletes the socket. The server does this when it stops, because a socket cannot be copied and would get in the way
// when somebody copies the folder.
void RemoveConsole(const std::filesystem::path& privateFolder);

// Returns the server's answer. Throws when no server runs with this folder, or when the server refuses the command.
std::string SendCommand(const std::filesystem::path& privateFolder, const std::string& command);

} // namespace Server
