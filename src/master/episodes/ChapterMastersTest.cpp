#include "master/episodes/ChapterMasters.h"

#include "master/characters/CharacterRankRewardMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace IChapterSelectableEpisodeMasterExtensions;
using namespace SampleWorld;
using Shared::Objects::Reward;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

namespace {

class ChapterMastersTest : public testing::Test {
protected:
    ChapterMastersTest()
    {
        StopClock();
        StartPlayer();
    }
};

TEST_F(ChapterMastersTest, OnlyACharactersStoryBeginsWithAPrologue)
{
    const auto describe = [](const auto& row) {
        const IChapterSelectableEpisodeMaster chapter = &row;
        return chapter.GetTextChapterNumber() + (chapter.IsFirstChapter() ? ", first" : "");
    };
    EXPECT_EQ(describe(CharacterEpisodeMaster{.ChapterNumber = 0}), "Prologue, first");
    EXPECT_EQ(describe(CharacterEpisodeMaster{.ChapterNumber = 1}), "Episode No.1");
    EXPECT_EQ(describe(UnitEpisodeMaster{.ChapterNumber = 0}), "第0話");
    EXPECT_EQ(describe(EventEpisodeMaster{.ChapterNumber = 1}), "第1話, first");
}

TEST_F(ChapterMastersTest, AnUnlockedChapterIsNewUntilRead)
{
    FillTable<ConditionMaster>({{.Id = 1, .Category = ConditionCategory::EventPoint, .Value = {0, 500}}});
    FillTable<EpisodeMaster>({
        Ended(EpisodeMaster{.Category = EpisodeCategory::Event, .Id = 1}),
        Running(EpisodeMaster{.Category = EpisodeCategory::Event, .Id = 2, .ConditionsPrimaryKey = {1}}),
    });
    FillTable<EventEpisodeMaster>(
        {{.Id = 1, .EventPrimaryKey = 5}, {.Id = 3, .EventPrimaryKey = 404}, {.Id = 2, .EventPrimaryKey = 5}});
    const auto chapters = EventMaster{.Id = 5}.GetEpisodes();

    EXPECT_TRUE(HasNewEpisode(chapters));
    EXPECT_TRUE(HasNewEpisode(chapters, 500));
    EXPECT_FALSE(HasNewEpisode(chapters, 499));
    Player::Data->Episodes = {{EpisodeCategory::Event, 2, Shared::Objects::EpisodeStatus::ReadCompleted}};
    EXPECT_FALSE(HasNewEpisode(chapters));

    EXPECT_FALSE(EventMaster{.Id = 6}.HasEpisode());
    EXPECT_THROW(IsAvailable(EventEpisodeMaster::Get(3)), MasterNotFoundError);
}

TEST_F(ChapterMastersTest, ChaptersAreFilteredBySeasonAndUnit)
{
    FillTable<UnitEpisodeMaster>({
        {.Id = 1, .Season = 2, .UnitPrimaryKey = 404},
        {.Id = 2, .Season = 1, .UnitPrimaryKey = 2},
        {.Id = 3, .Season = 2, .UnitPrimaryKey = 1},
    });
    EXPECT_THAT(UnitEpisodeMaster::GetList(2, 1), ElementsAre(UnitEpisodeMaster::Get(3)));
}

TEST_F(ChapterMastersTest, RankRewardsIncludeTheEpisodesThatTheRankUnlocks)
{
    const auto row = [](int id, int character, int rank) {
        return CharacterRankRewardMaster{.Id = id,
                                         .CharacterId = character,
                                         .CharacterRank = rank,
                                         .Category = RewardCategory::Stock,
                                         .RewardId = id,
                                         .Amount = 2};
    };
    const auto episode = [](int id, std::vector<int> conditions) {
        return EpisodeMaster{.Category = EpisodeCategory::Character, .Id = id, .ConditionsPrimaryKey = conditions};
    };
    FillTable<CharacterRankRewardMaster>({Running(row(1, 1, 90)), Running(row(2, 0, 20)), Running(row(3, 2, 20)),
                                          Ended(row(4, 1, 20)), Running(row(5, 1, 10))});
    FillTable<ConditionMaster>({{.Id = 1}, {.Id = 2, .Category = ConditionCategory::CharacterRank, .Value = {1, 20}}});
    FillTable<EpisodeMaster>(
        {Running(episode(11, {1})), Running(episode(12, {1, 2})), Ended(episode(13, {2})), Running(episode(21, {2}))});
    FillTable<CharacterEpisodeMaster>({{.Id = 11, .CharacterId = 1},
                                       {.Id = 12, .CharacterId = 1},
                                       {.Id = 13, .CharacterId = 1},
                                       {.Id = 21, .CharacterId = 2}});
    const auto stock = [](int id) { return Reward{RewardCategory::Stock, id, 2}; };
    const Reward story{.Category = RewardCategory::Episode, .Id = 12, .EpisodeCategory = EpisodeCategory::Character};

    EXPECT_EQ(CharacterEpisodeMaster::GetValidList().size(), 3u);
    EXPECT_THAT(CharacterRankRewardMaster::GetList(1),
                ElementsAre(Pair(10, stock(5)), Pair(20, stock(2)), Pair(20, story), Pair(90, stock(1))));

    FillCardTables();
    const auto card = GiveCard(3);
    card->Affection = 100;
    card->Level.Value += 20 - Player::GetCharacterRank(1);
    EXPECT_THAT(CharacterRankRewardMaster::GetRankUpRewards(1, 10), ElementsAre(stock(2), story));
    EXPECT_THAT(CharacterRankRewardMaster::GetRankUpRewards(1, 20), IsEmpty());
}

} // namespace
