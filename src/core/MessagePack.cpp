#include "core/MessagePack.h"

#include <bit>
#include <limits>

#include <fmt/format.h>

namespace Engine {
namespace {

// The first bytes of MessagePack values, which tell their type. A name that ends in a number, such as Text8, stands for
// the first of several forms. The codes of the next forms, here Text16 and Text32, follow directly after it.
namespace Code {
constexpr std::uint8_t FixMap = 0x80;
constexpr std::uint8_t FixArray = 0x90;
constexpr std::uint8_t FixText = 0xA0;
constexpr std::uint8_t Nil = 0xC0;
constexpr std::uint8_t False = 0xC2;
constexpr std::uint8_t True = 0xC3;
constexpr std::uint8_t Bytes8 = 0xC4;
constexpr std::uint8_t Extension8 = 0xC7;
constexpr std::uint8_t Float = 0xCA;
constexpr std::uint8_t Double = 0xCB;
constexpr std::uint8_t Unsigned8 = 0xCC;
constexpr std::uint8_t Signed8 = 0xD0;
constexpr std::uint8_t FixExtension1 = 0xD4;
constexpr std::uint8_t Text8 = 0xD9;
constexpr std::uint8_t Array16 = 0xDC;
constexpr std::uint8_t Map16 = 0xDE;
constexpr std::uint8_t NegativeFixInteger = 0xE0;
} // namespace Code

constexpr std::int8_t DateExtension = -1;
constexpr int DateSecondBits = 34;
constexpr int MaxDepth = 64;

// Numbers and lengths are stored in the smallest form that has enough bits. Returns 0 for the form with 1 byte, 1 for 2
// bytes, 2 for 4 bytes and 3 for 8 bytes. The codes of these forms follow each other, so the result is added to the
// code of the 1-byte form.
int StepFor(int bits)
{
    return bits <= 8 ? 0 : bits <= 16 ? 1 : bits <= 32 ? 2 : 3;
}

int StepForLength(std::size_t length)
{
    if (length > std::numeric_limits<std::uint32_t>::max())
        throw SerializationError("A value is too long to be written");
    return StepFor(std::bit_width(length));
}

std::uint64_t BigEndian(ByteView bytes)
{
    std::uint64_t number = 0;
    for (const std::uint8_t byte : bytes)
        number = number << 8 | byte;
    return number;
}

const char* NameOf(MessagePackReader::Form form)
{
    constexpr const char* Names[] = {"nil",    "a bool", "an integer", "an integer", "a float",
                                     "a text", "bytes",  "an array",   "a map",      "an extension"};
    return Names[std::to_underlying(form)];
}

} // namespace

void MessagePackWriter::Put(std::uint8_t code, std::uint64_t value, int size)
{
    _bytes.push_back(code);
    PutNumber(value, size);
}

void MessagePackWriter::PutNumber(std::uint64_t value, int size)
{
    while (size-- > 0)
        _bytes.push_back(value >> 8 * size);
}

void MessagePackWriter::PutLength(std::uint8_t code8, std::size_t length)
{
    const int step = StepForLength(length);
    Put(code8 + step, length, 1 << step);
}

void MessagePackWriter::PutCount(std::uint8_t fixCode, std::uint8_t code16, std::size_t count)
{
    if (count < 16)
        Put(fixCode | count);
    else if (StepForLength(count) < 2)
        Put(code16, count, 2);
    else
        Put(code16 + 1, count, 4);
}

void MessagePackWriter::WriteNil()
{
    Put(Code::Nil);
}

void MessagePackWriter::WriteBool(bool value)
{
    Put(value ? Code::True : Code::False);
}

void MessagePackWriter::WriteInteger(std::int64_t value)
{
    if (value >= 0)
        return WriteUnsigned(value);
    if (value >= -32)
        return Put(value);
    const int step = StepFor(std::bit_width(static_cast<std::uint64_t>(~value)) + 1);
    Put(Code::Signed8 + step, value, 1 << step);
}

void MessagePackWriter::WriteUnsigned(std::uint64_t value)
{
    if (value < Code::FixMap)
        return Put(value);
    const int step = StepFor(std::bit_width(value));
    Put(Code::Unsigned8 + step, value, 1 << step);
}

void MessagePackWriter::WriteInteger32(std::int32_t value)
{
    Put(Code::Signed8 + 2, value, 4);
}

void MessagePackWriter::WriteFloat(float value)
{
    Put(Code::Float, std::bit_cast<std::uint32_t>(value), 4);
}

void MessagePackWriter::WriteDouble(double value)
{
    Put(Code::Double, std::bit_cast<std::uint64_t>(value), 8);
}

void MessagePackWriter::WriteText(std::string_view text)
{
    if (text.size() < 32)
        Put(Code::FixText | text.size());
    else
        PutLength(Code::Text8, text.size());
    WriteRaw(AsBytes(text));
}

void MessagePackWriter::WriteBytes(ByteView bytes)
{
    PutLength(Code::Bytes8, bytes.size());
    WriteRaw(bytes);
}

void MessagePackWriter::WriteBytes32(ByteView bytes)
{
    Put(Code::Bytes8 + 2, bytes.size(), 4);
    WriteRaw(bytes);
}

void MessagePackWriter::WriteDate(Date date)
{
    const std::uint64_t seconds = date.UnixSeconds();
    const std::uint64_t nanoseconds = date.Ticks() % TimeSpan::TicksPerSecond * 100;
    MessagePackWriter payload;
    if (seconds >> DateSecondBits == 0) {
        const std::uint64_t both = nanoseconds << DateSecondBits | seconds;
        payload.PutNumber(both, both >> 32 == 0 ? 4 : 8);
    } else {
        payload.PutNumber(nanoseconds, 4);
        payload.PutNumber(seconds, 8);
    }
    WriteExtension(DateExtension, payload._bytes);
}

void MessagePackWriter::WriteExtension(std::int8_t type, ByteView payload)
{
    if (std::has_single_bit(payload.size()) && payload.size() <= 16)
        Put(Code::FixExtension1 + std::countr_zero(payload.size()));
    else
        PutLength(Code::Extension8, payload.size());
    Put(type);
    WriteRaw(payload);
}

void MessagePackWriter::WriteArrayHeader(std::size_t count)
{
    PutCount(Code::FixArray, Code::Array16, count);
}

void MessagePackWriter::WriteMapHeader(std::size_t count)
{
    PutCount(Code::FixMap, Code::Map16, count);
}

void MessagePackWriter::WriteRaw(ByteView bytes)
{
    Append(_bytes, bytes);
}

MessagePackReader::Nesting::Nesting(MessagePackReader& reader) : _reader(reader)
{
    if (_reader._depth == MaxDepth)
        throw SerializationError("The data is nested too deeply");
    ++_reader._depth;
}

ByteView MessagePackReader::Take(std::uint64_t count)
{
    if (count > _rest.size())
        throw SerializationError("The data ends early");
    return std::exchange(_rest, _rest.subspan(count)).first(count);
}

std::uint64_t MessagePackReader::TakeNumber(int size)
{
    return BigEndian(Take(size));
}

std::uint8_t MessagePackReader::TakeCode(Form expected)
{
    if (NextForm() != expected)
        throw SerializationError(fmt::format("Expected {}, found {}", NameOf(expected), NameOf(NextForm())));
    return TakeNumber(1);
}

MessagePackReader::Form MessagePackReader::NextForm() const
{
    if (_rest.empty())
        throw SerializationError("The data ends early");
    constexpr std::pair<std::uint8_t, Form> FormBelow[] = {
        {Code::FixMap, Form::Unsigned},  {Code::FixArray, Form::Map},         {Code::FixText, Form::Array},
        {Code::Nil, Form::Text},         {Code::Nil + 1, Form::Nil},          {Code::Bytes8, Form::Bool},
        {Code::Extension8, Form::Bytes}, {Code::Float, Form::Extension},      {Code::Unsigned8, Form::Real},
        {Code::Signed8, Form::Unsigned}, {Code::FixExtension1, Form::Signed}, {Code::Text8, Form::Extension},
        {Code::Array16, Form::Text},     {Code::Map16, Form::Array},          {Code::NegativeFixInteger, Form::Map},
    };
    if (_rest[0] == Code::Nil + 1)
        throw SerializationError("The data is not MessagePack");
    for (const auto& [limit, form] : FormBelow)
        if (_rest[0] < limit)
            return form;
    return Form::Signed;
}

bool MessagePackReader::TryReadNil()
{
    const bool isNil = NextForm() == Form::Nil;
    Take(isNil);
    return isNil;
}

bool MessagePackReader::ReadBool()
{
    return TakeCode(Form::Bool) == Code::True;
}

std::int64_t MessagePackReader::ReadInteger()
{
    if (NextForm() == Form::Unsigned) {
        const std::uint64_t number = ReadUnsigned();
        if (!std::in_range<std::int64_t>(number))
            throw SerializationError(fmt::format("The number {} is out of range", number));
        return number;
    }
    const std::uint8_t code = TakeCode(Form::Signed);
    if (code >= Code::NegativeFixInteger)
        return static_cast<std::int8_t>(code);
    const int size = 1 << (code - Code::Signed8);
    const int unusedBits = 64 - 8 * size;
    return static_cast<std::int64_t>(TakeNumber(size) << unusedBits) >> unusedBits;
}

std::uint64_t MessagePackReader::ReadUnsigned()
{
    if (NextForm() == Form::Signed) {
        const std::int64_t number = ReadInteger();
        if (number < 0)
            throw SerializationError(fmt::format("The number {} is out of range", number));
        return number;
    }
    const std::uint8_t code = TakeCode(Form::Unsigned);
    return code < Code::FixMap ? code : TakeNumber(1 << (code - Code::Unsigned8));
}

double MessagePackReader::ReadReal()
{
    if (NextForm() == Form::Signed)
        return ReadInteger();
    if (NextForm() == Form::Unsigned)
        return ReadUnsigned();
    if (TakeCode(Form::Real) == Code::Float)
        return std::bit_cast<float>(static_cast<std::uint32_t>(TakeNumber(4)));
    return std::bit_cast<double>(TakeNumber(8));
}

std::string_view MessagePackReader::ReadText()
{
    const std::uint8_t code = TakeCode(Form::Text);
    return AsText(Take(code < Code::Nil ? code - Code::FixText : TakeNumber(1 << (code - Code::Text8))));
}

ByteView MessagePackReader::ReadBytes()
{
    return Take(TakeNumber(1 << (TakeCode(Form::Bytes) - Code::Bytes8)));
}

Date MessagePackReader::ReadDate()
{
    const auto [type, payload] = ReadExtension();
    if (type != DateExtension || (payload.size() != 4 && payload.size() != 8 && payload.size() != 12))
        throw SerializationError("Expected a date, found another extension");

    const bool isWide = payload.size() == 12;
    const std::uint64_t nanoseconds = isWide ? BigEndian(payload.first(4)) : BigEndian(payload) >> DateSecondBits;
    const std::int64_t seconds = isWide ? BigEndian(payload.last(8)) : BigEndian(payload) % (1ull << DateSecondBits);
    if (nanoseconds >= 1'000'000'000 || seconds < Date::Min().UnixSeconds() || seconds > Date::Max().UnixSeconds())
        throw SerializationError("A date is out of range");
    return Date::FromUnixSeconds(seconds) + TimeSpan::FromTicks(nanoseconds / 100);
}

MessagePackReader::Extension MessagePackReader::ReadExtension()
{
    const std::uint8_t code = TakeCode(Form::Extension);
    const std::uint64_t length =
        code >= Code::FixExtension1 ? 1 << (code - Code::FixExtension1) : TakeNumber(1 << (code - Code::Extension8));
    const auto type = static_cast<std::int8_t>(TakeNumber(1));
    return {type, Take(length)};
}

std::size_t MessagePackReader::ReadArrayHeader()
{
    const std::uint8_t code = TakeCode(Form::Array);
    const std::uint64_t count = code < Code::Nil ? code - Code::FixArray : TakeNumber(2 << (code - Code::Array16));
    if (count > _rest.size())
        throw SerializationError("The data ends early");
    return count;
}

std::size_t MessagePackReader::ReadMapHeader()
{
    const std::uint8_t code = TakeCode(Form::Map);
    const std::uint64_t count = code < Code::Nil ? code - Code::FixMap : TakeNumber(2 << (code - Code::Map16));
    if (2 * count > _rest.size())
        throw SerializationError("The data ends early");
    return count;
}

ByteView MessagePackReader::Skip()
{
    const ByteView start = _rest;
    switch (const Form form = NextForm()) {
    case Form::Nil:
    case Form::Bool:
        Take(1);
        break;
    case Form::Signed:
    case Form::Unsigned:
    case Form::Real:
        ReadReal();
        break;
    case Form::Text:
        ReadText();
        break;
    case Form::Bytes:
        ReadBytes();
        break;
    case Form::Extension:
        ReadExtension();
        break;
    case Form::Array:
    case Form::Map: {
        const Nesting nesting(*this);
        for (std::size_t left = form == Form::Map ? 2 * ReadMapHeader() : ReadArrayHeader(); left > 0; --left)
            Skip();
        break;
    }
    }
    return start.first(start.size() - _rest.size());
}

} // namespace Engine
