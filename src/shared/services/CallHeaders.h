#pragma once

#include "core/Record.h"

namespace Shared::Services {

struct HeaderKeys {
    // in a call, the encrypted RequestBase; in a reply, the encrypted ResponseBase
    static constexpr const char* Base = "base-bin";
    static constexpr const char* RequestToken = "request-token"; // lets the server run a repeated call only once
};

enum class OS { iOS = 0, Android = 1, Other = 2, Unclassified = 99 };
const EnumTable& DescribeEnum(OS);

// What the client sends with every call.
struct RequestBase {
    std::optional<Bytes> Session; // secret; absent until the server has issued one
    Services::OS OS{};
    std::string AppVersionString;
    std::string DeviceId;

    static const RecordTable<RequestBase>& Describe();
};

// What the server sends with the reply to every successful call.
struct ResponseBase {
    // The revision of the game's resources. When it is 0, the client ignores Hash, ClearedMissions and
    // ClearedAchievements.
    std::uint32_t Revision = 0;
    Date NowServerTime;
    std::string Hash;
    std::vector<int> ClearedMissions;
    std::vector<int> ClearedAchievements;
    std::optional<Bytes> Session;     // secret; if absent, the client keeps its session
    OrderedMap<int, int> ResetStocks; // the new amounts, by stock id

    static const RecordTable<ResponseBase>& Describe();
};

} // namespace Shared::Services
