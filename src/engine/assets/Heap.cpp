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
// As much as a live takes while it loads.
constexpr int ReadySize = 128 * Megabyte;
// Larger blocks would not fit between the memory in use, so the heap would grow for them at each screen.
constexpr int BlockSize = 8 * Megabyte;

bool keepsFreed = false;

// How much the program may keep: a quarter of the machine's memory, but at most 1280 MB. That is more than it takes to
// open all screens one after another. Memory that was given back halts the game again when it is needed anew.
int MostResidentMegabytes()
{
    constexpr std::int64_t Enough = 1280;
    static const auto quarter = MachineMemory() / 4 >> 20;
    return static_cast<int>(std::min(Enough, quarter));
}

// Touches enough pages for the next screen, so that the system provides them now. There are only a few blocks, because
// malloc itself touches the page behind each block, and all other threads wait for it meanwhile. All blocks are held
// until the last one is touched, otherwise malloc would return the same memory again.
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
    // All threads share one heap. With heaps of their own, the free memory at the end of each would never be given
    // back.
    mallopt(M_ARENA_MAX, 1);
}

Task<> ReplenishAsync()
{
    if (!keepsFreed || !GraphicsDevice::IsStarted() || !GraphicsDevice::IsSoftware())
        co_return;
    co_await NextFrame(); // by then, what the former screen held is free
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
