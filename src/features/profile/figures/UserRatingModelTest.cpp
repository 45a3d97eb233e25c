#include "features/profile/figures/UserRatingModel.h"

#include "master/music/MusicMaster.h"
#include "net/testing/LoggedInTest.h"

namespace {

using namespace Shared::Objects;
using UserRatingModelTest = LoggedInTest;

TEST_F(UserRatingModelTest, EachClearedSongCountsOnceByItsBestChart)
{
    const auto songs = MusicMaster::Where([](const MusicMaster* music) { return !music->IsLesson(); });
    ClearInfoMap results;
    const auto play = [&](int musicId, ChartDifficulty difficulty, int score, ClearRank rank = ClearRank::Normal) {
        const ClearInfo result{.SoloScore = score, .ClearRank = rank};
        results.insert_or_assign(ChartMaster::Get(musicId, difficulty)->Id, std::make_shared<ClearInfo>(result));
    };
    play(1, ChartDifficulty::Easy, 900000);
    play(songs.at(0)->Id, ChartDifficulty::Easy, 50000);
    play(songs.at(0)->Id, ChartDifficulty::Hard, 50001);
    play(songs.at(1)->Id, ChartDifficulty::Easy, 200000);
    play(songs.at(1)->Id, ChartDifficulty::Hard, 800000, ClearRank::NotClear);
    play(songs.at(2)->Id, ChartDifficulty::Easy, 0);

    using testing::Field;
    EXPECT_THAT(UserRatingModel::ListOf(results),
                testing::ElementsAre(Field(&UserRatingModel::Rating, 4), Field(&UserRatingModel::Rating, 2)));
}

} // namespace
