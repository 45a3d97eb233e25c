#include "core/Hash.h"

#include <stdexcept>

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/hmac.h>

namespace Engine {
namespace {

Bytes Digest(const EVP_MD* kind, ByteView data)
{
    Bytes digest(EVP_MD_get_size(kind));
    if (!EVP_Digest(data.data(), data.size(), digest.data(), nullptr, kind, nullptr))
        throw std::runtime_error("The hash cannot be computed");
    return digest;
}

} // namespace

Bytes Sha256(ByteView data)
{
    return Digest(EVP_sha256(), data);
}

Bytes Md5(ByteView data)
{
    return Digest(EVP_md5(), data);
}

Bytes HmacSha256(ByteView key, ByteView data)
{
    Bytes signature(EVP_MD_get_size(EVP_sha256()));
    // An empty view may hold a null pointer. In that case, HMAC() gets an empty text instead.
    const char* keyBytes = key.empty() ? "" : AsText(key).data();
    if (!HMAC(EVP_sha256(), keyBytes, key.size(), data.data(), data.size(), signature.data(), nullptr))
        throw std::runtime_error("The signature cannot be computed");
    return signature;
}

bool SecretsEqual(ByteView left, ByteView right)
{
    return left.size() == right.size() && CRYPTO_memcmp(left.data(), right.data(), left.size()) == 0;
}

} // namespace Engine
