#pragma once

#include "core/Bytes.h"

// How much a client may send. The largest honest request, the end of a live with its log of hits, has some kilobytes.
namespace Server::RequestLimits {

// Packed or unpacked.
inline constexpr std::size_t ArgumentBytes = 64 << 10;
inline constexpr std::size_t HeaderBytes = 512;
inline constexpr std::size_t DeviceIdBytes = 128;

// Throws SerializationError when the value is larger than `most`, or says that it unpacks to more.
void Check(ByteView serialized, std::size_t most);

} // namespace Server::RequestLimits
