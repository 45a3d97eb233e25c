#pragma once

#include <string_view>

namespace Engine {

// The version that the title screen shows, and that every call sends to the server.
inline constexpr std::string_view ApplicationVersion = "1.0.0";

} // namespace Engine
