#pragma once

#include <set>
#include <string>

// The local ports of this process's established connections to "host:port".
std::set<int> OpenSocketsTo(const std::string& address);
