#pragma once

#include <filesystem>

// The folders in which the program and its files are installed. They are found from the path of the running program, so
// no path is compiled in.
namespace Engine {

// The folder that the build writes to. Its subfolder bin/ contains the programs.
const std::filesystem::path& BuildFolder();

// The folder content/ of the working tree. Layouts, theme and shaders are read directly from it.
const std::filesystem::path& ContentFolder();

} // namespace Engine
