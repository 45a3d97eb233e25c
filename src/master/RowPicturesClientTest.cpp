#include "assets/caches/TextureCache.h"
#include "assets/testing/LocalResources.h"
#include "core/Files.h"
#include "core/Places.h"
#include "engine/graphics/Texture.h"
#include "engine/testing/EngineTest.h"
#include "master/club/ClubItemMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/gacha/GachaMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/quests/QuestMaster.h"

namespace {

using RowPicturesTest = EngineTest;

TEST_F(RowPicturesTest, EachRowFindsItsPictureAmongTheDownloads)
{
    RaidBossMaster boss;
    boss.AggregationPrimaryKey = 42;
    const std::vector<std::pair<std::string, std::function<TextureTask()>>> cases{
        {"ondemand/stamp/stamp_00042.png", [] { return StampMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/honor/honor_000042.png", [] { return HonorMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/clubitem/clubitem_000042.png", [] { return ClubItemMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/clubitem/clubitem_icon_000042.png", [] { return ClubItemMaster{.Id = 42}.GetIconAsync(); }},
        {"music_jacket/music_jacket_hidden.jpg",
         [] { return MusicMaster{.StartDate = Date::Max(), .EndDate = Date::Max()}.GetTextureAsync(true); }},
        {"ondemand/assist_option_preset/assist_option_preset_042.png",
         [] { return AssistOptionPresetMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/livese_icon/livese_icon_000042.jpg", [] { return LiveSEPackMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/quest/banner_042.png", [] { return QuestMapMaster{.Id = 42}.GetLogoTextureAsync(); }},
        {"adv/ondemand/preview/preview_1000000042.jpg",
         [] { return EpisodeMaster{.Category = EpisodeCategory::Unit, .Id = 42}.GetPreviewImageAsync(); }},
        {"adv/ondemand/background/bg_chapter_00042.jpg",
         [] { return EpisodeMaster::GetChapterBackgroundImageAsync(42); }},
        {"ondemand/gacha/top/banner/00042.png", [] { return GachaMaster{.Id = 42}.GetLogoTextureAsync(); }},
        {"ondemand/stock_icon/stock_icon_00042.png", [] { return StockMaster{.Id = 42}.GetTextureAsync(); }},
        {"ondemand/stock_icon_frameless/stock_icon_00042_frameless.png",
         [] { return StockMaster{.Id = 42}.GetFramelessIconAsync(); }},
        {"ondemand/exchange_shop/exchange_shop_0042.png",
         [] { return ExchangeMaster{.Id = 42}.GetBannerImageAsync(); }},
        {"ondemand/exchange_shop/polling_place/candidate_000042.png",
         [] { return ExchangeItemMaster{.Id = 42}.GetPollingPlaceCandidateImage(); }},
        {"ondemand/mission_banner/mission_banner_04203.jpg",
         [] { return MissionGroupMaster{.Id = 42}.GetBannerImageAsync(3); }},
        {"ondemand/event/event_42/title_logo.png", [] { return EventMaster{.Id = 42}.GetTitleLogoAsync(); }},
        {"ondemand/event/event_42/banner_event.png", [] { return EventMaster{.Id = 42}.GetBannerAsync(); }},
        {"ondemand/event/raid_boss/raid_boss_42_0.png", [&] { return boss.GetTextureAsync(ScoreRank::D); }},
        {"ondemand/event/raid_boss/Event_Raid_Result_BossName_42.png", [&] { return boss.GetNameTextureAsync(); }},
        {"ondemand/event/raid_boss/raid_boss_result_42.png", [&] { return boss.GetResultTextureAsync(); }},
        {"ondemand/event/bingo/bingo_card_base_42.png",
         [] { return BingoCardMaster{.CardImageIDs = {42}}.GetTextureAsync(1); }},
    };

    // Each picture has a width of its own, by which the test recognises it.
    LocalResources::Changes files;
    int width = 0;
    for (const auto& [path, load] : cases)
        files[path] = LocalResources::Png(++width, 1);
    const LocalResources resources(files);

    width = 0;
    for (const auto& [path, load] : cases) {
        const std::shared_ptr<Texture> texture = Await(load());
        EXPECT_EQ(texture ? texture->Width() : 0, ++width) << path;
    }
    EXPECT_EQ(Await(BingoCardMaster().GetTextureAsync(1)), nullptr);
}

TEST_F(RowPicturesTest, PictureNamesCannotPointOutsideTheResources)
{
    const auto load = [](std::string name) {
        EventAggregationBaseMaster row;
        row.PointTypeIconName = std::move(name);
        return Await(TextureCache::Instance().GetOrLoadAsync(row.GetPointTypeIconPath()));
    };
    Places::SetPackagedFolder(Places::Data() / "packaged");
    WriteFile(Places::Packaged() / "ondemand/event/point_type_icon/fish.png", LocalResources::Png(1, 1));
    WriteFile(Places::Data() / "photo.png", LocalResources::Png(1, 1));

    EXPECT_NE(load("fish"), nullptr);
    EXPECT_EQ(load("../../../../photo"), nullptr);
    EXPECT_THAT(TakeErrors(), testing::Contains(testing::HasSubstr("is not allowed")));
}

} // namespace
