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
// How much memory ReplenishAsync() makes ready, in bytes. A live takes this much while it loads.
constexpr int ReadySize = 128 * Megabyte;
// ReplenishAsync() allocates blocks of this size, in bytes, and frees them again. Larger blocks would not fit into the
// gaps between the memory in use, and the heap would grow with each screen.
constexpr int BlockSize = 8 * Megabyte;

bool keepsFreed = false;

// How much memory the program may hold before GiveBackExcess() returns free memory to the system: a quarter of the
// machine's memory, but at most 1280 MB. That is enough to open all screens one after another. With a lower limit, the
// game would halt more often, because the system would have to provide the returned memory again.
int MostResidentMegabytes()
{
    constexpr std::int64_t Enough = 1280;
    static const auto quarter = MachineMemory() / 4 >> 20;
    return static_cast<int>(std::min(Enough, quarter));
}

// Writes to as much memory as the next screen needs, so that the system provides the pages now. Allocates a few large
// blocks, not many small ones: malloc writes to each new block while it holds its lock, and until the system has
// provided the page, no other thread can allocate memory. Frees the blocks only at the end, because malloc would
// otherwise return the same memory again.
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
    // Makes all threads share one heap. If each thread had a heap of its own, GiveBackExcess() could not return the
    // free memory at the end of these heaps to the system.
    mallopt(M_ARENA_MAX, 1);
}

Task<> ReplenishAsync()
{
    if (!keepsFreed || !GraphicsDevice::IsStarted() || !GraphicsDevice::IsSoftware())
        co_return;
    co_await NextFrame(); // by then, the memory of the former screen has been freed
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
