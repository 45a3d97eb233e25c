#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

struct HonorMaster;

// Changes the player's profile on the server, and then in Player::Data.
class ProfileHelper {
public:
    // If the server refuses the text, EditNicknameAsync() and EditCommentAsync() tell the player why, and return false.
    static Task<bool> EditNicknameAsync(std::string newName);
    static Task<bool> EditCommentAsync(std::string newComment);
    // If the server refuses the honours, tells the player why, and then throws the error.
    static Task<> ChangeHonorAsync(std::vector<const HonorMaster*> newHonor);
};
