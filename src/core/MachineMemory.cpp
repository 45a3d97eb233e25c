#include "core/MachineMemory.h"

#include <fstream>
#include <limits>
#include <string>
#include <unistd.h>

namespace Engine {

std::int64_t MachineMemory()
{
    const std::int64_t all = std::int64_t{sysconf(_SC_PHYS_PAGES)} * sysconf(_SC_PAGESIZE);
    return std::min(all, LeastMemoryLimit("/proc/self/cgroup", "/sys/fs/cgroup"));
}

std::int64_t LeastMemoryLimit(const std::filesystem::path& list, const std::filesystem::path& groups)
{
    std::int64_t least = std::numeric_limits<std::int64_t>::max();
    const auto heed = [&least](const std::filesystem::path& file) {
        std::int64_t limit = 0;
        if (std::ifstream(file) >> limit) // fails for "max", which means no limit
            least = std::min(least, limit);
    };

    // Each line of the list is NUMBER:CONTROLLERS:/GROUP. Inside a container, GROUP may be a path that only exists
    // outside of the container. The inner loop then finds no limit, but the topmost folder, which is read after it, has
    // the container's own limit.
    std::ifstream lines(list);
    for (std::string line; std::getline(lines, line);) {
        const bool isOfSecondKind = line.starts_with("0::");
        const std::size_t slash = line.find('/');
        if (slash == std::string::npos || (!isOfSecondKind && !line.contains(":memory:")))
            continue;
        const std::filesystem::path top = isOfSecondKind ? groups : groups / "memory";
        const char* file = isOfSecondKind ? "memory.max" : "memory.limit_in_bytes";
        for (std::filesystem::path group = line.substr(slash + 1); !group.empty(); group = group.parent_path())
            heed(top / group / file);
        heed(top / file);
    }
    return least;
}

} // namespace Engine
