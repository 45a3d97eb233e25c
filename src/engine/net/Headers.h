#pragma once

#include <map>
#include <string>

namespace Engine {

// The headers of a web request, of a call to the game server, or of a reply. In a call, a key that ends in "-bin" has
// raw bytes as its value.
using Headers = std::map<std::string, std::string, std::less<>>;

} // namespace Engine
