#pragma once

#include "engine/scene/Node.h"

// Plays the game like somebody who sees it for the first time. It presses, switches on or fills in whatever the layouts
// mark with the attribute `next` and a finger can reach. So it tests whether each screen leads on to the next. Whether
// prices and rewards let a player go on is tested by the EveningPlayer of the server's tests, which uses no screens.
class Newcomer : public std::enable_shared_from_this<Newcomer> {
public:
    // Plays until `hasArrived` returns true. When there is nothing to do for long, or when it goes round in circles,
    // the task fails, and the message tells where that was.
    Task<> PlayUntilAsync(std::function<bool()> hasArrived);
    // Waits until a widget with that node name or text can be reached, and presses it.
    Task<> PressAsync(std::string nameOrText);

private:
    Task<> UseAsync(Ref<Node> widget);
    [[noreturn]] void GiveUp(std::string_view reason) const;

    std::string _lastUsed;
};
