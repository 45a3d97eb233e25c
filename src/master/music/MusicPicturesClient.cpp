// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/music/MusicMaster.h"

TextureTask MusicMaster::GetTextureAsync(bool forceShow) const
{
    return TextureCache::Instance().GetOrLoadAsync(JacketPath(forceShow));
}
