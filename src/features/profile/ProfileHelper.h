#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

struct HonorMaster;

// Changes the player's profile on the server, and then in Player::Data.
class ProfileHelper {
public:
    // Both return false when the server has refused the text, after the player has been told why.
    static Task<bool> EditNicknameAsync(std::string newName);
    static Task<bool> EditCommentAsync(std::string newComment);
    // When the server refuses this, the player is told why, and then the error is thrown.
    static Task<> ChangeHonorAsync(std::vector<const HonorMaster*> newHonor);
};
