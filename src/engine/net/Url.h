#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace Engine {

// Prepares a path for use in an address: percent-encodes everything but letters, digits and "/-._~".
std::string EscapeUrlPath(std::string_view path);

std::string FileUrl(const std::filesystem::path& path);

} // namespace Engine
