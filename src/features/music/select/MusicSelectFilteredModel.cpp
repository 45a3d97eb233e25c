#include "features/music/select/MusicSelectFilteredModel.h"

#include "master/music/ChartMaster.h"
#include "shared/Player.h"

MusicSelectFilteredModel::MusicSelectFilteredModel(const std::vector<int>& musicIds, ChartDifficulty difficulty)
{
    for (const ChartMaster* chart : ChartMaster::GetList()) {
        if (std::ranges::count(musicIds, chart->MusicPrimaryKey) == 0 || !chart->Music()->IsValidTerm())
            continue;
        _models.push_back(std::make_shared<ChartModel>(chart, Player::FindClearInfo(chart->Id)));
        if (!_currentModel && chart->Difficulty == difficulty)
            _currentModel = _models.back();
    }
    if (!_currentModel && !_models.empty())
        _currentModel = _models.front();
}

std::vector<ChartItem> MusicSelectFilteredModel::CurrentFilteredData() const
{
    std::vector<ChartItem> items = _models;
    std::erase_if(
        items, [this](const ChartItem& item) { return item->Master->Difficulty != _currentModel->Master->Difficulty; });
    return items;
}

bool MusicSelectFilteredModel::SwitchChartDifficulty(ChartDifficulty difficulty)
{
    const ChartItem sibling = FindSibling(_models, _currentModel, difficulty);
    if (sibling)
        _currentModel = sibling;
    return sibling != nullptr;
}
