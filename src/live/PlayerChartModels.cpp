#include "live/ChartModel.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"

using namespace Shared::Objects;
using namespace Shared::Services;

std::map<ChartDifficulty, std::shared_ptr<ChartModel>> Player::GetAllDifficultyChartModels(int musicId)
{
    std::map<ChartDifficulty, std::shared_ptr<ChartModel>> models;
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (chart->MusicPrimaryKey != musicId)
            continue;
        const std::shared_ptr<ClearInfo>* results = Data->ChartClearInfos.Find(chart->Id);
        if (!models.emplace(chart->Difficulty, std::make_shared<ChartModel>(chart, results ? *results : nullptr))
                 .second)
            throw std::runtime_error(fmt::format("Song {} has two {} charts", musicId, EnumName(chart->Difficulty)));
    }
    return models;
}
