#pragma once

#include "features/music/MusicSelectSaveData.h"
#include "features/music/select/IMusicSelectModel.h"
#include "features/music/select/MusicSortType.h"
#include "ui/sorting/SortFilterModel.h"

// The list of all songs, sorted and filtered as the player has chosen. It shows the charts of one difficulty, or those
// of all difficulties when they are sorted by level.
class MusicSelectViewModel : public SortFilterModel<ChartItem>, public IMusicSelectModel {
public:
    // With `isMedley`, the songs are chosen for a medley, for which the difficulty is saved separately.
    MusicSelectViewModel(std::shared_ptr<MusicSelectSaveData> saveData, std::vector<ChartItem> items, bool isMedley);

    std::vector<ChartItem> CurrentFilteredData() const override;
    ChartItem GetSelectedChartModel() const override;
    void Select(ChartItem chart) override;
    bool SwitchChartDifficulty(ChartDifficulty difficulty) override;

    MusicSortType SortType() const { return static_cast<MusicSortType>(CurrentSetting().SortType()); }
    MusicSelectDisplayMode DisplayMode() const { return _saveData->DisplayMode; }
    // The new mode is not saved at once, but together with the next change that is saved.
    void ToggleDisplayMode();
    bool IsOwnedOnly() const { return _saveData->IsOwnedOnly; }
    // SetOwnedOnly() and UpdateScoreViewType() emit OnUpdateSetting(), because the list has to be filled again.
    void SetOwnedOnly(bool isOwnedOnly);
    void UpdateScoreViewType(ScoreViewType type);

private:
    static std::vector<FilterGroup> CreateFilters();
    SortKey KeyOf(const ChartModel& chart, MusicSortType type) const;

    std::shared_ptr<MusicSelectSaveData> _saveData;
    bool _isMedley;
    ScoreViewType _scoreViewType = ScoreViewType::Score;
};
