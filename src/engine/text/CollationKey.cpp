#include "engine/text/CollationKey.h"

#include <memory>
#include <stdexcept>

#include <unicode/coll.h>
#include <unicode/sortkey.h>

namespace Engine {

namespace {

void ThrowOnFailure(UErrorCode status)
{
    if (U_FAILURE(status))
        throw std::runtime_error(std::string("Texts cannot be sorted: ") + u_errorName(status));
}

std::unique_ptr<icu::Collator> MakeCollator()
{
    UErrorCode status = U_ZERO_ERROR;
    std::unique_ptr<icu::Collator> collator(icu::Collator::createInstance(icu::Locale::getTaiwan(), status));
    ThrowOnFailure(status);
    return collator;
}

} // namespace

CollationKey::CollationKey(const std::string& text)
{
    static const std::unique_ptr<icu::Collator> collator = MakeCollator();
    UErrorCode status = U_ZERO_ERROR;
    icu::CollationKey key;
    collator->getCollationKey(icu::UnicodeString::fromUTF8(text), key, status);
    ThrowOnFailure(status);
    std::int32_t size = 0;
    const std::uint8_t* bytes = key.getByteArray(size);
    _key.assign(bytes, bytes + size);
}

} // namespace Engine
