// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/episodes/EpisodeMaster.h"

TextureTask EpisodeMaster::GetPreviewImageAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("adv/ondemand/preview/preview_{0}{1:000000000}.jpg", static_cast<int>(Category), Id));
}

TextureTask EpisodeMaster::GetChapterBackgroundImageAsync(int id)
{
    return TextureCache::Instance().GetOrLoadAsync(Format("adv/ondemand/background/bg_chapter_{0:00000}.jpg", id));
}
