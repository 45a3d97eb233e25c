#include "features/club/guestbook/ScoreLogModel.h"

#include "master/testing/FillTable.h"

using Shared::Objects::ClearInfo;
using Shared::Services::DJBoothScoreLog;
using testing::ElementsAre;

namespace {

DJBoothScoreLog Entry(std::int64_t id, std::vector<int> chartIds, int day)
{
    return {.SetlistTitle = std::to_string(id), .ChartIds = std::move(chartIds), .CreatedAt = {2026, 1, day}, .Id = id};
}

std::vector<std::int64_t> Ids(const std::vector<DJBoothScoreLog>& logs)
{
    std::vector<std::int64_t> ids;
    for (const DJBoothScoreLog& log : logs)
        ids.push_back(log.Id);
    return ids;
}

TEST(ScoreLogModelTest, EntriesShareAPageIfTheirSongsAndSongOrderAreTheSame)
{
    UsePackedTables();
    const int first = 1100011, firstHard = 1100013, second = 1400011;
    const auto pages = ScoreLogModel::PagesOf({Entry(1, {first, second}, 1), Entry(2, {second, first}, 2),
                                               Entry(3, {firstHard, 999, second}, 3), Entry(4, {999}, 4)});
    ASSERT_EQ(pages.size(), 2);
    EXPECT_EQ(pages[0]->Title, "3");
    EXPECT_THAT(Ids(pages[0]->GetLogs(ScoreLogSortType::RegisterDate, {})), ElementsAre(3, 1));
    pages[1]->RemoveLog(2);
    EXPECT_TRUE(pages[1]->GetLogs({}, {}).empty());
    EXPECT_EQ(pages[1]->Musics.size(), 2);
}

TEST(ScoreLogModelTest, SortingByScoreUsesTechnicalScoresWhileTheyAreShown)
{
    UsePackedTables();
    const auto withResult = [](std::int64_t id, int solo, int technical) {
        DJBoothScoreLog log = Entry(id, {1100011}, 1);
        log.ClearInfo = std::make_shared<ClearInfo>(ClearInfo{.SoloScore = solo, .TechnicalScore = technical});
        return log;
    };
    const ScoreLogModel page({withResult(1, 10, 30), Entry(2, {1100011}, 1), withResult(3, 20, 5)});
    EXPECT_THAT(Ids(page.GetLogs(ScoreLogSortType::Score, ScoreViewType::Score)), ElementsAre(3, 1, 2));
    EXPECT_THAT(Ids(page.GetLogs(ScoreLogSortType::Score, ScoreViewType::TechnicalScore)), ElementsAre(1, 3, 2));
}

} // namespace
