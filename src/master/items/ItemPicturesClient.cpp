// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"

TextureTask StockMaster::GetTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/stock_icon/stock_icon_{0:00000}.png", Id));
}

TextureTask StockMaster::GetFramelessIconAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/stock_icon_frameless/stock_icon_{0:00000}_frameless.png", Id));
}

TextureTask ExchangeMaster::GetBannerImageAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/exchange_shop/exchange_shop_{0:0000}.png", Id));
}

TextureTask ExchangeItemMaster::GetPollingPlaceCandidateImage() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/exchange_shop/polling_place/candidate_{0:D6}.png", Id));
}
