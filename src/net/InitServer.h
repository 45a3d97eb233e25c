#pragma once

#include <string>

// "host:port" of the init server that this run of the game talks to: its own, or the one given with --server.
namespace InitServer {

const std::string& Address();
void SetAddress(std::string address);

} // namespace InitServer
