#include "shared/objects/ChartData.h"

#include "core/Serializer.h"
#include "master/music/MusicMixMaster.h"

using namespace Shared::Objects;
using enum NoteType;
using testing::ElementsAre;

namespace {

// Returns a chart with these notes. DeepCopy() writes and reads the chart, so its notes are linked to each other as
// after reading a file.
ChartData Read(std::vector<NoteData> notes)
{
    ChartData chart;
    chart.NoteDataList = std::move(notes);
    return DeepCopy(chart);
}

std::vector<int> IdsIn(const ChartData& chart, ChartSectionType section, float start, float end)
{
    const MusicMixMaster mix{
        .Section = section, .StartTime = start, .StartTimeBpm = 120, .EndTime = end, .EndTimeBpm = 120};
    std::vector<int> ids;
    for (const NoteData* note : chart.GetSectionNotes(&mix))
        ids.push_back(note->Id);
    return ids;
}

TEST(ChartData, TheNotesOfACopiedChartLinkToNotesOfTheCopy)
{
    const ChartData original = Read({{.Type = LongStart, .NextId = 2}, {.Type = Tap1}, {.Type = LongEnd}});
    ChartData copy;
    copy = original;
    for (const ChartData* chart : {&original, &std::as_const(copy)}) {
        const std::vector<NoteData>& notes = chart->NoteDataList;
        EXPECT_EQ(notes[0].Next, &notes[2]);
        EXPECT_EQ(notes[2].Prev, &notes[0]);
        EXPECT_EQ(notes[1].Next, nullptr);
        EXPECT_EQ(notes[2].Id, 2);
    }
}

TEST(ChartData, InvalidLinksBetweenNotesAreRemoved)
{
    const ChartData chart = Read({{.NextId = 1}, {.NextId = 2}, {.NextId = 1}, {.NextId = 3}, {.NextId = 5}});
    std::vector<int> next;
    for (const NoteData& note : chart.NoteDataList)
        next.push_back(note.Next ? note.Next->Id : -1);
    EXPECT_THAT(next, ElementsAre(1, 2, -1, -1, -1));
    EXPECT_EQ(chart.NoteDataList[1].Prev, &chart.NoteDataList[0]);
}

TEST(ChartData, ASectionBeginsAndEndsAnEighthOfABeatEarly)
{
    const ChartData chart = Read({{.Time = 9.9f}, {.Time = 9.9375f}, {.Time = 19.9375f}, {.Time = 19.95f}});
    EXPECT_THAT(IdsIn(chart, ChartSectionType::Middle, 10, 20), ElementsAre(1, 2));
    EXPECT_THAT(IdsIn(chart, ChartSectionType::Full, 0, 5), ElementsAre(0, 1, 2, 3));
}

TEST(ChartData, ASectionOmitsLongNotesThatCrossItsEdge)
{
    const ChartData chart = Read({
        {.Type = LongStart, .Time = 9, .NextId = 1},
        {.Type = LongMiddle, .Time = 11, .NextId = 2},
        {.Type = LongEnd, .Time = 12},
        {.Type = LongStart, .Time = 13, .NextId = 4},
        {.Type = LongMiddle, .Time = 14, .NextId = 5},
        {.Type = LongEnd, .Time = 15},
        {.Type = StopStart, .Time = 19, .NextId = 7},
        {.Type = StopEnd, .Time = 21},
        {.Type = Slide, .Time = 19, .NextId = 9},
        {.Type = Slide, .Time = 21},
        {.Type = Slide, .Time = 18, .NextId = 11},
        {.Type = Slide, .Time = 19, .NextId = 12},
        {.Type = Slide, .Time = 21},
        {.Type = Slide, .Time = 19, .Direction = -1},
    });
    EXPECT_THAT(IdsIn(chart, ChartSectionType::Middle, 10, 20), ElementsAre(3, 4, 5, 10, 11, 13));
}

TEST(ChartData, OnlyMissingSongTimingsGetDefaultValues)
{
    ChartData bare;
    bare.FillEmptyCommonData(100'000);
    EXPECT_FLOAT_EQ(bare.CommonData->FeverTime, 70);
    EXPECT_FLOAT_EQ(bare.CommonData->FeverPrepareTime, 60);
    EXPECT_THAT(*bare.CommonData->ClubItemTriggers, ElementsAre(testing::FloatEq(70), testing::FloatEq(90)));
    EXPECT_THAT(*bare.CommonData->AudienceData, ElementsAre(std::tuple(0.0f, 0)));

    ChartData chart;
    chart.BarLineList = {1.5f, 3};
    chart.CommonData = {.FeverPrepareTime = 5, .ClubItemTriggers = std::vector<float>()};
    chart.FillEmptyCommonData(100'000);
    EXPECT_EQ(chart.CommonData->FeverPrepareTime, 5);
    EXPECT_THAT(*chart.CommonData->ClubItemTriggers, testing::IsEmpty());
    EXPECT_THAT(*chart.CommonData->AudienceData, ElementsAre(std::tuple(1.5f, 0)));
}

TEST(ChartData, AllChartsOfASongShareOneTimingFile)
{
    EXPECT_EQ(ChartData::GetChartPath(12345), "ondemand/chart/chart_00012345");
    EXPECT_EQ(ChartData::GetCommonDataPath(12345), "ondemand/chart/chart_00012340");
}

} // namespace
