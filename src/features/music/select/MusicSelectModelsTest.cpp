#include "engine/testing/EngineTest.h"
#include "features/music/select/MusicSelectFilteredModel.h"
#include "features/music/select/MusicSelectViewModel.h"
#include "features/music/select/MusicSpectrumView.h"
#include "features/music/select/OfferedCharts.h"
#include "features/music/widgets/DifficultySelectModel.h"
#include "master/testing/MadeUpSongs.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

namespace {

using enum ChartDifficulty;
using Shared::Objects::ClearInfo;
using Shared::Objects::ClearRank;
using Ids = std::vector<int>;

class MusicSelectModelsTest : public EngineTest {
protected:
    MusicSelectModelsTest()
    {
        UsePackedTables();
        SampleWorld::StartPlayer();
        FillSongTables({{.Id = 1, .Levels = {1, 0, 0, 0}},
                        {.Id = 2, .Levels = {6, 12, 17, 22}, .Bpm = 174},
                        {.Id = 3, .Levels = {4, 9, 14, 0}, .Category = MusicCategory::Cover, .UnitId = 5},
                        {.Id = 4, .Levels = {0, 11, 0, 25}, .CanFairUse = false},
                        {.Id = 5, .Levels = {}}});
    }

    static void Clear(int chartId, ClearInfo results)
    {
        Player::Data->ChartClearInfos.insert_or_assign(chartId, std::make_shared<ClearInfo>(results));
    }

    static Ids IdsOf(const std::vector<ChartItem>& items)
    {
        Ids ids;
        for (const ChartItem& item : items)
            ids.push_back(item->Master->Id);
        return ids;
    }

    // Returns a new list with the saved settings, as when the player opens the screen again.
    static std::unique_ptr<MusicSelectViewModel> LoadList(bool isMedley = false)
    {
        return std::make_unique<MusicSelectViewModel>(
            std::make_shared<MusicSelectSaveData>(MusicSelectSaveData::Load()), OfferedCharts({}), isMedley);
    }

