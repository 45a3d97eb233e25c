#pragma once

#include <functional>
#include <string>

// Access to the server that this program has started itself. For the developer's console, and for debug starters whose
// screen needs the server in a certain state, such as in the week of an event.
namespace DebugServer {

// Runs one line of the server's console and returns the output. This function is not set when the program has not
// started the server itself.
inline std::function<std::string(const std::string& command)> Tell;

} // namespace DebugServer
