#pragma once

#include "app/login/ServerInfo.h"
#include "assets/downloads/RevisionManager.h"
#include "framework/savedata/SaveData.h"

namespace Shared::Services {
struct LoginResponse;
}

// Who this device is to the game server. There is only one, so that the title and the transfer popups never hold
// different tokens.
class LoginSaveData : public Orvel::SaveData::SaveData<LoginSaveData> {
public:
    // Read at its first use.
    static LoginSaveData& Instance();
    // Reads the stored record anew into Instance.
    static LoginSaveData& Load();

    // The selected server.
    int Index = 0;

    // Empty while this device has no account. A secret: it never goes into a log.
    const std::string& Token() const { return _tokens.at(Selected()); }
    // As servers are told it: to them an empty text is an unknown token, and not none.
    std::optional<std::string> TokenIfAny() const { return Token().empty() ? std::nullopt : std::optional(Token()); }
    const std::string& PlayerId() const { return _playerId; }
    // That of another account, whose id its login tells. Does not save.
    void UpdateToken(std::string token)
    {
        _tokens.at(Selected()) = std::move(token);
        _playerId.clear();
    }

    // Logs in, or makes an account when there is none. Offers a new one when the server no longer knows the token.
    static Task<> LoginAsync();
    // What a login admits to the batch: the paths that begin with one of the prefixes, which commas separate.
    static RevisionManager::Filter ToDownloadFilter(const std::optional<std::string>& prefixList);

    const ServerInfo& GetServerInfo() const { return _serverInfo.at(Selected()); }
    std::vector<std::string> GetDisplayNames() const;

    // For a change of server: moves the downloads of the selected one aside, and back.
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
