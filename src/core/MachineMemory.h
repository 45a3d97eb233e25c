#pragma once

#include <cstdint>
#include <filesystem>

namespace Engine {

// How many bytes of memory the programs on this machine may use. In a container, this may be less than the machine has.
std::int64_t MachineMemory();

// The lowest memory limit, in bytes, of the control groups that the file `list` names. This file is usually
// /proc/self/cgroup. `groups` is the folder that contains the groups' own folders; the limits of all parent groups
// count too. When there is no limit, returns the largest possible number.
std::int64_t LeastMemoryLimit(const std::filesystem::path& list, const std::filesystem::path& groups);

} // namespace Engine
