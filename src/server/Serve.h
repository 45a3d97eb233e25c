#pragma once

#include <span>
#include <string>

namespace Server {

// The main function of `yeli-server`, which `yeli --serve` starts too. Once the server runs, this function never
// returns: the process is ended from outside, which may happen at any moment. If the server does not start, returns the
// program's exit status.
int Serve(std::span<const std::string> arguments);

} // namespace Server
