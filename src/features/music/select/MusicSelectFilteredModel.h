#pragma once

#include "features/music/select/IMusicSelectModel.h"

// A song list that offers only the given songs, one difficulty at a time. The player's choice is not saved.
class MusicSelectFilteredModel : public IMusicSelectModel {
public:
    MusicSelectFilteredModel(const std::vector<int>& musicIds, ChartDifficulty difficulty);

    std::vector<ChartItem> CurrentFilteredData() const override;
    ChartItem GetSelectedChartModel() const override { return _currentModel; }
    void Select(ChartItem chart) override { _currentModel = std::move(chart); }
    bool SwitchChartDifficulty(ChartDifficulty difficulty) override;

private:
    std::vector<ChartItem> _models;
    ChartItem _currentModel;
};
