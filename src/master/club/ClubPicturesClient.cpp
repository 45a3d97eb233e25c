// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/club/ClubItemMaster.h"

TextureTask ClubItemMaster::GetTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/clubitem/clubitem_{0:000000}.png", Id));
}

TextureTask ClubItemMaster::GetIconAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/clubitem/clubitem_icon_{0:000000}.png", Id));
}
