#pragma once

#include "core/Record.h"

namespace Shared::Services {

// Describes the device to the init and login calls.
struct DeviceRequest {
    std::string OSVersionString;
    std::string DeviceModel;
    std::string DeviceId;

    static const RecordTable<DeviceRequest>& Describe();
};

// Where the game's server and its resources are.
struct InitializeResponse {
    std::string MainServerBaseUrl;
    std::string ResourceBaseUrl;
    std::string AppStoreUrl;
    bool IsAppleReview = false; // never ask for a store review

    static const RecordTable<InitializeResponse>& Describe();
};

// The answer to both ways of logging in.
struct LoginResponse {
    std::string UserToken; // secret; empty keeps the stored one
    std::string PlayerId;
    std::optional<std::string> DownloadFileFilter; // path prefixes, separated by commas; absent admits everything

    static const RecordTable<LoginResponse>& Describe();
};

// What LoginTokenNotFound comes with when the server has no players at all. The client asks this instead of telling
// that the account has moved to another device.
inline constexpr std::string_view AdviceForMissingStore =
    "找不到伺服器的存檔 game.sqlite。\n有備份的話，請結束遊戲和伺服器，再放回原處。\n要從一開始遊玩遊戲嗎？";

} // namespace Shared::Services
