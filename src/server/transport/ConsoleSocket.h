#pragma once

#include <filesystem>
#include <functional>
#include <string>

// The way into a running server for tests and developers: a socket in the server's private folder, which takes one
// command per connection.
namespace Server {

class MainLoop;

// Answers commands on the main loop for the rest of the process. What `onCommand` throws is the asker's error.
void ListenForCommands(MainLoop& loop, const std::filesystem::path& privateFolder,
                       std::function<std::string(const std::string&)> onCommand);
// Leaves nothing behind that no program can copy with the folder.
void RemoveConsole(const std::filesystem::path& privateFolder);

// Returns the answer. Throws when no server runs there, and when it refuses the command.
std::string SendCommand(const std::filesystem::path& privateFolder, const std::string& command);

} // namespace Server
