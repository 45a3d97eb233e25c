#pragma once

#include "engine/scene/Node.h"

// Plays the game like somebody who sees it for the first time. Layouts mark the next thing to do with the attribute
// `next`. The newcomer presses, switches on or fills in each marked widget that a finger can reach. So it tests whether
// each screen leads on to the next.
//
// It does not test whether a player can afford to go on. The EveningPlayer of the server's tests does that, without
// screens.
class Newcomer : public std::enable_shared_from_this<Newcomer> {
public:
    // Plays until `hasArrived` returns true. The task fails when there has been nothing to do for long, or when the
    // newcomer presses the same things again and again. The message tells on which screen that was.
    Task<> PlayUntilAsync(std::function<bool()> hasArrived);
    // Waits until a widget with that node name or text can be reached, and presses it.
    Task<> PressAsync(std::string nameOrText);

private:
    Task<> UseAsync(Ref<Node> widget);
    [[noreturn]] void GiveUp(std::string_view reason) const;

    std::string _lastUsed;
};
