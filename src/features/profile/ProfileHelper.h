#pragma once

#include "engine/tasks/Task.h"

#include <string>

// Changes the player's profile, on the server and in the player's data.
class ProfileHelper {
public:
    // False when the server has refused the name; the player has then been told why.
    static Task<bool> EditNicknameAsync(std::string newName);
};
