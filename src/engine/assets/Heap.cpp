#include "engine/assets/Heap.h"

#include "core/MachineMemory.h"
#include "engine/graphics/gl/GraphicsDevice.h"
#include "engine/tasks/Waits.h"
#include "engine/tasks/Workers.h"

#include <fstream>
#include <malloc.h>
#include <unistd.h>

namespace Engine::Heap {
namespace {

constexpr int Megabyte = 1 << 20;
// What a live takes while it loads.
constexpr int ReadySize = 128 * Megabyte;
// Large ones would find no room between what is in use, and the heap would grow for them at each screen.
constexpr int BlockSize = 8 * Megabyte;

bool keepsFreed = false;

// Where there is room, more than walks through all screens take, for memory that comes back halts them again.
int MostResidentMegabytes()
{
    constexpr std::int64_t Enough = 1280;
    static const auto quarter = MachineMemory() / 4 >> 20;
    return static_cast<int>(std::min(Enough, quarter));
}

// Few blocks, for malloc touches the page behind each while all others wait for it. They are held until the last is
// touched, or they would be the same memory.
void TouchReadyBlocks()
{
    const long pageSize = sysconf(_SC_PAGESIZE);
    std::vector<std::unique_ptr<char[]>> blocks;
    while (blocks.size() < ReadySize / BlockSize) {
        volatile char* block = blocks.emplace_back(std::make_unique_for_overwrite<char[]>(BlockSize)).get();
        for (long at = 0; at < BlockSize; at += pageSize)
            block[at] = 0;
    }
}

} // namespace

void KeepFreed()
{
    keepsFreed = true;
    mallopt(M_MMAP_THRESHOLD, 64 * Megabyte);
    mallopt(M_TRIM_THRESHOLD, 512 * Megabyte);
    mallopt(M_TOP_PAD, ReadySize);
    // What other threads kept at the ends of heaps of their own would never go back.
    mallopt(M_ARENA_MAX, 1);
}

Task<> ReplenishAsync()
{
    if (!keepsFreed || !GraphicsDevice::IsStarted() || !GraphicsDevice::IsSoftware())
        co_return;
    co_await NextFrame(); // when what the former screen held is free
    co_await OnWorker(TouchReadyBlocks);
}

void GiveBackExcess()
{
    if (keepsFreed && ResidentMegabytes() > MostResidentMegabytes())
        malloc_trim(ReadySize);
}

int ResidentMegabytes()
{
    std::int64_t size = 0, residentPages = 0;
    std::ifstream("/proc/self/statm") >> size >> residentPages;
    return static_cast<int>(residentPages * sysconf(_SC_PAGESIZE) >> 20);
}

} // namespace Engine::Heap
