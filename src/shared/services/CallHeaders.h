#pragma once

#include "core/Record.h"

namespace Shared::Services {

// The names of the metadata entries that travel with a call.
struct HeaderKeys {
    static constexpr const char* Base = "base-bin";              // the enciphered RequestBase or ResponseBase
    static constexpr const char* RequestToken = "request-token"; // tells a repeated call from a new one
};

enum class OS { iOS = 0, Android = 1, Other = 2, Unclassified = 99 };
const EnumTable& DescribeEnum(OS);

// Sent with every call.
struct RequestBase {
    std::optional<Bytes> Session; // secret; absent until the server has issued one
    Services::OS OS{};
    std::string AppVersionString;
    std::string DeviceId;

    static const RecordTable<RequestBase>& Describe();
};

// Comes with every reply.
struct ResponseBase {
    std::uint32_t Revision = 0; // of the resources; 0 says nothing about them, and hides what was cleared
    Date NowServerTime;
    std::string Hash;
    std::vector<int> ClearedMissions;
    std::vector<int> ClearedAchievements;
    std::optional<Bytes> Session;     // secret; absent keeps the present one
    OrderedMap<int, int> ResetStocks; // stock id to its new amount

    static const RecordTable<ResponseBase>& Describe();
};

} // namespace Shared::Services
