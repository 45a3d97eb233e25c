#pragma once

#include <filesystem>

namespace Engine {

// Returns "roots.pem" in the data folder. This file contains the root certificates with which our own servers'
// certificates are signed.
std::filesystem::path TrustedRootsFile();

} // namespace Engine
