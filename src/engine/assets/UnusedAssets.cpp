#include "engine/assets/UnusedAssets.h"

#include "engine/assets/Heap.h"
#include "engine/graphics/Picture.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/layout/Layouts.h"

namespace Engine {

void UnloadUnusedAssets()
{
    Layouts::UnloadUnused();
    Picture::UnloadUnused();
    RenderTexture::TrimPool();
    Heap::GiveBackExcess();
}

} // namespace Engine
