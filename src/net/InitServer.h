#pragma once

#include <string>

// The address of the init server as "host:port". The init server is part of the server process that the game has
// started, or of the one that was named with --server.
namespace InitServer {

const std::string& Address();
void SetAddress(std::string address);

} // namespace InitServer
