#pragma once

#include <array>
#include <utility>

// How often a channel pings its server, even while no call is running, and how long it waits for the answer.
namespace Shared::Consts::GrpcConsts {

constexpr std::array<std::pair<const char*, int>, 6> KeepaliveOptions(int everyMs, int timeoutMs)
{
    return {{
        {"grpc.keepalive_time_ms", everyMs},
        {"grpc.keepalive_timeout_ms", timeoutMs},
        {"grpc.http2.min_time_between_pings_ms", everyMs},
        {"grpc.http2.max_pings_without_data", 0},
        {"grpc.keepalive_permit_without_calls", 1},
        {"grpc.http2.min_ping_interval_without_data_ms", timeoutMs},
    }};
}

inline constexpr auto ApiChannelOptions = KeepaliveOptions(10'000, 5'000);
inline constexpr auto RoomChannelOptions = KeepaliveOptions(2'000, 2'000);

} // namespace Shared::Consts::GrpcConsts
