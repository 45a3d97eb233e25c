#pragma once

#include <map>
#include <string>

namespace Engine {

// The headers of a request, a call or a reply. In a call, the value of a key that ends in "-bin" is raw bytes.
using Headers = std::map<std::string, std::string, std::less<>>;

} // namespace Engine
