#pragma once

#include <optional>

#include "core/Bytes.h"

namespace Engine {

// The compressed form of a top-level MessagePack value: an array of the blocks' plain lengths (extension 98) and the
// blocks in raw LZ4.
Bytes WrapInEnvelope(ByteView plain);

// The plain value inside that form or inside a single block (extension 99); nothing when the bytes are in neither.
// Throws SerializationError when the envelope is damaged or would unpack to more than `mostBytes`.
std::optional<Bytes> OpenEnvelope(ByteView bytes, std::uint64_t mostBytes = 256 << 20);

} // namespace Engine
