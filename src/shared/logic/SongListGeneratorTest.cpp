#include "shared/logic/SongListGenerator.h"

#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"
#include "shared/logic/OpenKeyUtility.h"

namespace {

// Each test starts with four songs of the same key and tempo, by different bands, composers and arrangers.
class SongListGeneratorTest : public testing::Test {
protected:
    static constexpr int PlainSeam = 12 + 23;

    SongListGeneratorTest()
    {
        std::vector<MusicMixMaster> mixes;
        for (const int id : {1, 2, 3, 4}) {
            MusicMaster& song = _songs.emplace_back();
            song.Id = song.UnitPrimaryKey = id;
            song.Composer = song.Arranger = std::to_string(id);
            mixes.push_back(
                {.MusicPrimaryKey = id, .Section = ChartSectionType::Middle, .StartTimeBpm = 100, .EndTimeBpm = 100});
        }
        FillTable<MusicMixMaster>(mixes);
    }

    SongListGenerator::Songs Songs(std::initializer_list<int> ids) const
    {
        SongListGenerator::Songs songs;
        for (const int id : ids)
            songs.push_back(MusicMaster::Get(id));
        return songs;
    }

    void Store() const { FillTable<MusicMaster>(_songs); }

    static int Seam(int from, int to, float nextBpm = 100)
    {
        return SongListGenerator::CalcRating({.MusicPrimaryKey = from, .EndTimeBpm = 100},
                                             {.MusicPrimaryKey = to, .StartTimeBpm = nextBpm});
    }

    std::vector<MusicMaster> _songs;
};

TEST_F(SongListGeneratorTest, MatchingTemposRaiseTheRatingOfATransition)
{
    Store();
    const std::map<int, int> ratings{{100, 23}, {105, 12}, {97, 12}, {110, 0}, {95, 0}, {200, 23},
                                     {190, 0},  {210, 0},  {50, 23}, {45, 0},  {55, 0}};
    for (const auto [bpm, rating] : ratings)
        EXPECT_EQ(Seam(1, 2, static_cast<float>(bpm)), 12 + rating) << bpm;
}

TEST_F(SongListGeneratorTest, ASharedBandOrComposerRaisesTheRatingOnce)
{
    _songs[1].UnitPrimaryKey = 1;
    _songs[2].UnitPrimaryKey = _songs[3].UnitPrimaryKey = 12;
    _songs[2].Composer = _songs[2].Arranger = "1";
    Store();
    EXPECT_EQ(Seam(1, 2), PlainSeam + 5);
    EXPECT_EQ(Seam(1, 3), PlainSeam + 5);
    EXPECT_EQ(Seam(3, 4), PlainSeam);
}

TEST_F(SongListGeneratorTest, SongsAreOrderedByPreferredPositionThenById)
{
    Store();
    EXPECT_EQ(SongListGenerator::CalcRating(Songs({2, 1})), 5 + 5 + PlainSeam);
    EXPECT_EQ(SongListGenerator::CalcRating(Songs({1, 1})), 5 + 5);
    EXPECT_EQ(SongListGenerator::Generate(Songs({3, 1, 4, 2})), Songs({1, 2, 3, 4}));
    EXPECT_EQ(SongListGenerator::Generate(Songs({2, 2, 1, 1})), Songs({1, 2, 1, 2}));

    _songs[0].SectionTrend = ChartSectionType::End;
    _songs[2].SectionTrend = ChartSectionType::Begin;
    Store();
    EXPECT_EQ(SongListGenerator::Generate(Songs({1, 2, 3, 4})), Songs({3, 2, 4, 1}));
}

TEST_F(SongListGeneratorTest, FillingAListKeepsTheGivenSongs)
{
    Store();
    EXPECT_EQ(SongListGenerator::FillSongList(Songs({4, 1}), Songs({1, 2}), 3), Songs({4, 1, 2}));
    EXPECT_EQ(SongListGenerator::FillSongList({}, Songs({3}), 4), Songs({3, 3, 3, 3}));
    EXPECT_EQ(SongListGenerator::FillSongList(Songs({4, 1, 2}), Songs({3}), 2), Songs({4, 1}));
}

TEST(OpenKeyUtilityTest, RatesTheTransitionBetweenTwoMusicalKeys)
{
    for (const auto [from, to, rating] :
         {std::array{5, 3, 12}, {3, 5, 12}, {23, 1, 12}, {1, 23, 0}, {5, 4, 6}, {20, 3, 6}})
        EXPECT_EQ(OpenKeyUtility::CalcRating(from, to), rating) << from << " " << to;
}

} // namespace
