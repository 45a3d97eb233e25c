#pragma once

#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string_view>

#include "core/Bytes.h"
#include "core/Date.h"

namespace Engine {

// Data that is damaged, beyond the limits, or not of the form that was asked for.
class SerializationError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Appends MessagePack values, each in its shortest form unless the name says otherwise.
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
    // Bytes that are MessagePack already.
    void WriteRaw(ByteView bytes);

    Bytes Take() { return std::move(_bytes); }

private:
    void Put(std::uint8_t code, std::uint64_t value = 0, int size = 0);
    void PutNumber(std::uint64_t value, int size);
    void PutLength(std::uint8_t code8, std::size_t length);
    void PutCount(std::uint8_t fixCode, std::uint8_t code16, std::size_t count);

    Bytes _bytes;
};

// Takes MessagePack values from bytes that nobody has vouched for. Texts and bytes are views into them.
class MessagePackReader {
public:
    enum class Form { Nil, Bool, Signed, Unsigned, Real, Text, Bytes, Array, Map, Extension };

    struct Extension {
        std::int8_t Type;
        ByteView Payload;
    };

    // Held while reading the elements of an array or a map; refuses the 65th level.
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

    // Takes the next value only if it is nil.
    bool TryReadNil();
    bool ReadBool();
    std::int64_t ReadInteger();
    std::uint64_t ReadUnsigned();
    // Either size of float, or an integer.
    double ReadReal();
    std::string_view ReadText();
    ByteView ReadBytes();
    Date ReadDate();
    Extension ReadExtension();
    // The count is never more than the bytes that are left could hold.
    std::size_t ReadArrayHeader();
    std::size_t ReadMapHeader();
    // Passes over one value with all that it holds, and returns its bytes.
    ByteView Skip();

private:
    ByteView Take(std::uint64_t count);
    std::uint64_t TakeNumber(int size);
    std::uint8_t TakeCode(Form expected);

    ByteView _rest;
    int _depth = 0;
};

} // namespace Engine
