#include "features/music/widgets/DifficultySelectModel.h"

#include "shared/Player.h"

DifficultySelectModel::DifficultySelectModel(int musicId, ChartDifficulty defaultDifficulty)
    : _models(Player::GetAllDifficultyChartModels(musicId)),
      _currentDifficulty(_models.empty() ? defaultDifficulty : _models.begin()->first)
{
    using enum ChartDifficulty;
    for (const ChartDifficulty candidate : {defaultDifficulty, Hard, Expert, Normal, Easy}) {
        if (IsUnlocked(candidate)) {
            _currentDifficulty = candidate;
            break;
        }
    }
}

bool DifficultySelectModel::IsUnlocked(ChartDifficulty difficulty) const
{
    const auto chart = _models.find(difficulty);
    return chart != _models.end() && chart->second->IsUnlocked();
}

bool DifficultySelectModel::ChangeChartDifficulty(ChartDifficulty wanted)
{
    const int step = wanted < _currentDifficulty ? 1 : -1;
    ChartDifficulty candidate = wanted;
    while (candidate != _currentDifficulty && !IsUnlocked(candidate))
        candidate = static_cast<ChartDifficulty>(std::to_underlying(candidate) + step);
    _currentDifficulty = candidate;
    return IsUnlocked(wanted);
}
