#include "shared/logic/LiveCalculator.h"

#include "master/live/MultiRoomMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/MusicMixMaster.h"
#include "master/testing/FillTable.h"

using namespace Shared::Logic;
using Shared::Objects::ClearRank;
using Charts = LiveCalculator::Charts;

namespace {

const ChartMaster* OnlyChart(float level, int noteCount, ChartDifficulty difficulty = ChartDifficulty::Expert)
{
    FillTable<ChartMaster>({{.Id = 1, .Difficulty = difficulty, .Level = level}});
    FillTable<ChartNoteCountMaster>({{.ChartId = 1, .Section = ChartSectionType::Full, .Count = noteCount}});
    return ChartMaster::Get(1);
}

// If the calculation used double precision or fused multiplication, at least one of these scores would change.
TEST(LiveCalculator, TargetScoresAreExactToThePoint)
{
    EXPECT_EQ(LiveCalculator::GetTargetScore({OnlyChart(12, 500)}), 505670);
    EXPECT_EQ(LiveCalculator::GetTargetScore({OnlyChart(9, 400)}), 488010);
    EXPECT_EQ(LiveCalculator::GetTargetScore({OnlyChart(16.1f, 150)}), 509190);
    EXPECT_EQ(LiveCalculator::GetTargetScore({OnlyChart(12, 0)}), 0);
}

TEST(LiveCalculator, NoteScoresDependOnComboAndJudgement)
{
    for (const auto [combo, score] : {std::pair{20, 1000}, {21, 1010}, {700, 1100}, {701, 1110}, {5000, 1110}})
        EXPECT_EQ(LiveCalculator::GetSingleTapScore(1000.01f, combo, Evaluation::Perfect, 1), score) << combo;
    EXPECT_EQ(LiveCalculator::GetSingleTapScore(963.00006f, 1, Evaluation::Great, 1), 866);
    EXPECT_EQ(LiveCalculator::GetSingleTapScore(1000, 1, Evaluation::Good, 2), 1600);
    EXPECT_EQ(LiveCalculator::GetSingleTapScore(1000, 1, Evaluation::Bad, 1), 0);
    EXPECT_EQ(LiveCalculator::GetSingleTapScore(1000, 1, Evaluation::None, 1), 0);
}

TEST(LiveCalculator, AScoreOnTheBorderGetsTheHigherRank)
{
    int rank = 0;
    for (const int border : {50567, 202268, 353969, 505670, 657371}) {
        EXPECT_EQ(LiveCalculator::GetScoreRank(border - 1, 505670), ScoreRank{rank});
        EXPECT_EQ(LiveCalculator::GetScoreRank(border, 505670), ScoreRank{++rank});
    }
    EXPECT_EQ(LiveCalculator::GetTechnicalScoreRank(999'999), ScoreRank::S);
    EXPECT_EQ(LiveCalculator::GetTechnicalScoreRank(1'000'000), ScoreRank::SS);
}

TEST(LiveCalculator, TheComboForARankIsRoundedInSingleChartsButNotInMedleys)
{
    const ChartMaster* chart = OnlyChart(12, 1234);
    EXPECT_EQ(LiveCalculator::GetComboRank(949, chart), ComboRank::A);
    EXPECT_EQ(LiveCalculator::GetComboRank(950, chart), ComboRank::S);
    EXPECT_EQ(LiveCalculator::GetComboRank(986, Charts{chart}), ComboRank::A);
    EXPECT_EQ(LiveCalculator::GetComboRank(987, Charts{chart}), ComboRank::S);
    EXPECT_EQ(LiveCalculator::GetComboRank(1233, chart), ComboRank::S);
    EXPECT_EQ(LiveCalculator::GetComboRank(1234, chart), ComboRank::SS);
    EXPECT_EQ(LiveCalculator::GetFloatingComboCount(OnlyChart(3, 1234, ChartDifficulty::Easy), 99), 1220);
    EXPECT_EQ(LiveCalculator::GetFloatingComboCount(OnlyChart(3, 1234, ChartDifficulty::None), 99), 0);
}

TEST(LiveCalculator, AMedleyCountsTheNotesOfItsSections)
{
    using enum ChartSectionType;
    const ChartMaster a{.Id = 1, .MusicPrimaryKey = 10, .Difficulty = ChartDifficulty::Hard};
    const ChartMaster b{.Id = 2, .MusicPrimaryKey = 20, .Difficulty = ChartDifficulty::Easy};
    FillTable<ChartNoteCountMaster>({
        {.ChartId = 1, .Section = Begin, .Count = 1},
        {.ChartId = 1, .Section = End, .Count = 2},
        {.ChartId = 2, .Section = Begin, .Count = 10},
        {.ChartId = 2, .Section = Middle, .Count = 20},
        {.ChartId = 2, .Section = End, .Count = 40},
    });
    FillTable<HiddenMusicMixMaster>({{.Id = 5, .TriggerMusicIds = {20, 10}}});
    FillTable<HiddenMusicMixNoteCountMaster>(
        {{.Id = 5, .Order = 1, .Difficulty = ChartDifficulty::Hard, .Count = 700}});

    EXPECT_EQ(LiveCalculator::GetTotalNoteCount({&a, &b}), 41);
    EXPECT_EQ(LiveCalculator::GetTotalNoteCount({&a, &b, &a, &a}), 23);
    EXPECT_EQ(LiveCalculator::GetTotalNoteCount({&b, &a}), 700);
    EXPECT_EQ(LiveCalculator::GetTotalNoteCount({}), 0);
}

TEST(LiveCalculator, ARoomsTargetScoreIsRoundedDownToThousands)
{
    FillTable<MultiRoomMaster>({{.Id = 3, .Multiplier = 1.5f}});
    const Charts charts{OnlyChart(12, 500)};
    EXPECT_EQ(LiveCalculator::CalculateMultiLiveTargetScore(3, {charts, charts}), 1'517'000);
}

TEST(LiveCalculator, TheTechnicalScoreIsAnAveragePerNote)
{
    EXPECT_EQ(LiveCalculator::CalculateTechnicalScore({300, 150, 30, 10, 5, 5}, 500, false), 947000);
    EXPECT_EQ(LiveCalculator::CalculateTechnicalScore({300, 150, 30, 10, 5, 5}, 500, true), 901904);
    EXPECT_EQ(LiveCalculator::CalculateTechnicalScore({3000}, 3000, false), 1'005'000);
    EXPECT_EQ(LiveCalculator::CalculateTechnicalScore({500}, 500, true), 957142);
    EXPECT_EQ(LiveCalculator::CalculateTechnicalScore({}, 0, true), 0);
}

TEST(LiveCalculator, TheClearRankDependsOnHpComboAndJudgements)
{
    EXPECT_EQ(LiveCalculator::CalculateClearRank(0, 10, 10, {10}, false), ClearRank::NotClear);
    EXPECT_EQ(LiveCalculator::CalculateClearRank(1, 9, 10, {9}, true), ClearRank::Normal);
    EXPECT_EQ(LiveCalculator::CalculateClearRank(1, 10, 10, {9, 0, 0, 1}, true), ClearRank::AssistFullCombo);
    EXPECT_EQ(LiveCalculator::CalculateClearRank(1, 10, 10, {8, 0, 1, 1}, false), ClearRank::FullCombo);
    EXPECT_EQ(LiveCalculator::CalculateClearRank(1, 10, 10, {9, 0, 1}, false), ClearRank::GreatFullCombo);
    EXPECT_EQ(LiveCalculator::CalculateClearRank(1, 10, 10, {5, 5}, false), ClearRank::PerfectFullCombo);
}

TEST(LiveCalculator, TheGaugeStaysBetweenEmptyAndFull)
{
    EXPECT_FLOAT_EQ(LiveCalculator::GetGaugeValue(700, 1000), 0.5f);
    EXPECT_EQ(LiveCalculator::GetGaugeValue(1500, 1000), 1);
    EXPECT_EQ(LiveCalculator::GetGaugeValue(0, 0), 0);
}

} // namespace
