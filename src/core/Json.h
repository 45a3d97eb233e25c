#pragma once

#include <string>
#include <string_view>

#include "core/Codec.h"
#include "core/MessagePack.h"

namespace Engine {

class JsonValue;

// Writes a record as JSON. Members are written in the order in which Describe() lists them, and without spaces, so
// equal records give equal text. Enumerations become numbers, dates become text, and bytes become Base64. Maps and
// unions cannot be written. A record that contains a map must copy it to a list in OnBeforeSerialize(), and restore it
// in OnAfterDeserialize().
std::string WriteJson(const Codec& codec, const void* value);
// Read JSON into an existing value. Members that the text does not contain keep their value, and unknown members are
// ignored. Enumerations may be given by number or by name. Throw SerializationError when the text is not valid JSON, or
// contains a value that does not fit its member.
void ReadJson(std::string_view text, const Codec& codec, void* value);
void ReadJson(const JsonValue& json, const Codec& codec, void* value);

template <class T> std::string ToJson(const T& value)
{
    return WriteJson(CodecOf<T>(), &value);
}

template <class T> void FromJsonOverwrite(std::string_view text, T& value)
{
    ReadJson(text, CodecOf<T>(), &value);
}

// Members that the text does not contain keep the value that the constructor has set.
template <class T> T FromJson(std::string_view text)
{
    T value = T();
    FromJsonOverwrite(text, value);
    return value;
}

} // namespace Engine
