#pragma once

#include "engine/tasks/Task.h"

#include <functional>

namespace Shared::Services {
struct HomeDataResponse;
}

// What home tells the player one thing after another once it is open: presents, notices, what has become possible.
class HomeArrivals {
public:
    using Notice = std::function<Task<>()>;

    // It is shown at the next opening of home, or in the present one while that is still at it.
    static void Add(Notice notice);
    // Takes in what a reply has brought: the player has it from now on, and notices will tell of it.
    static void Receive(const Shared::Services::HomeDataResponse& data);
    // Ends as cancelled when a notice leads elsewhere; those behind it wait for the next time.
    static Task<> ShowAllAsync();
};
