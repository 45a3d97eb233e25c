#include "features/club/guestbook/ScoreLogModel.h"

#include "master/music/ChartMaster.h"

const EnumTable& DescribeEnum(ScoreLogSortType)
{
    using enum ScoreLogSortType;
    static const EnumTable table{
        {RegisterDate, "RegisterDate", "記入順"},
        {Score, "Score", "Score順"},
    };
    return table;
}

namespace {

std::vector<int> MusicIdsOf(const ScoreLogModel::Log& log)
{
    std::vector<int> ids;
    for (const int chartId : log.ChartIds)
        ids.push_back(ChartMaster::Get(chartId)->MusicPrimaryKey);
    return ids;
}

} // namespace

std::vector<std::shared_ptr<ScoreLogModel>> ScoreLogModel::PagesOf(std::vector<Log> logs)
{
    for (Log& log : logs)
        std::erase_if(log.ChartIds, [](int chartId) { return !ChartMaster::GetOrDefault(chartId); });
    std::erase_if(logs, [](const Log& log) { return log.ChartIds.empty(); });
    std::ranges::stable_sort(logs, std::greater(), &Log::CreatedAt);

    OrderedMap<std::vector<int>, std::vector<Log>> logsBySongs;
    for (Log& log : logs)
        logsBySongs[MusicIdsOf(log)].push_back(std::move(log));
    std::vector<std::shared_ptr<ScoreLogModel>> pages;
    for (const auto& [songs, ofThese] : logsBySongs)
        pages.push_back(std::make_shared<ScoreLogModel>(ofThese));
    return pages;
}

ScoreLogModel::ScoreLogModel(std::vector<Log> logs) : Title(logs.front().SetlistTitle), _logs(std::move(logs))
{
    for (const int chartId : _logs.front().ChartIds)
        Musics.push_back(ChartMaster::Get(chartId)->Music());
}

auto ScoreLogModel::GetLogs(ScoreLogSortType sortType, ScoreViewType viewType) const -> std::vector<Log>
{
    std::vector<Log> logs = _logs;
    if (sortType == ScoreLogSortType::Score)
        std::ranges::stable_sort(logs, std::greater(), [viewType](const Log& log) {
            return log.ClearInfo ? log.ClearInfo->GetScore(viewType) : 0;
        });
    return logs;
}

void ScoreLogModel::RemoveLog(std::int64_t id)
{
    std::erase_if(_logs, [id](const Log& log) { return log.Id == id; });
}
