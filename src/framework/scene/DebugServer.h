#pragma once

#include <functional>
#include <string>

// For the developer's console, and for starters whose screen needs a certain state of the server, such as the week of
// an event.
namespace DebugServer {

// Runs a line of the server's console, and gives its answer. Empty while the game uses a server that others have
// started.
inline std::function<std::string(const std::string& command)> Tell;

} // namespace DebugServer
