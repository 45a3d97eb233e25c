#pragma once

#include "features/music/MusicSelectSaveData.h"
#include "features/music/select/IMusicSelectModel.h"
#include "features/music/select/MusicSortType.h"
#include "ui/sorting/SortFilterModel.h"

// The whole song list, as the player has sorted and narrowed it. It shows one difficulty, or all when sorted by level.
class MusicSelectViewModel : public SortFilterModel<ChartItem>, public IMusicSelectModel {
public:
    // A list that feeds a medley remembers a difficulty of its own.
    MusicSelectViewModel(std::shared_ptr<MusicSelectSaveData> saveData, std::vector<ChartItem> items, bool isMedley);

    std::vector<ChartItem> CurrentFilteredData() const override;
    ChartItem GetSelectedChartModel() const override;
    void Select(ChartItem chart) override;
    bool SwitchChartDifficulty(ChartDifficulty difficulty) override;

    MusicSortType SortType() const { return static_cast<MusicSortType>(CurrentSetting().SortType()); }
    MusicSelectDisplayMode DisplayMode() const { return _saveData->DisplayMode; }
    // It is saved with whatever is saved next.
    void ToggleDisplayMode();
    bool IsOwnedOnly() const { return _saveData->IsOwnedOnly; }
    // Both tell the setting anew, for the list changes.
    void SetOwnedOnly(bool isOwnedOnly);
    void UpdateScoreViewType(ScoreViewType type);

private:
    static std::vector<FilterGroup> CreateFilters();
    SortKey KeyOf(const ChartModel& chart, MusicSortType type) const;

    std::shared_ptr<MusicSelectSaveData> _saveData;
    bool _isMedley;
    ScoreViewType _scoreViewType = ScoreViewType::Score;
};
