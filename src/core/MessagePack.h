#pragma once

#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string_view>

#include "core/Bytes.h"
#include "core/Date.h"

namespace Engine {

// Thrown when data is damaged, exceeds a limit, or does not have the expected type.
class SerializationError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Appends MessagePack values in their shortest form. Only WriteInteger32() and WriteBytes32() always use the 32-bit
// form.
class MessagePackWriter {
public:
    void WriteNil();
    void WriteBool(bool value);
    void WriteInteger(std::int64_t value);
    void WriteUnsigned(std::uint64_t value);
    void WriteInteger32(std::int32_t value);
    void WriteFloat(float value);
    void WriteDouble(double value);
    void WriteText(std::string_view text);
    void WriteBytes(ByteView bytes);
    void WriteBytes32(ByteView bytes);
    void WriteDate(Date date);
    void WriteExtension(std::int8_t type, ByteView payload);
    void WriteArrayHeader(std::size_t count);
    void WriteMapHeader(std::size_t count);
    // Appends bytes that are already MessagePack.
    void WriteRaw(ByteView bytes);

    Bytes Take() { return std::move(_bytes); }

private:
    void Put(std::uint8_t code, std::uint64_t value = 0, int size = 0);
    void PutNumber(std::uint64_t value, int size);
    void PutLength(std::uint8_t code8, std::size_t length);
    void PutCount(std::uint8_t fixCode, std::uint8_t code16, std::size_t count);

    Bytes _bytes;
};

// Reads MessagePack values from bytes that may be damaged or malicious. The texts and bytes that it returns are views
// into the original bytes.
class MessagePackReader {
public:
    enum class Form { Nil, Bool, Signed, Unsigned, Real, Text, Bytes, Array, Map, Extension };

    struct Extension {
        std::int8_t Type;
        ByteView Payload;
    };

    // Limits how deeply the data may be nested. Keep a Nesting object alive while you read the elements of an array or
    // a map. The constructor throws SerializationError at the 65th level.
    class Nesting {
    public:
        explicit Nesting(MessagePackReader& reader);
        Nesting(const Nesting&) = delete;
        ~Nesting() { --_reader._depth; }

    private:
        MessagePackReader& _reader;
    };

    explicit MessagePackReader(ByteView bytes) : _rest(bytes) {}

    ByteView Rest() const { return _rest; }
    Form NextForm() const;

    // Returns whether the next value is nil, and skips it if so.
    bool TryReadNil();
    bool ReadBool();
    std::int64_t ReadInteger();
    std::uint64_t ReadUnsigned();
    // Accepts a float, a double or an integer.
    double ReadReal();
    std::string_view ReadText();
    ByteView ReadBytes();
    Date ReadDate();
    Extension ReadExtension();
    // Return the number of elements of an array, or of pairs in a map. Throw when the rest of the data is too short for
    // them.
    std::size_t ReadArrayHeader();
    std::size_t ReadMapHeader();
    // Skips one value with everything inside it, and returns its bytes.
    ByteView Skip();

private:
    ByteView Take(std::uint64_t count);
    std::uint64_t TakeNumber(int size);
    std::uint8_t TakeCode(Form expected);

    ByteView _rest;
    int _depth = 0;
};

} // namespace Engine
