#pragma once

#include "engine/motion/ClipPlayer.h"

// The stamp that comes down on what was just completed. It shows only while it plays, and a tap anywhere skips it.
class MissionStampAnimation : public Component {
public:
    Task<> PlayAsync();

protected:
    void Update() override;

private:
    Wired<ClipPlayer> _player{this, "_player"};
};
