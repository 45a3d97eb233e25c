// The pictures that belong to rows. They all come through the one cache.

#include "assets/caches/TextureCache.h"
#include "core/Format.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/StockMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/live/OptionPresetMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/quests/QuestMaster.h"

static TextureTask Load(std::string path)
{
    return TextureCache::Instance().GetOrLoadAsync(std::move(path));
}

TextureTask StampMaster::GetTextureAsync() const
{
    return GetTextureAsync(Id);
}

TextureTask StampMaster::GetTextureAsync(int id)
{
    return Load(Format("ondemand/stamp/stamp_{0:00000}.png", id));
}

TextureTask HonorMaster::GetTextureAsync() const
{
    return GetTextureAsync(Id);
}

TextureTask HonorMaster::GetTextureAsync(int id)
{
    return Load(Format("ondemand/honor/honor_{0:000000}.png", id));
}

TextureTask ClubItemMaster::GetTextureAsync() const
{
    return Load(Format("ondemand/clubitem/clubitem_{0:000000}.png", Id));
}

TextureTask ClubItemMaster::GetIconAsync() const
{
    return Load(Format("ondemand/clubitem/clubitem_icon_{0:000000}.png", Id));
}

TextureTask MusicMaster::GetTextureAsync(bool forceShow) const
{
    return Load(JacketPath(forceShow));
}

TextureTask AssistOptionPresetMaster::GetTextureAsync() const
{
    return Load(Format("ondemand/assist_option_preset/assist_option_preset_{0:000}.png", Id));
}

TextureTask LiveSEPackMaster::GetTextureAsync() const
{
    return Load(Format("ondemand/livese_icon/livese_icon_{0:D6}.jpg", Id));
}

TextureTask QuestMapMaster::GetLogoTextureAsync() const
{
    return Load(QuestBannerUrl(Id));
}

TextureTask EpisodeMaster::GetPreviewImageAsync() const
{
    return Load(Format("adv/ondemand/preview/preview_{0}{1:000000000}.jpg", static_cast<int>(Category), Id));
}

TextureTask EpisodeMaster::GetChapterBackgroundImageAsync(int id)
{
    return Load(Format("adv/ondemand/background/bg_chapter_{0:00000}.jpg", id));
}

TextureTask GachaMaster::GetLogoTextureAsync() const
{
    return Load(GachaBannerUrl(Id));
}

TextureTask StockMaster::GetTextureAsync() const
{
    return Load(Format("ondemand/stock_icon/stock_icon_{0:00000}.png", Id));
}

TextureTask StockMaster::GetFramelessIconAsync() const
{
    return Load(Format("ondemand/stock_icon_frameless/stock_icon_{0:00000}_frameless.png", Id));
}

TextureTask ExchangeMaster::GetBannerImageAsync() const
{
    return Load(Format("ondemand/exchange_shop/exchange_shop_{0:0000}.png", Id));
}

TextureTask ExchangeItemMaster::GetPollingPlaceCandidateImage() const
{
    return Load(Format("ondemand/exchange_shop/polling_place/candidate_{0:D6}.png", Id));
}

TextureTask MissionGroupMaster::GetBannerImageAsync(int bannerGroup) const
{
    return Load(Format("ondemand/mission_banner/mission_banner_{0:000}{1:00}.jpg", Id, bannerGroup));
}

TextureTask EventMaster::GetTitleLogoAsync() const
{
    return Load(Format("ondemand/event/event_{0}/title_logo.png", Id));
}

TextureTask EventMaster::GetBannerAsync() const
{
    return Load(Format("ondemand/event/event_{0}/banner_event.png", Id));
}

TextureTask RaidBossMaster::GetTextureAsync(ScoreRank scoreRank) const
{
    return Load(GetTexturePath(scoreRank));
}

TextureTask RaidBossMaster::GetNameTextureAsync() const
{
    return Load(Format("ondemand/event/raid_boss/Event_Raid_Result_BossName_{0}.png", AggregationPrimaryKey));
}

TextureTask RaidBossMaster::GetResultTextureAsync() const
{
    return Load(Format("ondemand/event/raid_boss/raid_boss_result_{0}.png", AggregationPrimaryKey));
}

TextureTask BingoCardMaster::GetTextureAsync(int cardNumber) const
{
    const std::optional<std::string> path = GetTexturePath(cardNumber);
    return path ? Load(*path) : DoneTask(std::shared_ptr<Texture>());
}
