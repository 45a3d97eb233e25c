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

// Lets the player choose the difficulties of a medley, either one for all songs or song by song. Also used for a single
// song.
class MedleyChartDifficultySelector : public Component {
public:
    using Models = std::vector<std::shared_ptr<DifficultySelectModel>>;

    // Call this once. The models store the player's choice. With `isForceShow`, songs that are not released yet can be
    // selected too.
    void Initialize(Models models, bool isForceShow);
    // Returns the chosen chart of each song, in the order of the medley.
    std::vector<std::shared_ptr<ChartModel>> CurrentSelectModels() const;
    // Stops the player from changing the difficulties. Call it when the choice is sent to the server.
    void DisableChange();

    // Plays the preview of the selected song. Until the player selects a song, this is the first one.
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
