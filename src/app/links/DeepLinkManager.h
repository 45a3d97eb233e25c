#pragma once

#include "core/Record.h"

#include <optional>
#include <string>

namespace Shared::Objects {
struct SNSDeepLinkData;
}

// Reads the addresses with which the program is started or called back. Of each kind it keeps the latest: a link
// that a player has shared ("p="), and the result of a sign-in in the browser ("sns="). Anybody can write both.
class DeepLinkManager {
public:
    enum class DeepLinkTarget { UserProfile, Club, PrivateRoom };

    struct DeepLinkData {
        DeepLinkTarget Target{};
        std::int64_t Id = 0;      // of the player who shared it
        std::string OptionalText; // their nickname
        std::optional<std::string> RoomKey;

        static const RecordTable<DeepLinkData>& Describe();
    };

    // From now on the links that reach the program are read and executed.
    static void Initialize();

    // One flag and no counter. It is off until a screen turns it on, and while a flow must not be interrupted.
    // Turning it on executes the link that waits.
    static bool Enabled();
    static void SetEnabled(bool enabled);

    // Hands each result out once.
    static std::optional<Shared::Objects::SNSDeepLinkData> SNSDeepLinkData();

    // What cannot be read leaves everything as it was.
    static void ParseURL(std::string_view url);
    // Asks the player whether to follow the shared link that waits, unless links are off or a tutorial runs.
    static void Execute();

    // "p=" and a link to this player.
    static std::string CreateQueryString(DeepLinkTarget target, std::string roomKey);
};

const EnumTable& DescribeEnum(DeepLinkManager::DeepLinkTarget);
