#pragma once

#include "engine/tasks/Task.h"

#include <string>
#include <vector>

struct HonorMaster;

// Changes the player's profile, on the server and in the player's data.
class ProfileHelper {
public:
    // Both are false when the server has refused the text; the player has then been told why.
    static Task<bool> EditNicknameAsync(std::string newName);
    static Task<bool> EditCommentAsync(std::string newComment);
    // A refusal is explained and then thrown.
    static Task<> ChangeHonorAsync(std::vector<const HonorMaster*> newHonor);
};
