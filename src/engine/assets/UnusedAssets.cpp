#include "engine/assets/UnusedAssets.h"

#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/layout/Layouts.h"

#include <malloc.h>

namespace Engine {

void UnloadUnusedAssets()
{
    Layouts::UnloadUnused();
    Picture::UnloadUnused();
    RenderTexture::TrimPool();
    // The heap would keep all that they have taken. Some of it is soon wanted again, and costs less than fresh memory.
    constexpr std::size_t MostKept = 128 << 20;
    if (mallinfo2().fordblks > MostKept)
        malloc_trim(0);
}

} // namespace Engine
