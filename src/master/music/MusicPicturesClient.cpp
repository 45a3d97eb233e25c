// Loads the pictures for the table rows of this folder.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/music/MusicMaster.h"

TextureTask MusicMaster::GetTextureAsync(bool forceShow) const
{
    return TextureCache::Instance().GetOrLoadAsync(JacketPath(forceShow));
}
