// Loads the pictures for the table rows of this folder.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/gacha/GachaMaster.h"

TextureTask GachaMaster::GetLogoTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(GachaBannerUrl(Id));
}
