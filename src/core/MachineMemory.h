#pragma once

#include <cstdint>
#include <filesystem>

namespace Engine {

// The bytes that this machine has for its programs. In a container they may be fewer than it says.
std::int64_t MachineMemory();

// The least that the control groups in `list`, such as /proc/self/cgroup, allow. They are folders below `groups`, and
// each is held by the limits of those above it. As much as there can be when none has a limit.
std::int64_t LeastMemoryLimit(const std::filesystem::path& list, const std::filesystem::path& groups);

} // namespace Engine
