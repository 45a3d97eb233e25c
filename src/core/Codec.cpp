#include "core/Codec.h"

#include <bit>
#include <cstring>

#include "core/RecordTable.h"

namespace Engine {

using Codecs::As;

static_assert(std::endian::native == std::endian::little, "Integers of every size are copied by their low bytes");

std::int64_t Codec::GetInteger(const void* value) const
{
    std::int64_t number = 0;
    std::memcpy(&number, value, Size);
    const int unusedBits = 64 - 8 * Size;
    return IsSigned ? number << unusedBits >> unusedBits : number;
}

bool Codec::SetInteger(void* value, std::int64_t number) const
{
    if (number >= 0)
        return SetUnsigned(value, number);
    if (!IsSigned || number >> (8 * Size - 1) != -1)
        return false;
    std::memcpy(value, &number, Size);
    return true;
}

bool Codec::SetUnsigned(void* value, std::uint64_t number) const
{
    if (static_cast<int>(std::bit_width(number)) > 8 * Size - IsSigned)
        return false;
    std::memcpy(value, &number, Size);
    return true;
}

void Codec::SetZero(void* value) const
{
    switch (Is) {
    case Kind::Nil:
        break;
    case Kind::Bool:
        As<bool>(value) = false;
        break;
    case Kind::Integer:
    case Kind::Enum:
        SetInteger(value, 0);
        break;
    case Kind::Float:
        As<float>(value) = 0;
        break;
    case Kind::Double:
        As<double>(value) = 0;
        break;
    case Kind::Text:
        As<std::string>(value).clear();
        break;
    case Kind::Bytes:
        As<Bytes>(value).clear();
        break;
    case Kind::Date:
        As<Date>(value) = {};
        break;
    case Kind::Nullable:
    case Kind::List:
    case Kind::Map:
    case Kind::Union:
        Clear(value);
        break;
    case Kind::Tuple:
        for (const TupleItem& item : Items)
            item.Type->SetZero(item.Of(value));
        break;
    case Kind::Record:
        for (const RecordDescription::Member& member : Record().Members())
            member.Type->SetZero(member.In(value));
        break;
    }
}

} // namespace Engine
