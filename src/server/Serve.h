#pragma once

#include <span>
#include <string>

namespace Server {

// The main function of `yeli-server`, which `yeli --serve` starts too. A server that has started never
// returns: it is ended from outside, at any moment. Otherwise the result is the program's exit status.
int Serve(std::span<const std::string> arguments);

} // namespace Server
