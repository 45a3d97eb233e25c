#pragma once

#include "engine/scene/Node.h"

// Plays the game as somebody would who sees it for the first time: by finger and keyboard, on whatever carries the
// mark `next` and can be reached. So it shows whether the screens lead on; whether prices and rewards do, the
// EveningPlayer of the server's tests tells, which sees no screens.
class Newcomer : public std::enable_shared_from_this<Newcomer> {
public:
    // Ends when the goal holds. Fails with one line on where it stood when there is nothing to do for long, or when
    // it goes round in circles.
    Task<> PlayUntilAsync(std::function<bool()> hasArrived);
    // Waits for the widget with that text or node name to come within reach, and presses it.
    Task<> PressAsync(std::string nameOrText);

private:
    Task<> UseAsync(Ref<Node> widget);
    [[noreturn]] void GiveUp(std::string_view reason) const;

    std::string _lastUsed;
};
