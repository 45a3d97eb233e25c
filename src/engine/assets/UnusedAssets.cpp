#include "engine/assets/UnusedAssets.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/layout/Layouts.h"

#include <fstream>
#include <malloc.h>
#include <unistd.h>

namespace Engine {

void UnloadUnusedAssets()
{
    Layouts::UnloadUnused();
    Picture::UnloadUnused();
    RenderTexture::TrimPool();
    // The heap keeps what they have taken. The next screen takes most of it again, which is quicker than fresh memory.
    constexpr int MostKept = 512;
    if (ResidentMegabytes() > MostKept)
        malloc_trim(0);
}

int ResidentMegabytes()
{
    std::int64_t size = 0, residentPages = 0;
    std::ifstream("/proc/self/statm") >> size >> residentPages;
    return static_cast<int>(residentPages * sysconf(_SC_PAGESIZE) >> 20);
}

} // namespace Engine
