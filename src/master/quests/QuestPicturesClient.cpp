// Loads the pictures for the table rows of this folder.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/quests/QuestMaster.h"

TextureTask QuestMapMaster::GetLogoTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(QuestBannerUrl(Id));
}
