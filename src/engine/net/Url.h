#pragma once

#include <filesystem>
#include <string>
#include <string_view>

namespace Engine {

// A path as a piece of an address: all but letters, digits and "/-._~" is percent-encoded.
std::string EscapeUrlPath(std::string_view path);

// The "file://" address of a file or folder on this machine.
std::string FileUrl(const std::filesystem::path& path);

} // namespace Engine
