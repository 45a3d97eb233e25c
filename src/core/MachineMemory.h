#pragma once

#include <cstdint>
#include <filesystem>

namespace Engine {

// How many bytes of memory the programs on this machine may use. In a container, this may be less than the machine has.
std::int64_t MachineMemory();

// Returns the lowest memory limit, in bytes, of a process's control groups and their parent groups. When there is no
// limit, returns the largest possible number. `list` is the file that names the groups, usually /proc/self/cgroup.
// `groups` is the folder that contains a folder for each group.
std::int64_t LeastMemoryLimit(const std::filesystem::path& list, const std::filesystem::path& groups);

} // namespace Engine
