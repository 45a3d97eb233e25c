#pragma once

#include "live/ChartModel.h"

#include <map>

// The choice of one song's difficulty, which never rests on a chart that is missing or locked.
class DifficultySelectModel {
public:
    // When the default cannot be played it begins on Hard, else on the hardest chart that can.
    DifficultySelectModel(int musicId, ChartDifficulty defaultDifficulty);

    // Throws for a song without charts.
    std::shared_ptr<::ChartModel> ChartModel() const { return _models.at(_currentDifficulty); }
    bool IsUnlocked(ChartDifficulty difficulty) const;
    // Takes the nearest difficulty on the way back to the present one, and tells whether that is the wanted one.
    bool ChangeChartDifficulty(ChartDifficulty wanted);

private:
    std::map<ChartDifficulty, std::shared_ptr<::ChartModel>> _models;
    ChartDifficulty _currentDifficulty;
};
