#pragma once

#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"
#include "shared/objects/UserProfile.h"

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

// Lets the player send a picture and an invitation to other people, by the system's share menu.
class SocialConnectorHelper {
public:
    // The address of the game's page in the store.
    static const std::string& URL();

    // In the text, {0} is replaced by the link to the store, followed by the player's id unless the player hides it.
    // `args` replace {1} and those that follow.
    //
    // `query` is added to the link. It is empty or comes from DeepLinkManager::CreateQueryString. For SharePrivateRoom,
    // it is the key of the room instead.
    //
    // If there is no `imagePath`, a picture of the screen is taken, without what the player hides from others:
    // `leaveOut` is called with the list of what to hide just before the picture is taken, and with an empty list right
    // after it.
    using LeaveOut = std::function<void(const std::vector<ProfileAccessType>& hidden)>;
    static Task<> ShareWithScreenshotAsync(CommonTextType textTemplate, std::string query,
                                           std::optional<std::filesystem::path> imagePath,
                                           std::vector<std::string> args = {}, LeaveOut leaveOut = {});
};
