// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/profile/ProfileMasters.h"

TextureTask StampMaster::GetTextureAsync() const
{
    return GetTextureAsync(Id);
}

TextureTask StampMaster::GetTextureAsync(int id)
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/stamp/stamp_{0:00000}.png", id));
}

TextureTask HonorMaster::GetTextureAsync() const
{
    return GetTextureAsync(Id);
}

TextureTask HonorMaster::GetTextureAsync(int id)
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/honor/honor_{0:000000}.png", id));
}
