#pragma once

#include "core/Codec.h"
#include "core/MessagePack.h"

namespace Engine {

// A value as MessagePack, in the form in which it travels and is stored: numbers and bools plain, all else in the
// compressed envelope. Reading takes both forms and throws SerializationError for what it cannot read.
Bytes Serialize(const Codec& codec, const void* value);
void Deserialize(ByteView bytes, const Codec& codec, void* value);

// A value inside a larger message, without an envelope.
void WriteValue(MessagePackWriter& writer, const Codec& codec, const void* value);
void ReadValue(MessagePackReader& reader, const Codec& codec, void* value);

template <class T> Bytes Serialize(const T& value)
{
    return Serialize(CodecOf<T>(), &value);
}

template <class T> Bytes SerializePlain(const T& value)
{
    MessagePackWriter writer;
    WriteValue(writer, CodecOf<T>(), &value);
    return writer.Take();
}

// Nil gives a record with all members zero; ask for a std::shared_ptr or std::optional of it to tell the two apart.
template <class T> T Deserialize(ByteView bytes)
{
    T value = T();
    Deserialize(bytes, CodecOf<T>(), &value);
    return value;
}

// A copy of all that the tables name, which shares nothing with the original.
template <class T> T DeepCopy(const T& value)
{
    return Deserialize<T>(SerializePlain(value));
}

// Whether two values are equal in all that the tables name.
template <class T> bool DeepEquals(const T& left, const T& right)
{
    return SerializePlain(left) == SerializePlain(right);
}

} // namespace Engine
