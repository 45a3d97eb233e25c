#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"

// Counts up to a score, and fills a gauge accordingly.
class LiveResultScoreGaugeView : public Component {
public:
    // The gauge normally has a mark for each rank. In a tower, it has only one mark, for the target score.
    void Initialize(bool isTower);
    Task<> AnimateAsync(int score, int targetScore, std::optional<int> technicalScore);

private:
    Wired<Node> _normalObject{this, "_normalObject"};
    Wired<Node> _towerObject{this, "_towerObject"};
    Wired<Label> _scoreText{this, "_scoreText"};
    Wired<Label> _technicalScoreText{this, "_technicalScoreText"};
    Wired<Image> _gauge{this, "_gauge"};
    Setting<float> _animationDuration{this, "_animationDuration", 1};
};
