#pragma once

#include "core/Record.h"

#include <optional>
#include <string>

namespace Shared::Objects {
struct SNSDeepLinkData;
}

// Reads the addresses with which other programs start the game or return to it. An address contains either a link that
// a player has shared ("p="), or the result of a sign-in in the browser ("sns="). Only the latest shared link and the
// latest result are kept. Anybody can create such an address, so the content cannot be trusted.
class DeepLinkManager {
public:
    enum class DeepLinkTarget { UserProfile, Club, PrivateRoom };

    struct DeepLinkData {
        DeepLinkTarget Target{};
        std::int64_t Id = 0;      // the id of the player who shared the link
        std::string OptionalText; // the nickname of the player who shared the link
        std::optional<std::string> RoomKey;

        static const RecordTable<DeepLinkData>& Describe();
    };

    // Call this once when the program starts. Before this call, the game ignores the addresses with which other
    // programs open it.
    static void Initialize();

    // Whether shared links may be followed now. Screens disable this while the player must not be interrupted. When it
    // is enabled again, the player is asked about a link that has arrived in the meantime. This is a flag and not a
    // counter: if two callers have disabled it, the first call of SetEnabled(true) enables it again.
    static bool Enabled();
    static void SetEnabled(bool enabled);

    // Returns the result of a sign-in if one has arrived. The result is returned only once.
    static std::optional<Shared::Objects::SNSDeepLinkData> SNSDeepLinkData();

    // Reads an address, and keeps the shared link or the sign-in result that it contains, until Execute() or
    // SNSDeepLinkData() uses it. Ignores an address that cannot be read.
    static void ParseURL(std::string_view url);
    // If a shared link has arrived, asks the player whether to follow it. Does nothing while links are disabled, during
    // a tutorial, or on the title screen.
    static void Execute();

    // Returns "p=" and an encoded link. The link leads to the profile, club or room of the player who is logged in.
    static std::string CreateQueryString(DeepLinkTarget target, std::string roomKey);
};

const EnumTable& DescribeEnum(DeepLinkManager::DeepLinkTarget);
