#pragma once

#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "live/result/LiveResultAnimationPanelBase.h"
#include "shared/objects/ClearInfo.h"

class ClearRankIcon;
class LiveResultTapTimingView;
class RankIcon;
class ScoreText;
class ScoreToggleButton;
struct LiveResultData;

// The main panel of the score page: score, former best, judgements, combo, and how early or late the taps were. A
// button shows the timing in more detail.
class LiveResultScoreView : public LiveResultAnimationPanelBase {
public:
    // Call it only once. The task ends when all numbers have been counted up and the ranks are shown.
    Task<> AnimateAsync(std::shared_ptr<LiveResultData> data, bool showHighScore);

private:
    struct ScorePair {
        int Played = 0;
        int FormerBest = 0;
    };

    void Prepare();
    Task<> CountScoreAsync();
    void ShowScores(ScoreViewType type);
    Task<> CountEvaluationAsync(int index);
    void ShowRanks();
    void ToggleDetail();

    Wired<ScoreText> _score{this, "_score"};
    Wired<Node> _highScoreObject{this, "_highScoreObject"};
    Wired<ScoreText> _highScore{this, "_highScore"};
    Wired<ClipPlayer> _newRecord{this, "_newRecord"};
    Wired<ScoreToggleButton> _toggleButton{this, "_toggleButton"};
    Wired<Node[]> _livePassObjects{this, "_livePassObjects"};

    // Indexed by Evaluation.
    Wired<Label[]> _evaluations{this, "_evaluations"};
    Wired<Label[]> _fastEvaluations{this, "_fastEvaluations"};
    Wired<Label[]> _slowEvaluations{this, "_slowEvaluations"};
    Wired<LiveResultTapTimingView> _tapTimingView{this, "_tapTimingView"};
    Wired<LiveResultTapTimingView> _tapTimingDetailView{this, "_tapTimingDetailView"};
    Wired<Button> _toggleDetailButton{this, "_toggleDetailButton"};
    Wired<Node[]> _detailObjects{this, "_detailObjects"};

    Wired<Label> _maxCombo{this, "_maxCombo"};
    Wired<ClearRankIcon> _clearRankIcon{this, "_clearRankIcon"};
    Wired<RankIcon> _comboRankIcon{this, "_comboRankIcon"};
    Wired<Node> _comboRankIconEmpty{this, "_comboRankIconEmpty"};

    std::shared_ptr<LiveResultData> _data;
    bool _showHighScore = false;
    std::array<ScorePair, 2> _scores; // indexed by ScoreViewType
    bool _isDetailOpen = false;
    bool _isDetailFilled = false;
};
