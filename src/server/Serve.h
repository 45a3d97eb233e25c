#pragma once

#include <span>
#include <string>

namespace Server {

// The main function of `yeli-server`. `yeli --serve` calls it too. If the server cannot start, returns the program's
// exit status. Otherwise, this function never returns: the process is ended from outside, which may happen at any
// moment.
int Serve(std::span<const std::string> arguments);

} // namespace Server
