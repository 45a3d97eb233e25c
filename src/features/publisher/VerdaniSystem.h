#pragma once

// Access to the publisher's own platform, for membership and billing. The addresses of its pages contain the login
// token, so they must never be logged.
class VerdaniSystem {
public:
    // The fields of a request to the platform. They name the player, the device, and the requested page or action.
    struct VerdaniData {
        // Fills in what is known of the device and, after the login, of the player.
        VerdaniData(std::string key, std::string actionKey);

        std::string Game;
        std::string Account = "0000";
        std::string AccountType = "0";
        std::string Gameuid = "0000";
        std::string Key; // signs the request, and is never sent itself
        std::string Token;
        std::string ServerId = "1";
        std::string ServerName = "1";
        std::string CharName;
        std::string CharLevel = "0";
        std::string ClientVersion;
        std::string CharId = "0000";
        std::string OS;
        std::string Device;
        std::string Channel;
        std::string Page = "0";
        std::string ActionKey;
    };

    static std::string GetVerdaniMemberURL();
    static void OpenVerdaniBill();
    // Returns an address for SendTrace(). When the game requests this address, the platform counts the installation.
    static std::string VerdaniTrace();
    // Returns the device's advertising id, or "0000" when it has none.
    static std::string GetIDFA();
    // Requests the address. The reply does not matter, and a failure is ignored. The request ends when the owner is
    // destroyed.
    static Task<> SendTrace(Ref<Owner> owner, std::string url);
};
