#include "live/sound/DJTransitionBuilder.h"

#include "live/sound/LiveTimeline.h"
#include "master/testing/FillTable.h"

namespace {

MusicMixMaster Stretch(int music, float start, float end, float bpm)
{
    return {.MusicPrimaryKey = music,
            .Section = ChartSectionType::Middle,
            .StartTime = start,
            .StartTimeBpm = bpm,
            .EndTime = end,
            .EndTimeBpm = bpm,
            .EnableLongMixStart = true,
            .EnableLongMixEnd = true};
}

std::string KindOf(const DJTransitionBase& transition)
{
    return dynamic_cast<const LongMixDJTransition*>(&transition)     ? "long"
           : dynamic_cast<const EchoCutInDJTransition*>(&transition) ? "echo"
                                                                     : "cut";
}

class DJTransitionTest : public testing::Test {
protected:
    DJTransitionTest() { FillTable<MusicMaster>({{.Id = 1, .OpenKey = 1}, {.Id = 2, .OpenKey = 10}}); }
};

TEST_F(DJTransitionTest, SongsWithSimilarTemposAndKeysOverlapLonger)
{
    // In each case: the id and tempo of the next song, the expected kind of transition, and the position of each song
    // at the start of the transition, in seconds: first the ending song, then the next.
    const std::tuple<int, float, std::string, float, float> cases[]{
        {1, 120, "long", 86, 56},      {2, 120, "long", 88, 58}, {1, 126, "long", 86, 56.190f},
        {1, 130, "long", 88, 58.154f}, {1, 135, "cut", 88, 58},  {1, 110, "cut", 88, 58},
        {1, 144, "echo", 88, 58},      {1, 102, "echo", 88, 58}, {1, 240, "long", 89, 59},
        {1, 60, "long", 86, 56},
    };
    for (const auto& [music, bpm, kind, ending, next] : cases) {
        const auto transition = DJTransitionBuilder::Create(Stretch(1, 30, 90, 120), Stretch(music, 60, 100, bpm));
        EXPECT_EQ(KindOf(*transition), kind) << bpm;
        EXPECT_NEAR(transition->TransitionStartTime(), ending, 0.001f) << bpm;
        EXPECT_NEAR(transition->NextSongCuePoint(), next, 0.001f) << bpm;
    }

    MusicMixMaster abrupt = Stretch(1, 30, 90, 120);
    abrupt.EnableLongMixEnd = false;
    EXPECT_EQ(KindOf(*DJTransitionBuilder::Create(abrupt, Stretch(1, 60, 100, 120))), "echo");
}

TEST_F(DJTransitionTest, MedleySectionsFollowEachOtherWithoutAGap)
{
    const LiveTimeline timeline({{Stretch(1, 30, 90, 120)}, {Stretch(1, 20, 80, 150)}});
    EXPECT_FLOAT_EQ(timeline.Sections()[0].ToClockTime(29), 29);
    EXPECT_FLOAT_EQ(timeline.Sections()[1].ToClockTime(25), 95);
    EXPECT_FLOAT_EQ(timeline.Sections()[1].ToClockTime(19.96f), 89.95f);
    EXPECT_FLOAT_EQ(timeline.TotalLength(), 124);
}

} // namespace
