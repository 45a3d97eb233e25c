#pragma once

#include "core/Bytes.h"

namespace Engine {

Bytes Sha256(ByteView data);
Bytes HmacSha256(ByteView key, ByteView data);
// Not secure. Only for other systems that ask for MD5.
Bytes Md5(ByteView data);

// Compares two signatures or tokens. The comparison takes the same time wherever the difference is. Otherwise, an
// attacker could measure the time, and guess a token piece by piece.
bool SecretsEqual(ByteView left, ByteView right);

} // namespace Engine
