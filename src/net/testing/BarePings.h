#pragma once

#include <string>

// Connects to the server at "host:port", makes no calls, and sends HTTP/2 pings, each as soon as the last one was
// answered. An RpcChannel cannot do this, because it waits a second between two pings. Returns how many pings were
// answered before the server closed the connection.
int CountAnsweredPings(const std::string& address, int pings);
