// Implements the functions with which this folder's tables load their pictures. Only the client contains this file.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"

TextureTask EventMaster::GetTitleLogoAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/event/event_{0}/title_logo.png", Id));
}

TextureTask EventMaster::GetBannerAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(Format("ondemand/event/event_{0}/banner_event.png", Id));
}

TextureTask RaidBossMaster::GetTextureAsync(ScoreRank scoreRank) const
{
    return TextureCache::Instance().GetOrLoadAsync(GetTexturePath(scoreRank));
}

TextureTask RaidBossMaster::GetNameTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/event/raid_boss/Event_Raid_Result_BossName_{0}.png", AggregationPrimaryKey));
}

TextureTask RaidBossMaster::GetResultTextureAsync() const
{
    return TextureCache::Instance().GetOrLoadAsync(
        Format("ondemand/event/raid_boss/raid_boss_result_{0}.png", AggregationPrimaryKey));
}

TextureTask BingoCardMaster::GetTextureAsync(int cardNumber) const
{
    const std::optional<std::string> path = GetTexturePath(cardNumber);
    return path ? TextureCache::Instance().GetOrLoadAsync(*path) : DoneTask(std::shared_ptr<Texture>());
}
