#include "core/Installation.h"

namespace Engine {

const std::filesystem::path& BuildFolder()
{
    static const auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path();
    return folder;
}

const std::filesystem::path& ContentFolder()
{
    static const auto folder = BuildFolder().parent_path() / "content";
    return folder;
}

} // namespace Engine
