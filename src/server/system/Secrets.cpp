#include "server/system/Secrets.h"

#include "core/Cipher.h"

#include <stdexcept>

#include <openssl/evp.h>

namespace Server {
namespace {

std::optional<Random> repeatableSeeds;

Random SystemSeededRandom()
{
    std::uint64_t seed = 0;
    for (const std::uint8_t byte : SecureRandom(sizeof seed))
        seed = seed << 8 | byte;
    return Random(seed);
}

} // namespace

std::string RandomDigits(int count)
{
    Random random = SystemSeededRandom();
    std::string digits;
    while (std::ssize(digits) < count)
        digits += static_cast<char>('0' + random.Int(digits.empty() ? 1 : 0, 10));
    return digits;
}

Bytes HashPassword(std::string_view password, ByteView salt)
{
    // These settings of the hash function must never change, because the stored hashes depend on them. Each hash takes
    // 16 MB of memory.
    constexpr std::uint64_t Cost = 1 << 14;
    constexpr std::uint64_t BlockSize = 8;
    constexpr std::uint64_t Passes = 1;

    Bytes hash(32);
    if (!EVP_PBE_scrypt(password.data(), password.size(), salt.data(), salt.size(), Cost, BlockSize, Passes, 0,
                        hash.data(), hash.size()))
        throw std::runtime_error("The password's hash cannot be computed");
    return hash;
}

Random UnpredictableRandom()
{
    return repeatableSeeds ? Random(repeatableSeeds->Long(0, INT64_MAX)) : SystemSeededRandom();
}

void MakeDrawsRepeatable(std::uint64_t seed)
{
    repeatableSeeds.emplace(seed);
}

} // namespace Server
