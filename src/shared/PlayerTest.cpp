#include "shared/Player.h"

#include "master/cards/ParameterMasters.h"
#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/live/LiveSEMaster.h"
#include "master/music/ChartMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "shared/services/DJBoothRecords.h"
#include "shared/services/ProgressRecords.h"
#include "shared/testing/SampleWorld.h"

using namespace Shared::Objects;
using namespace Shared::Services;
using namespace SampleWorld;
using testing::ElementsAre;

namespace {

class PlayerTest : public testing::Test {
protected:
    PlayerTest()
    {
        StopClock();
        FillCardTables();
        StartPlayer();
    }

    static std::vector<int> OwnedSongs()
    {
        std::vector<int> ids;
        for (const MusicMaster* music :
             MusicMaster::Where([](const MusicMaster* row) { return Player::IsOwnedMusic(row); }))
            ids.push_back(music->Id);
        return ids;
    }
};

TEST_F(PlayerTest, DiamondsAreCountedEvenIfThePlayerHasUnknownItems)
{
    FillTable<StockMaster>({{.Id = 1}, {.Id = 2}, {.Id = 9901, .Category = StockCategory::Other}});
    Player::Data->Inventory.Stocks = {{1, 100}, {777, 5}, {2, 20}, {9901, 3000}};
    EXPECT_EQ(Player::GetDiamondNum(), 120);
    EXPECT_EQ(Player::GetCoinNum(), 3000);
    EXPECT_EQ(Player::GetSoundShellNum(), 0);
}

TEST_F(PlayerTest, AnActiveLivePassGivesAccessToMoreSongs)
{
    using enum MusicCategory;
    FillTable<MusicMaster>({
        {.Id = 1, .Category = Cover},
        {.Id = 2, .Category = Original},
        {.Id = 3, .Category = Original}, // the reward of an episode
        {.Id = 4, .Category = Cover},
        {.Id = 5, .Category = Cover}, // the reward of an episode
        {.Id = 6, .Category = Game},  // bought by the player
        {.Id = 7, .Category = Game, .IsHidden = true},
    });
    FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = 3},
                             {.Id = 2, .Category = RewardCategory::Music, .RewardId = 5}});
    FillTable<UnitMaster>({{.Id = 1}});
    FillTable<UnitEpisodeMaster>({{.Id = 1, .UnitPrimaryKey = 1}});
    FillTable<EpisodeMaster>({{.Category = EpisodeCategory::Unit, .Id = 1, .RewardsPrimaryKey = {1, 2}}});
    Player::Data->Inventory.Musics = {6};

    EXPECT_THAT(OwnedSongs(), ElementsAre(1, 2, 6, 7));
    Player::LivePassExpireAt = Now.AddSeconds(1);
    EXPECT_THAT(OwnedSongs(), ElementsAre(1, 2, 4, 6, 7));
    StopClock(Now.AddSeconds(1));
    EXPECT_THAT(OwnedSongs(), ElementsAre(1, 2, 6, 7));
}

