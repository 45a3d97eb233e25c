#pragma once

#include <span>
#include <string>

namespace Server {

// The main function of `yeli-server`. Returns the program's exit status if the server cannot start, or if the arguments
// only send a command to a running server. Otherwise, this function never returns: the process is ended from outside,
// which may happen at any moment.
int Serve(std::span<const std::string> arguments);

} // namespace Server
