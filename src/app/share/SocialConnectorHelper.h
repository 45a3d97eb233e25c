#pragma once

#include "engine/tasks/Task.h"
#include "shared/helpers/CommonTextType.h"
#include "shared/objects/UserProfile.h"

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

// Lets the player send a picture and an invitation to other people with the share menu of the operating system.
class SocialConnectorHelper {
public:
    // The address of the game's page in the store.
    static const std::string& URL();

    // Shares a text and a picture. In `textTemplate`, {0} is replaced by the link to the store and the player's id. The
    // id is left out if the player hides it from others. `args` replace {1}, {2} and so on.
    //
    // `query` is added to the link. It is empty or a result of DeepLinkManager::CreateQueryString(). With the template
    // SharePrivateRoom, pass the key of the room instead.
    //
    // If `imagePath` is empty, a screenshot is taken. It must not show what the player hides from others. So `leaveOut`
    // is called before the screenshot with a list of what to hide, and after it with an empty list.
    using LeaveOut = std::function<void(const std::vector<ProfileAccessType>& hidden)>;
    static Task<> ShareWithScreenshotAsync(CommonTextType textTemplate, std::string query,
                                           std::optional<std::filesystem::path> imagePath,
                                           std::vector<std::string> args = {}, LeaveOut leaveOut = {});
};
