#pragma once

#include <string>

// The address of the init server as "host:port": that of the server process which the game has started, or the one
// given with --server.
namespace InitServer {

const std::string& Address();
void SetAddress(std::string address);

} // namespace InitServer
