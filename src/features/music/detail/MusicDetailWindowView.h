#pragma once

#include "features/music/detail/MusicDetailWindowBase.h"

class ChartDifficultySelector;
class ClearRankIcon;
class MovieModeButton;
class MusicDetailFavoriteButton;
class RankIcon;
class ScoreText;

// The panel beside the song list of a single live: the song, its difficulties, and the player's results on the chart.
class MusicDetailWindowView : public MusicDetailWindowBase {
public:
    void OnSelectChart(ChartItem chart) override;

    const Stream<ChartDifficulty>& OnChangeDifficulty() const;
    const Stream<>& OnUpdateFavorite() const;
    Ref<Button> AchieveButton() const { return _achieveButton; }

private:
    void ShowResults(const ChartModel& chart);

    Wired<RankIcon> _scoreRankIcon{this, "_scoreRankIcon"};
    Wired<RankIcon> _comboRankIcon{this, "_comboRankIcon"};
    Wired<ScoreText> _bestScore{this, "_bestScore"};
    Wired<Node> _comboCountPanel{this, "_comboCountPanel"};
    Wired<Label> _bestCombo{this, "_bestCombo"};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<Node[]> _showInClearedObjects{this, "_showInClearedObjects"};
    Wired<Node> _notClearedPanel{this, "_notClearedPanel"};
    Wired<Label> _difficultyLockedText{this, "_difficultyLockedText"};
    Wired<ChartDifficultySelector> _difficultySelector{this, "_difficultySelector"};
    Wired<MusicDetailFavoriteButton> _favoriteButton{this, "_favoriteButton"};
    Wired<MovieModeButton> _movieModeButton{this, "_movieModeButton"};
    Wired<Button> _achieveButton{this, "_achieveButton"};
    Wired<Label> _userRating{this, "_userRating"};
    Wired<Node> _lessonHideObject{this, "_lessonHideObject"};
    Wired<Node[]> _disableInFirstTutorial{this, "_disableInFirstTutorial"};
};
