#pragma once

#include <string_view>

namespace Engine {

// What the title screen shows, and what every call tells the server.
inline constexpr std::string_view ApplicationVersion = "1.0.0";

} // namespace Engine
