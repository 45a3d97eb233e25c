#pragma once

#include "engine/graphics/particles/Particles.h"
#include "engine/motion/ClipPlayer.h"
#include "shared/logic/LiveTypes.h"

class RankIcon;

// The large badge of a score rank. When it first appears, an animation stamps it onto the page. S and SS also get light
// and sparks.
class LiveResultRankView : public Component {
public:
    void Show(ScoreRank rank);
    // Shows the badge at once, without animation or sparks.
    void Keep(ScoreRank rank);
    void StopParticles() { _particles->Stop(); }

private:
    Wired<RankIcon> _icon{this, "_icon"};
    Wired<ClipPlayer> _animation{this, "_animation"};
    Wired<Node> _effect{this, "_effect"};
    Wired<Particles> _particles{this, "_particles"};
};
