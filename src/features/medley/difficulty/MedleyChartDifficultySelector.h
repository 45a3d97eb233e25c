#pragma once

#include "features/music/select/MusicPreview.h"
#include "shared/logic/LiveTypes.h"

namespace Engine {
class Button;
}
class ChartDifficultySelector;
class ChartModel;
class ClearInfoView;
class ClearRankStarsIcon;
class DifficultySelectModel;
class LoopText;
class MedleyChartView;

// The difficulties of a medley: one for all songs, or song by song. With a single song there is only the latter.
class MedleyChartDifficultySelector : public Component {
public:
    using Models = std::vector<std::shared_ptr<DifficultySelectModel>>;

    // Once. The models change in place. `isForceShow` also offers songs that are not out yet.
    void Initialize(Models models, bool isForceShow);
    // In the order of the medley.
    std::vector<std::shared_ptr<ChartModel>> CurrentSelectModels() const;
    // For a choice that has been sent.
    void DisableChange();

    // Of the song that is chosen; at first that is the first one.
    Task<> PlayPreviewAsync();
    void CancelPreview() { _preview.Cancel(); }

private:
    bool IsMedley() const { return _models.size() > 1; }
    void ChangeDifficulty(ChartDifficulty difficulty);
    void ChangeAll(ChartDifficulty difficulty);
    void ChangeCurrent(ChartDifficulty difficulty);
    void SaveDifficulty(ChartDifficulty difficulty) const;
    void SelectSong(std::size_t place);
    void Refresh();

    Wired<MedleyChartView[]> _chartViews{this, "_chartViews"};
    Wired<Button[]> _toggleModeButtons{this, "_toggleModeButtons"};
    Wired<Node> _allModePanel{this, "_allModePanel"};
    Wired<Node> _singleModePanel{this, "_singleModePanel"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<ClearRankStarsIcon> _stars{this, "_stars"};
    Wired<ClearInfoView> _clearInfoView{this, "_clearInfoView"};
    Wired<ChartDifficultySelector> _selector{this, "_selector"};

    Models _models;
    std::size_t _current = 0;
    bool _isForceShow = false;
    bool _isAllMode = false;
    bool _isDisabled = false;
    MusicPreview _preview;
};
