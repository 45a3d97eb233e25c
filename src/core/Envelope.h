#pragma once

#include <optional>

#include "core/Bytes.h"

namespace Engine {

// Compresses a complete MessagePack value. The result is a MessagePack array: first the uncompressed lengths of all
// blocks (as extension 98), then each block, compressed as raw LZ4.
Bytes WrapInEnvelope(ByteView plain);

// Returns the uncompressed value, or nothing when the bytes are not compressed at all. The bytes may have the form that
// WrapInEnvelope() writes, or be a single compressed block (extension 99). Throws SerializationError when the data is
// damaged or would unpack to more than `mostBytes`.
std::optional<Bytes> OpenEnvelope(ByteView bytes, std::uint64_t mostBytes = 256 << 20);

} // namespace Engine
