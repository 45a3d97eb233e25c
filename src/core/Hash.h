#pragma once

#include "core/Bytes.h"

namespace Engine {

Bytes Sha256(ByteView data);
Bytes HmacSha256(ByteView key, ByteView data);
// Only for peers that ask for it; it protects nothing.
Bytes Md5(ByteView data);

// Compares signatures and tokens in a time that does not tell where they differ.
bool SecretsEqual(ByteView left, ByteView right);

} // namespace Engine
