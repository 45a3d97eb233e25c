#pragma once

#include "app/login/ServerInfo.h"
#include "assets/downloads/RevisionManager.h"
#include "framework/savedata/SaveData.h"

namespace Shared::Services {
struct LoginResponse;
}

// The account with which this device logs in to the game server. There is only one instance, so that the title screen
// and the transfer popups never use different tokens.
class LoginSaveData : public Orvel::SaveData::SaveData<LoginSaveData> {
public:
    // Reads the stored record when it is first called.
    static LoginSaveData& Instance();
    // Reads the stored record again, into Instance().
    static LoginSaveData& Load();

    // The index of the selected server.
    int Index = 0;

    // The secret that identifies the account to the server; empty while this device has no account. It must never be
    // written to a log.
    const std::string& Token() const { return _tokens.at(Selected()); }
    // The token for calls to the server. Null without an account, because the server would take an empty text for an
    // unknown token.
    std::optional<std::string> TokenIfAny() const { return Token().empty() ? std::nullopt : std::optional(Token()); }
    const std::string& PlayerId() const { return _playerId; }
    // Sets the token of another account. The player id is cleared, because only the next login tells that of the new
    // account. Does not save.
    void UpdateToken(std::string token)
    {
        _tokens.at(Selected()) = std::move(token);
        _playerId.clear();
    }

    // Logs in, or creates an account if this device has none. If the server no longer knows the token, the player is
    // asked whether to create a new account.
    static Task<> LoginAsync();
    // Returns the filter for the files that are downloaded after a login. It accepts the paths that begin with one of
    // the prefixes in the list, which is separated by commas. Without a list, it accepts every path.
    static RevisionManager::Filter ToDownloadFilter(const std::optional<std::string>& prefixList);

    const ServerInfo& GetServerInfo() const { return _serverInfo.at(Selected()); }
    std::vector<std::string> GetDisplayNames() const;

    // For a change to another server: SaveResources moves the downloads of the selected server into a folder of their
    // own, and RestoreResources moves them back.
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
