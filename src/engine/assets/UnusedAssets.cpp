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
    malloc_trim(0); // the heap would keep what they have taken
}

} // namespace Engine
