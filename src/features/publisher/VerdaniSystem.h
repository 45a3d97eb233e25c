#pragma once

// The ways to the publisher's own member and billing platform. The addresses of its pages carry the login token: they
// never go into a log.
class VerdaniSystem {
public:
    // Who asks, and for what.
    struct VerdaniData {
        // With what is known of the player and the device.
        VerdaniData(std::string key, std::string actionKey);

        std::string Game;
        std::string Account = "0000";
        std::string AccountType = "0";
        std::string Gameuid = "0000";
        std::string Key; // signs, and is never sent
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
    // The address that counts an installation, for SendTrace.
    static std::string VerdaniTrace();
    // The advertising id.
    static std::string GetIDFA();
    // The answer does not matter, nor does a failure. It ends with its owner.
    static Task<> SendTrace(Ref<Owner> owner, std::string url);
};
