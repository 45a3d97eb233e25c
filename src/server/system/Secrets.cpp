#include "server/system/Secrets.h"

#include "core/Cipher.h"

namespace Server {

std::string RandomDigits(int count)
{
    Random random = UnpredictableRandom();
    std::string digits;
    while (std::ssize(digits) < count)
        digits += static_cast<char>('0' + random.Int(digits.empty() ? 1 : 0, 10));
    return digits;
}

Random UnpredictableRandom()
{
    std::uint64_t seed = 0;
    for (const std::uint8_t byte : SecureRandom(sizeof seed))
        seed = seed << 8 | byte;
    return Random(seed);
}

} // namespace Server
