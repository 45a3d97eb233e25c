// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/missions/MissionMaster.h"

TextureTask MissionGroupMaster::GetBannerImageAsync(int bannerGroup) const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/mission_banner/mission_banner_{0:000}{1:00}.jpg", Id, bannerGroup));
}
