#include "master/episodes/ChapterMasters.h"
#include "master/episodes/EpisodeMaster.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IEpisodeService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;
using testing::IsEmpty;

class EpisodeServiceTest : public ServiceTest {
protected:
    EpisodeResponse Read(EpisodeCategory category, int id)
    {
        return _player.Call(IEpisodeService::ReadEpisodeAsync, category, id, false, 12);
    }
    ApiStatusCode StatusOf(EpisodeCategory category, int id)
    {
        return _player.StatusOf(IEpisodeService::ReadEpisodeAsync, category, id, true, 0);
    }

    TestDevice _player = NewPlayer();
};

TEST_F(EpisodeServiceTest, OnlyTheFirstReadingGivesRewards)
{
    constexpr int First = 120001;
    const EpisodeResponse first = Read(EpisodeCategory::Unit, First);
    EXPECT_EQ(first.Episode->Status, EpisodeStatus::ReadCompleted);
    EXPECT_EQ(first.ShowRewards.size(), EpisodeMaster::Get({EpisodeCategory::Unit, First})->Rewards().size());
    EXPECT_FALSE(first.Inventory->Stocks.empty());

    const EpisodeResponse again = Read(EpisodeCategory::Unit, First);
    EXPECT_THAT(again.ShowRewards, IsEmpty());
    EXPECT_FALSE(again.Inventory);
    EXPECT_EQ(std::ranges::count(RecordOf(1)->Episodes, First, &Episode::Id), 1);
}

TEST_F(EpisodeServiceTest, ATownTalkGivesItsBandsExperienceOnlyOnce)
{
    constexpr int RadioAlone = 6;
    const EpisodeResponse heard = Read(EpisodeCategory::Map, RadioAlone);
    EXPECT_THAT(heard.Units.Keys(), ElementsAre(1));
    EXPECT_GT(heard.Units.at(1).Exp, 0);
    EXPECT_GT(heard.ModifiedUserLevel->Exp, 0);

    EXPECT_TRUE(Read(EpisodeCategory::Map, RadioAlone).Units.empty());
    EXPECT_EQ(RecordOf(1)->UnitLevels.at(1).Exp, heard.Units.at(1).Exp);
}

TEST_F(EpisodeServiceTest, LockedEpisodesCannotBeRead)
{
    EXPECT_EQ(StatusOf(EpisodeCategory::Unit, 1), ApiStatusCode::BadRequest);
    // This episode opens when its band has reached the second level.
    EXPECT_EQ(StatusOf(EpisodeCategory::Unit, 120003), ApiStatusCode::ConditionNotSatisfied);
    // The episode of a card that the player does not own.
    EXPECT_EQ(StatusOf(EpisodeCategory::Card, 114001), ApiStatusCode::ConditionNotSatisfied);
}

} // namespace
} // namespace Server
