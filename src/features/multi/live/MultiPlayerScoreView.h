#pragma once

#include "engine/graphics/Graphic.h"
#include "engine/text/Label.h"

namespace Engine {
class ClipPlayer;
}

// One row in the list of scores during a live: the score of one member. When the member's rank changes, the row glides
// to its new place.
class MultiPlayerScoreView : public Component {
public:
    void SetUser(const std::string& name, Color color, bool isBattle);
    void SetScore(int score);
    void SetLeft();
    int Score() const { return _score; }
    // `rank` is 0 for the member with the highest score.
    void SetRank(int rank);

    void PlayFeverAvailable();
    void PlayFever();
    void StopAnimation();

protected:
    void Update() override;

private:
    static constexpr float PositionY = -110;

    Wired<Graphic> _nameBar{this, "_nameBar"};
    Wired<Label> _nameText{this, "_nameText"};
    Wired<Label> _scoreText{this, "_scoreText"};
    Wired<Node> _leftArea{this, "_leftArea"};
    Wired<Label> _rankText{this, "_rankText"}; // shown in battles only
    // The first clip plays while the member's fever gauge is full, the second during the fever.
    Wired<ClipPlayer> _animation{this, "_animation"};
    int _score = 0;
    int _rank = 0;
};
