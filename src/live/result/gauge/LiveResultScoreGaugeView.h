#pragma once

#include "engine/graphics/Image.h"
#include "engine/text/Label.h"

// Counts a score up, and fills a gauge as far as the score reaches.
class LiveResultScoreGaugeView : public Component {
public:
    // In a tower, the gauge has a single mark for the target score, in place of the marks for the ranks.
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
