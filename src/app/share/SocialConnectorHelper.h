#pragma once

#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"
#include "shared/objects/UserProfile.h"

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

// Lets the player pass a picture and an invitation on to other programs.
class SocialConnectorHelper {
public:
    // The game's page in the store.
    static const std::string& URL();

    // In the text, {0} is the link with the player's id unless they hide that, and `args` follow from {1}.
    // `query` is empty or one of DeepLinkManager::CreateQueryString; for SharePrivateRoom it is the key of the room.
    // Without a picture it takes one of the screen, which then leaves out what the player keeps from others:
    // `leaveOut` is told what that is, and right after the picture that it is nothing.
    using LeaveOut = std::function<void(const std::vector<ProfileAccessType>& hidden)>;
    static Task<> ShareWithScreenshotAsync(CommonTextType textTemplate, std::string query,
                                           std::optional<std::filesystem::path> imagePath,
                                           std::vector<std::string> args = {}, LeaveOut leaveOut = {});
};