TEST_F(PlayerTest, ASongIsRatedByItsBestSoloScore)
{
    FillTable<ChartMaster>(
        {{.Id = 11, .MusicPrimaryKey = 1}, {.Id = 12, .MusicPrimaryKey = 1}, {.Id = 21, .MusicPrimaryKey = 2}});
    for (const auto [chartId, score] : {std::pair{11, 100'001}, {12, 100'000}, {21, 900'000}, {99, 900'000}})
        Player::Data->ChartClearInfos.insert_or_assign(
            chartId, std::make_shared<ClearInfo>(
                         ClearInfo{.Score = 999'999, .SoloScore = score, .ClearRank = ClearRank::Normal}));
    EXPECT_EQ(Player::GetMusicHighScoreRating(1), 3);
    EXPECT_EQ(Player::GetMusicHighScoreRating(3), 0);
    Player::Data->ChartClearInfos.at(11)->ClearRank = ClearRank::NotClear;
    EXPECT_EQ(Player::GetMusicHighScoreRating(1), 2) << "a chart that was not cleared must not count, as in the total";
}

TEST_F(PlayerTest, ACharactersRankAddsUpTheirCardValues)
{
    for (const int id : {3, 4, 7}) {
        const auto card = GiveCard(id);
        card->Level.Value = 39;
        card->Affection = 100;
    }
    EXPECT_EQ(Player::GetCharacterRank(1), 90);
    EXPECT_EQ(Player::GetTotalAffection(1), 200);
    EXPECT_EQ(Player::GetLimitParameterLevel(1)->Level, 2);
    EXPECT_EQ(Player::GetLimitParameterLevel(2)->Level, 1);
}

TEST_F(PlayerTest, AnOwnedCardIsRewardedAsADuplicate)
{
    EXPECT_EQ(Player::GetCardReward(4), (Reward{RewardCategory::Card, 4, 1}));
    GiveCard(4)->StackCount = 3;
    EXPECT_EQ(Player::GetCardReward(4), (Reward{RewardCategory::DuplicateCard, 4, 1}));
    Player::Data->Inventory.DuplicateCards[4] = 1;
    EXPECT_EQ(Player::GetCardReward(4), (Reward{RewardCategory::DuplicateCard, 4, 0}));
}

TEST_F(PlayerTest, CommonAndOwnedStampsCanBeUsed)
{
    FillTable<StampMaster>(
        {{.Id = 3, .Category = StampCategory::Rare}, {.Id = 2, .Category = StampCategory::Rare}, {.Id = 1}});
    Player::Data->Inventory.Stamps = {3};
    Player::Data->FavoriteStamps = {1, 99, 3};
    EXPECT_THAT(Player::GetStamps(), ElementsAre(StampMaster::Get(3), StampMaster::Get(1)));
    EXPECT_THAT(Player::GetFavoriteStamps(), ElementsAre(StampMaster::Get(1), StampMaster::Get(3)));
}

TEST_F(PlayerTest, DefaultSoundsReplaceTheSoundsOfAnExpiredPack)
{
    FillTable<LiveSEPackMaster>(
        {Running(LiveSEPackMaster{.Id = 1}), Running(LiveSEPackMaster{.Id = 2}), Ended(LiveSEPackMaster{.Id = 3})});
    std::vector<LiveSEMaster> sounds;
    for (const int pack : {3, 2, 1}) {
        for (int category = 1; category <= 7; ++category)
            sounds.push_back(
                {.Id = pack * 10 + category, .LiveSEPackMasterPrimaryKey = pack, .Category = LiveSECategory{category}});
    }
    FillTable(sounds);

    OrderedMap<LiveSECategory, int> chosen{{LiveSECategory::Tap1, 31}, {LiveSECategory::Tap2, 22}};
    EXPECT_TRUE(Player::ValidateAvailableLivSEs(chosen));
    EXPECT_THAT(chosen.Values(), ElementsAre(22, 11, 13, 14, 15, 16, 17));
    EXPECT_FALSE(Player::ValidateAvailableLivSEs(chosen));
}

TEST_F(PlayerTest, EverySetListSlotNeedsAnAvailableSong)
{
    FillTable<MusicMaster>({Running(MusicMaster{.Id = 1}), Ended(MusicMaster{.Id = 2})});
    EXPECT_TRUE((DJBoothMedley{.MusicIds = {1, 1}}.IsValidMedley()));
    for (const std::vector<int>& ids : {std::vector<int>{}, {1, 0}, {1, 2}, {1, 99}})
        EXPECT_FALSE(DJBoothMedley{.MusicIds = ids}.IsValidMedley());
    EXPECT_THAT(DJBoothMedley::Create("New", {}, false, 1).MusicIds, ElementsAre(0, 0, 0, 0));
}

TEST_F(PlayerTest, AQuestMapIsNewWhileBlocksAndPlaysRemain)
{
    FillTable<QuestBlockMaster>({{.Id = 1, .MapPrimaryKey = 1, .Order = 2}, {.Id = 2, .MapPrimaryKey = 2, .Order = 9}});
    EXPECT_TRUE((QuestMapStatus{.Id = 1, .PlayableCount = 1, .ClearedOrder = 1}.IsNew()));
    EXPECT_FALSE((QuestMapStatus{.Id = 1, .PlayableCount = 0, .ClearedOrder = 1}.IsNew()));
    EXPECT_FALSE((QuestMapStatus{.Id = 1, .PlayableCount = 1, .ClearedOrder = 2}.IsNew()));
}

} // namespace
