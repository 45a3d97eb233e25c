#include "core/MachineMemory.h"

#include "core/Files.h"

#include <gtest/gtest.h>
#include <limits>

namespace Engine {
namespace {

TEST(MachineMemoryTest, TheSmallestMemoryLimitOfAContainerCounts)
{
    constexpr std::int64_t Unlimited = std::numeric_limits<std::int64_t>::max();
    const TemporaryFolder folder;
    const std::filesystem::path groups = folder.Path() / "cgroup";
    WriteTextFile(groups / "memory.max", "max\n");
    WriteTextFile(groups / "user/memory.max", "3000\n");
    WriteTextFile(groups / "user/game/memory.max", "5000\n");
    WriteTextFile(groups / "user/free/memory.max", "max\n");
    WriteTextFile(groups / "memory/memory.limit_in_bytes", "7000\n");
    WriteTextFile(groups / "memory/small/memory.limit_in_bytes", "2000\n");

    const std::pair<const char*, std::int64_t> cases[] = {
        {"0::/\n", Unlimited},
        {"0::/user/game\n", 3000},
        {"0::/user/free\n", 3000},
        {"5:cpu:/small\n4:memory:/small\n0::/\n", 2000},
        {"5:cpu:/small\n4:memory:/docker/seen/from/outside\n", 7000},
        {"", Unlimited},
    };
    for (const auto& [list, limit] : cases) {
        WriteTextFile(folder.Path() / "list", list);
        EXPECT_EQ(LeastMemoryLimit(folder.Path() / "list", groups), limit) << list;
    }
    EXPECT_EQ(LeastMemoryLimit(folder.Path() / "none", groups), Unlimited);
    EXPECT_GT(MachineMemory(), 100 << 20);
}

} // namespace
} // namespace Engine
