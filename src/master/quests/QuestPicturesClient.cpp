// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/quests/QuestMaster.h"

TextureTask QuestMapMaster::GetLogoTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(QuestBannerUrl(Id));
}
