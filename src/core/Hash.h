#pragma once

#include "core/Bytes.h"

namespace Engine {

Bytes Sha256(ByteView data);
Bytes HmacSha256(ByteView key, ByteView data);
// Not secure. Only for other systems that ask for MD5.
Bytes Md5(ByteView data);

// Compares signatures or tokens. The time that this takes does not depend on where they differ. Otherwise, an attacker
// could measure it and guess a token piece by piece.
bool SecretsEqual(ByteView left, ByteView right);

} // namespace Engine
