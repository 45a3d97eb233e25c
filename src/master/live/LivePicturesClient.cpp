// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/live/LiveSEMaster.h"
#include "master/live/OptionPresetMaster.h"

TextureTask AssistOptionPresetMaster::GetTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/assist_option_preset/assist_option_preset_{0:000}.png", Id));
}

TextureTask LiveSEPackMaster::GetTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/livese_icon/livese_icon_{0:D6}.jpg", Id));
}
