#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "features/music/select/IMusicSelectModel.h"
#include "ui/buttons/HoldButton.h"

namespace Engine {
class ClipPlayer;
}
class AllDifficultyView;
class ClearInfoView;
class ClearRankStarsIcon;
class LoopText;
class MusicCategoryLabel;
struct MusicMaster;
class ScoreViewTypeContainer;

// One song in any view of the song list.
class MusicSelectCell : public Component {
public:
    // Null before the first UpdateData.
    const ChartItem& Model() const { return _model; }
    Ref<HoldButton> GetButton() const { return _selectButton; }

    // Shows this item. The cell looks unselected until StartSelectAnimation() is called.
    void UpdateData(ChartItem model);
    void StartSelectAnimation(bool isPlayingZoomAnimation);
    void StopSelectAnimation();

private:
    void ShowChosen(bool isChosen);

    Wired<TextureImage> _jacketImage{this, "_jacketImage"};
    WiredList<Graphic> _difficultyTinted{this, "_difficultyTinted"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<LoopText> _unitName{this, "_unitName", Optional};
    Wired<HoldButton> _selectButton{this, "_selectButton"};
    Wired<ClearInfoView> _clearInfoView{this, "_clearInfoView"};
    Wired<ClearRankStarsIcon> _starsIcon{this, "_starsIcon", Optional};
    Wired<MusicCategoryLabel> _categoryLabel{this, "_categoryLabel"};
    Wired<AllDifficultyView> _allDifficultyView{this, "_allDifficultyView", Optional};
    Wired<Node> _favoriteIcon{this, "_favoriteIcon"};
    Wired<Node> _notOwnedIcon{this, "_notOwnedIcon"};
    Wired<Label> _bpmText{this, "_bpmText", Optional};
    // Shown only while this song is the chosen one: the cursor, and the moving bars which say that its preview is
    // playing.
    Wired<Node[]> _chosenObjects{this, "_chosenObjects"};
    Wired<ClipPlayer> _zoomAnimation{this, "_zoomAnimation", Optional};
    // Says whether the cell shows the rank of the score or of the technical score. If null, the cell shows the rank of
    // the score.
    Wired<ScoreViewTypeContainer> _scoreViewType{this, "_scoreViewType", Optional};

    ChartItem _model;
    const MusicMaster* _music = nullptr;
    bool _isChosen = false;
};
