#pragma once

#include "live/rules/MultiScoreData.h"
#include "ui/numbers/NumberAnimationView.h"
#include "ui/pools/RingBuffer.h"

class LiveModel;

// The score with its meter and rank, the points of the last hit, and the combo on the DJ's desk.
class ScoreView : public Component {
public:
    // Null outside a room. In a room, the meter shows the scores of all members side by side.
    std::shared_ptr<MultiScoreData> MultiData;

    void Initialize(bool isTower, bool showTechnicalScore);
    void UpdateView(const LiveModel& model, int addScore);
    // Sets the score of one member of the room. The player has the index 0. Does nothing if the index is not from 0 to
    // 3.
    void UpdateForMulti(int index, int score);

    Stream<ScoreRank> OnScoreRankChanged() const { return _currentScoreRank; }

private:
    void ShowCombo(int combo);
    void ShowAddedScore(int points);

    Wired<Node> _normalObject{this, "_normalObject"};
    Wired<Node> _towerObject{this, "_towerObject"};
    Wired<NumberTextureView> _combo{this, "_combo"};
    Wired<ClipPlayer> _comboAnime{this, "_comboAnime"};
    Wired<NumberTextureView> _score{this, "_score"};
    Wired<NumberAnimationView> _addScoreBase{this, "_addScoreBase"};
    Wired<NumberTextureView> _technicalScore{this, "_technicalScore"};
    Wired<Rect> _gauge{this, "_gauge"};
    Wired<Rect[]> _multiGauges{this, "_multiGauges"};
    Wired<Node> _ssRankObject{this, "_ssRankObject"};
    Wired<Image> _rank{this, "_rank"};
    Setting<std::vector<std::shared_ptr<Picture>>> _rankSprites{this, "_rankSprites"};

    std::optional<RingBuffer<NumberAnimationView>> _addScoreBuffer;
    Ref<NumberAnimationView> _latestAddScore;
    Property<ScoreRank> _currentScoreRank{ScoreRank::D};
};
