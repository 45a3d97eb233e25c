#pragma once

#include "engine/text/Label.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/ClearInfo.h"

class ChartModel;
class ClearRankIcon;
class DifficultyLabel;
class RankIcon;
class ScoreText;

// These three cells show the player's score, combo and difficulty level for one chart of the selected song. The model
// is null if the song does not have this chart.
class MultiMusicSelectScoreRankCell : public Component {
public:
    void SetData(const std::shared_ptr<ChartModel>& model, ScoreViewType scoreViewType);

private:
    Wired<RankIcon> _rankIcon{this, "_rankIcon"};
    Wired<ScoreText> _text{this, "_text"};
    Wired<Node> _notClearBar{this, "_notClearBar"};
};

class MultiMusicSelectComboRankCell : public Component {
public:
    void SetData(const std::shared_ptr<ChartModel>& model);

private:
    Wired<RankIcon> _rankIcon{this, "_rankIcon"};
    Wired<Label> _text{this, "_text"};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<Node> _notClearBar{this, "_notClearBar"};
};

class MultiMusicSelectDifficultyCell : public Component {
public:
    void SetData(ChartDifficulty difficulty, const std::string& levelText);

private:
    Wired<DifficultyLabel> _difficultyLabel{this, "_difficultyLabel"};
    Wired<Label> _text{this, "_text"};
};
