#pragma once

#include "live/ChartModel.h"

#include <map>

// The chosen difficulty of one song. The player cannot choose a chart that is missing or locked.
class DifficultySelectModel {
public:
    // Begins on `defaultDifficulty`. If that chart is locked or missing, it begins on Hard, or else on the hardest
    // chart that is unlocked. If all charts are locked, it begins on the easiest.
    DifficultySelectModel(int musicId, ChartDifficulty defaultDifficulty);

    // The chart of the chosen difficulty. Throws for a song without charts.
    std::shared_ptr<::ChartModel> ChartModel() const { return _models.at(_currentDifficulty); }
    bool IsUnlocked(ChartDifficulty difficulty) const;
    // Chooses the wanted difficulty. If that chart is locked or missing, goes back step by step towards the current
    // difficulty, and chooses the first chart that is unlocked. Returns whether the wanted chart can be played.
    bool ChangeChartDifficulty(ChartDifficulty wanted);

private:
    std::map<ChartDifficulty, std::shared_ptr<::ChartModel>> _models;
    ChartDifficulty _currentDifficulty;
};
