#pragma once

#include "core/Record.h"

namespace Shared::Services {

// What the client tells the server about the device, in the init call and at each login.
struct DeviceRequest {
    std::string OSVersionString;
    std::string DeviceModel;
    std::string DeviceId;

    static const RecordTable<DeviceRequest>& Describe();
};

// The reply to the init call. It tells where the client sends all further calls, where it downloads files, and where
// the store offers the game.
struct InitializeResponse {
    std::string MainServerBaseUrl;
    std::string ResourceBaseUrl;
    std::string AppStoreUrl;
    bool IsAppleReview = false; // true: the client never asks for a review in the store

    static const RecordTable<InitializeResponse>& Describe();
};

// The reply to a login, and to creating a new account.
struct LoginResponse {
    std::string UserToken; // secret; when empty, the client keeps the token that it has stored
    std::string PlayerId;
    // Prefixes of the paths that may be downloaded now, separated by commas. When absent, everything may be downloaded.
    std::optional<std::string> DownloadFileFilter;

    static const RecordTable<LoginResponse>& Describe();
};

// The server sends this text with the error LoginTokenNotFound when it has no players at all, because its database is
// missing. The client shows the text to the player as a question. Without this text, the client says that the account
// has moved to another device.
inline constexpr std::string_view AdviceForMissingStore =
    "找不到伺服器的存檔 game.sqlite。\n有備份的話，請結束遊戲和伺服器，再放回原處。\n要從一開始遊玩遊戲嗎？";

} // namespace Shared::Services
