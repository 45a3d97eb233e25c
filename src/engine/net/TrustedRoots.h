#pragma once

#include <filesystem>

namespace Engine {

// "roots.pem" in the data folder: the root certificates that our own servers are signed with.
std::filesystem::path TrustedRootsFile();

} // namespace Engine
