#pragma once

#include "core/Record.h"

#include <optional>
#include <string>

namespace Shared::Objects {
struct SNSDeepLinkData;
}

// Reads the addresses with which other programs start the game or return to it. They bring either a link that a player
// has shared ("p="), or the result of a sign-in in the browser ("sns="). Only the latest of each is kept. Anybody can
// write such an address, so neither can be trusted.
class DeepLinkManager {
public:
    enum class DeepLinkTarget { UserProfile, Club, PrivateRoom };

    struct DeepLinkData {
        DeepLinkTarget Target{};
        std::int64_t Id = 0;      // the id of the player who shared the link
        std::string OptionalText; // the nickname of that player
        std::optional<std::string> RoomKey;

        static const RecordTable<DeepLinkData>& Describe();
    };

    // From now on, the addresses that reach the program are read, and shared links are followed.
    static void Initialize();

    // Whether shared links may be followed now. A screen turns this on; it is off while the player must not be
    // interrupted. Turning it on follows a link that has arrived meanwhile. This is a flag and not a counter: when two
    // pieces of code turn it off, the first to turn it on again does so for both.
    static bool Enabled();
    static void SetEnabled(bool enabled);

    // Returns the result of a sign-in that has arrived, and forgets it.
    static std::optional<Shared::Objects::SNSDeepLinkData> SNSDeepLinkData();

    // Reads an address and keeps what it brings. An address that cannot be read changes nothing.
    static void ParseURL(std::string_view url);
    // Asks the player whether to follow the shared link that has arrived, unless links are turned off or a tutorial is
    // running.
    static void Execute();

    // Returns "p=" and the encoded link to something of the player who is logged in.
    static std::string CreateQueryString(DeepLinkTarget target, std::string roomKey);
};

const EnumTable& DescribeEnum(DeepLinkManager::DeepLinkTarget);
