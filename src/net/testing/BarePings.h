#pragma once

#include <string>

// Connects to "host:port" as a client of calls would, makes none, and sends HTTP/2 pings, each as soon as the last
// was answered; a channel would let a second pass between two. Tells how many were answered before the server hung up.
int CountAnsweredPings(const std::string& address, int pings);
