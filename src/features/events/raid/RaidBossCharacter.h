#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/logic/LiveTypes.h"

struct RaidBossMaster;

// The boss on the stage of a raid live. It flinches when it is hit, and looks the worse for every rank of the score.
class RaidBossCharacter : public Component {
public:
    // Ends when it has made its entry.
    Task<> ShowAsync(const RaidBossMaster* master);
    void OnScoreRankChanged(ScoreRank rank);
    void PlayDamage();
    void Hide();

private:
    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<ClipPlayer> _animation{this, "_animation"};

    // By rank; null where a picture is missing.
    std::vector<std::shared_ptr<Picture>> _sprites;
    bool _isFinished = false;
};
