#pragma once

#include "engine/graphics/world/Sprite.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/logic/LiveTypes.h"

struct RaidBossMaster;

// The boss on the stage of a raid live. It flinches when it is hit, and looks more awake with every score rank that
// the player reaches.
class RaidBossCharacter : public Component {
public:
    // Completes when the boss has appeared on the stage.
    Task<> ShowAsync(const RaidBossMaster* master);
    void OnScoreRankChanged(ScoreRank rank);
    void PlayDamage();
    void Hide();

private:
    Wired<Sprite> _renderer{this, "_renderer"};
    Wired<ClipPlayer> _animation{this, "_animation"};

    // Indexed by score rank. Null if a picture is missing.
    std::vector<std::shared_ptr<Picture>> _sprites;
    bool _isFinished = false;
};