    static ChartItem ItemOf(const MusicSelectViewModel& list, int chartId)
    {
        return *std::ranges::find(list.AllData(), chartId, [](const ChartItem& item) { return item->Master->Id; });
    }
};

TEST_F(MusicSelectModelsTest, EachModeOffersItsOwnSongs)
{
    EXPECT_EQ(IdsOf(OfferedCharts({})), (Ids{11, 21, 22, 23, 24, 31, 32, 33, 42, 44}));
    EXPECT_EQ(IdsOf(OfferedCharts({.ShowLesson = false, .IsForceFairUseOnly = true})),
              (Ids{21, 22, 23, 24, 31, 32, 33}));

    const auto forSimulator = OfferedCharts({.Mode = MusicSelectMode::DJSimulator});
    EXPECT_EQ(IdsOf(forSimulator), (Ids{11, 0}));
    EXPECT_EQ(forSimulator.back()->Master->Music()->Id, 5);
}

TEST_F(MusicSelectModelsTest, ChartsAreSortedAndFilteredAsChosen)
{
    Clear(21, {.Score = 1, .ClearCount = 3, .SoloScore = 500, .ClearRank = ClearRank::AssistFullCombo});
    Clear(31, {.Score = 1, .ClearCount = 9, .SoloScore = 100, .ClearRank = ClearRank::Normal, .TechnicalScore = 7});
    Player::UpdateMusicFavoriteDeck(3, {false, false, true, false});
    const auto list = LoadList();
    EXPECT_EQ(IdsOf(list->CurrentFilteredData()), (Ids{31, 21, 11}));

    using enum MusicSortType;
    const struct {
        MusicSortType sort;
        std::vector<std::set<int>> filters;
        Ids expected;
    } cases[] = {
        {Level, {}, {44, 24, 23, 33, 22, 42, 32, 21, 31, 11}},
        {ArtistName, {}, {31, 11, 21}}, // by the strokes of the band's name: 藍 (31) has 18, 零 (11, 21) has 13
        {BPM, {}, {21, 11, 31}},
        {BestScore, {}, {21, 31, 11}},
        {ClearCount, {}, {31, 21, 11}},
        {ScoreRank, {}, {21, 31, 11}},
        {ReleaseDate, {{2}}, {31}},
        {ReleaseDate, {{0}, {1}}, {21, 11}},
        {ReleaseDate, {{0}, {0}, {3}}, {21}},
        {ReleaseDate, {{0}, {0}, {0}, {3}}, {31}},
    };
    for (const auto& [sort, filters, expected] : cases) {
        list->UpdateSetting({std::to_underlying(sort), SortDirection::Descending, filters});
        EXPECT_EQ(IdsOf(list->CurrentFilteredData()), expected) << EnumName(sort) << filters.size();
    }

    list->UpdateSetting({std::to_underlying(BestScore), SortDirection::Descending, {}});
    list->UpdateScoreViewType(ScoreViewType::TechnicalScore);
    EXPECT_EQ(IdsOf(list->CurrentFilteredData()), (Ids{31, 11, 21}));
    list->SetOwnedOnly(true);
    EXPECT_EQ(IdsOf(list->CurrentFilteredData()), (Ids{11, 21}));
}

TEST_F(MusicSelectModelsTest, SingleSongsAndMedleysRememberSeparateDifficulties)
{
    const auto medley = LoadList(true);
    medley->Select(ItemOf(*medley, 24));
    EXPECT_EQ(LoadList()->GetSelectedChartModel()->Master->Id, 21);

    const auto single = LoadList();
    single->Select(ItemOf(*single, 33));
    EXPECT_FALSE(single->SwitchChartDifficulty(Expert));
    EXPECT_EQ(LoadList(true)->GetSelectedChartModel()->Master->Id, 33);
}

TEST_F(MusicSelectModelsTest, ADifficultyHiddenByTheFilterCannotBeChosen)
{
    Clear(22, {.ClearRank = ClearRank::Normal});
    const auto list = LoadList();
    list->UpdateSetting({0, SortDirection::Descending, {{0}, {0}, {1}}});
    list->Select(ItemOf(*list, 21));
    EXPECT_FALSE(list->SwitchChartDifficulty(Normal));
    EXPECT_TRUE(list->SwitchChartDifficulty(Hard));
    EXPECT_EQ(IdsOf(LoadList()->CurrentFilteredData()), (Ids{33, 23}));
}

TEST_F(MusicSelectModelsTest, ASongListShowsOnlyTheChosenDifficulty)
{
    MusicSelectFilteredModel list({4, 3}, Normal);
    EXPECT_EQ(IdsOf(list.CurrentFilteredData()), (Ids{32, 42}));
    EXPECT_FALSE(list.SwitchChartDifficulty(Expert));
    EXPECT_TRUE(list.SwitchChartDifficulty(Easy));
    EXPECT_EQ(IdsOf(list.CurrentFilteredData()), Ids{31});

    MusicSelectFilteredModel empty({5, 99}, Easy);
    EXPECT_FALSE(empty.GetSelectedChartModel() || empty.SwitchChartDifficulty(Hard));
    EXPECT_TRUE(empty.CurrentFilteredData().empty());
}

TEST_F(MusicSelectModelsTest, ALockedOrMissingChartIsNeverSelected)
{
    const struct {
        int musicId;
        ChartDifficulty start, wanted;
        int chartAtStart, chartAfterwards;
        bool isGranted;
    } cases[] = {
        {2, Expert, Easy, 23, 21, true},  {2, Normal, Expert, 22, 23, false}, {3, Easy, Expert, 31, 33, false},
        {4, Easy, Expert, 42, 42, false}, {4, Normal, None, 42, 42, false},
    };
    for (const auto& [musicId, start, wanted, chartAtStart, chartAfterwards, isGranted] : cases) {
        DifficultySelectModel model(musicId, start);
        EXPECT_EQ(model.ChartModel()->Master->Id, chartAtStart);
        EXPECT_EQ(model.ChangeChartDifficulty(wanted), isGranted) << chartAtStart;
        EXPECT_EQ(model.ChartModel()->Master->Id, chartAfterwards);
    }
}

TEST_F(MusicSelectModelsTest, SpectrumBarsForHigherFrequenciesCoverWiderRanges)
{
    std::array<float, 3> bars{};
    MusicSpectrumView::SplitBandsOnLogScale(std::array<float, 9>{1, 3, 5, 7, 9, 11, 13, 15, 17}, bars);
    EXPECT_EQ(bars, (std::array<float, 3>{2, 5, 12}));
}

} // namespace
