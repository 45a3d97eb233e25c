#pragma once

#include "core/Codec.h"
#include "core/MessagePack.h"

namespace Engine {

// Convert a value to MessagePack and back, in the form in which values are sent and stored. Numbers and bools are
// written as they are, and everything else is compressed (see core/Envelope.h). Deserialize() accepts compressed and
// uncompressed data, and throws SerializationError when it cannot read the data.
Bytes Serialize(const Codec& codec, const void* value);
void Deserialize(ByteView bytes, const Codec& codec, void* value);

// Write or read a value as a part of a larger message. The value itself is not compressed.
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

// When the data is nil and T is a record, all members of the result are zero. To tell nil apart from a record of zeros,
// read a std::shared_ptr or std::optional of the record instead.
template <class T> T Deserialize(ByteView bytes)
{
    T value = T();
    Deserialize(bytes, CodecOf<T>(), &value);
    return value;
}

// Returns a copy that shares nothing with the original. Only the members that Describe() lists are copied.
template <class T> T DeepCopy(const T& value)
{
    return Deserialize<T>(SerializePlain(value));
}

// Compares only the members that Describe() lists.
template <class T> bool DeepEquals(const T& left, const T& right)
{
    return SerializePlain(left) == SerializePlain(right);
}

} // namespace Engine
