#pragma once

#include "core/Bytes.h"

// How much a client may send. The largest request that the game makes has a few kilobytes. It is sent at the end of a
// live, with the log of all hits.
namespace Server::RequestLimits {

// The limit for the arguments of a call, both as they are sent and after they are decompressed.
inline constexpr std::size_t ArgumentBytes = 64 << 10;
inline constexpr std::size_t HeaderBytes = 512;
inline constexpr std::size_t DeviceIdBytes = 128;

// Throws SerializationError if the value has more than `most` bytes, or would have more after it is decompressed.
void Check(ByteView serialized, std::size_t most);

} // namespace Server::RequestLimits
