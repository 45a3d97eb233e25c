#include "core/Cipher.h"

#include <memory>
#include <utility>

#include <openssl/err.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

namespace Engine {
namespace {

enum class Direction { Decrypt, Encrypt };

void Check(bool succeeded, const char* message)
{
    if (succeeded)
        return;
    // OpenSSL keeps a list of errors for each thread. If this error stayed in the list, the next TLS call on this
    // thread would report it as its own.
    ERR_clear_error();
    throw CipherError(message);
}

// Enciphers or deciphers `input`, and appends the result to `output`.
void Transform(Direction direction, ByteView key, ByteView iv, ByteView input, Bytes& output)
{
    Check(std::in_range<int>(input.size() + Cipher::BlockSize), "The message is too long to be encrypted");
    const EVP_CIPHER* kind = key.size() == 16   ? EVP_aes_128_cbc()
                             : key.size() == 24 ? EVP_aes_192_cbc()
                                                : EVP_aes_256_cbc();
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  EVP_CIPHER_CTX_free);
    Check(context
              && EVP_CipherInit_ex(context.get(), kind, nullptr, key.data(), iv.data(), std::to_underlying(direction)),
          "The cipher cannot be set up");

    const std::size_t start = output.size();
    output.resize(start + input.size() + Cipher::BlockSize);
    int body = 0;
    int tail = 0;
    Check(EVP_CipherUpdate(context.get(), output.data() + start, &body, input.data(), input.size())
              && EVP_CipherFinal_ex(context.get(), output.data() + start + body, &tail),
          "The message is damaged, or was encrypted with another key");
    output.resize(start + body + tail);
}

} // namespace

Cipher::Cipher(ByteView key) : _key(key.begin(), key.end())
{
    Check(key.size() == 16 || key.size() == 24 || key.size() == 32, "A key must have 16, 24 or 32 bytes");
}

Cipher Cipher::FromKeyText(std::string_view base64)
{
    const std::optional<Bytes> key = FromBase64(base64);
    Check(key.has_value(), "The key is not Base64");
    return Cipher(*key);
}

Bytes Cipher::Encrypt(ByteView plain) const
{
    return Encrypt(plain, SecureRandom(BlockSize));
}

Bytes Cipher::Encrypt(ByteView plain, ByteView iv) const
{
    Check(iv.size() == BlockSize, "An IV must have 16 bytes");
    Bytes message(iv.begin(), iv.end());
    Transform(Direction::Encrypt, _key, iv, plain, message);
    return message;
}

Bytes Cipher::Decrypt(ByteView message) const
{
    Check(message.size() >= 2 * BlockSize && message.size() % BlockSize == 0, "The message is incomplete");
    Bytes plain;
    Transform(Direction::Decrypt, _key, message.first(BlockSize), message.subspan(BlockSize), plain);
    return plain;
}

Bytes SecureRandom(std::size_t count)
{
    Bytes bytes(count);
    Check(RAND_bytes(bytes.data(), count) == 1, "The system did not provide random bytes");
    return bytes;
}

} // namespace Engine
