#pragma once

#include "engine/graphics/particles/Particles.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/logic/LiveTypes.h"

class RankIcon;

// The large badge of a score rank. It is stamped on when it first appears; S and SS get light and sparks.
class LiveResultRankView : public Component {
public:
    void Show(ScoreRank rank);
    // As if it had been there all the time.
    void Keep(ScoreRank rank);
    void StopParticles() { _particles->Stop(); }

private:
    Wired<RankIcon> _icon{this, "_icon"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<Node> _effect{this, "_effect"};
    Wired<Particles> _particles{this, "_particles"};
};
