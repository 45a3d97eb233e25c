#pragma once

#include "engine/motion/ClipPlayer.h"

// The stamp for a mission or panel that has just been completed. It is only visible while it plays, and a tap anywhere
// on the screen skips it.
class MissionStampAnimation : public Component {
public:
    Task<> PlayAsync();

protected:
    void Update() override;

private:
    Wired<ClipPlayer> _player{this, "_player"};
};
