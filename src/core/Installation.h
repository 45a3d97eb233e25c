#pragma once

#include <filesystem>

// Where the program and its files lie. Found from the executable, so that no path is compiled in.
namespace Engine {

// The folder that the build writes to; the programs lie in its bin/.
const std::filesystem::path& BuildFolder();

// The working tree's content/: layouts, theme and shaders are read from there as they are.
const std::filesystem::path& ContentFolder();

} // namespace Engine
