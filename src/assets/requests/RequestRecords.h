#pragma once

#include "core/Record.h"

#include <cstdint>
#include <string>

// The records that Request.h sends with every request, and receives with every reply.
namespace Orvel::Network {

struct CommonRequest {
    std::uint64_t UserId = 0;
    std::string ApplicationVersion;
    std::int64_t UnixTime = 0;
    std::uint32_t OS = 0;

    static const RecordTable<CommonRequest>& Describe();
};

struct CommonResponse {
    std::uint32_t ResourceVersion = 0;
    std::int64_t UnixTime = 0;

    static const RecordTable<CommonResponse>& Describe();
};

// The base of every reply with HTTP status 200.
struct Response {
    CommonResponse Common;

    static const RecordTable<Response>& Describe();
};

enum class ErrorCode {
    TimeOut = 0,
    InvalidHash = 1,
    CommonServerError = 2,
    Maintenance = 10,
    RequireAppUpdate = 11,
    RequireResourceUpdate = 12,
};

// The body of a reply with HTTP status 400.
struct Error {
    std::uint32_t Code = 0;
    std::string Message;

    static const RecordTable<Error>& Describe();
};

} // namespace Orvel::Network
