#pragma once

#include "features/music/detail/MusicDetailWindowBase.h"

class MultiMusicSelectComboRankCell;
class MultiMusicSelectDifficultyCell;
class MultiMusicSelectScoreRankCell;
class MultiTicker;

// The panel beside the song list of a room. It shows the selected song with the player's results. The player can choose
// this song, take a random one, or leave the choice to the others. After that, the panel no longer changes.
class MultiMusicSelectWindowView : public MusicDetailWindowBase {
public:
    void OnSelectChart(ChartItem chart) override;

    void SetSelected();
    bool IsSelected() const { return _isSelected; }
    void HideWaitMessage();
    Ref<Button> RandomButton() const { return _randomButton; }
    // The button that leaves the choice to the other members.
    Ref<Button> DelegationButton() const { return _delegationButton; }

private:
    Wired<Button> _randomButton{this, "_randomButton"};
    Wired<Button> _delegationButton{this, "_delegationButton"};
    Wired<MultiTicker> _awaitingTicker{this, "_awaitingTicker", Optional}; // set by the layout that contains this one
    // These have one cell for each difficulty, from the easiest to the hardest.
    Wired<MultiMusicSelectScoreRankCell[]> _scoreCells{this, "_scoreCells"};
    Wired<MultiMusicSelectComboRankCell[]> _comboCells{this, "_comboCells"};
    Wired<MultiMusicSelectDifficultyCell[]> _difficultyCells{this, "_difficultyCells"};
    bool _isSelected = false;
};
