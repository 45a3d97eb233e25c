#pragma once

#include "app/login/ServerInfo.h"
#include "assets/downloads/RevisionManager.h"
#include "framework/savedata/SaveData.h"

namespace Shared::Services {
struct LoginResponse;
}

// The account with which this device logs in to the game server. There is only one instance. So the title screen and
// the transfer popups always use the same token.
class LoginSaveData : public Orvel::SaveData::SaveData<LoginSaveData> {
public:
    // Returns the only instance. The first call loads it from the save data.
    static LoginSaveData& Instance();
    // Loads Instance() from the save data again.
    static LoginSaveData& Load();

    // The index of the selected server.
    int Index = 0;

    // The secret that identifies the account. Empty if this device has no account. It must never be logged.
    const std::string& Token() const { return _tokens.at(Selected()); }
    // The token for calls to the server, or nothing if this device has no account. The server would treat an empty text
    // as an unknown token.
    std::optional<std::string> TokenIfAny() const { return Token().empty() ? std::nullopt : std::optional(Token()); }
    const std::string& PlayerId() const { return _playerId; }
    // Sets the token of another account, without saving it. Also clears the player id, because the id of the new
    // account is only known after the next login.
    void UpdateToken(std::string token)
    {
        _tokens.at(Selected()) = std::move(token);
        _playerId.clear();
    }

    // Logs in, or creates an account if this device has none. If the server no longer knows the token, the player is
    // asked whether to create a new account.
    static Task<> LoginAsync();
    // Returns the filter for the files that are downloaded after a login. `prefixList` contains prefixes, separated by
    // commas. The filter accepts a path if it begins with one of them. If `prefixList` is empty, all paths are
    // accepted.
    static RevisionManager::Filter ToDownloadFilter(const std::optional<std::string>& prefixList);

    const ServerInfo& GetServerInfo() const { return _serverInfo.at(Selected()); }
    std::vector<std::string> GetDisplayNames() const;

    // For changing to another server. SaveResources() moves all downloads and caches into a folder for the selected
    // server, and RestoreResources() moves them back.
    void SaveResources() const;
    void RestoreResources() const;

    static const RecordTable<LoginSaveData>& Describe();

private:
    friend SaveData;

    LoginSaveData();
    LoginSaveData(LoginSaveData&&) = default;
    LoginSaveData& operator=(LoginSaveData&&) = default;

    std::size_t Selected() const { return static_cast<std::size_t>(Index); }
    void OnLogin(const Shared::Services::LoginResponse& response);

    std::vector<std::string> _tokens{1};
    std::string _playerId;
    std::vector<ServerInfo> _serverInfo;
};
