#pragma once

#include "framework/input/InputBlockController.h"

// Lets the player answer a message that a call shows while it has its turn. Others may have begun something that blocks
// input and then waits for that very turn, so the message would lie under their block for ever. While one of these
// lives, nobody's block keeps the player from it for longer than popups take to open. In the end the blocks come back.
class RoomToAnswer {
public:
    RoomToAnswer();

private:
    void Look();

    bool _isShown = false;
    double _lastFree;
    std::vector<InputBlockController::ReblockObject> _othersBlocks;
    Owner _owner;
};
