#pragma once

#include <string>
#include <string_view>

#include "core/Codec.h"
#include "core/MessagePack.h"

namespace Engine {

class JsonValue;

// Records as JSON: members in the order of their table, no blanks, enumerations as numbers, so that equal records give
// equal text. Dates are text and bytes Base64. Maps are refused; their owners keep them as lists in the two hooks.
std::string WriteJson(const Codec& codec, const void* value);
// Touches only the members that the text has and ignores unknown ones. Enumerations may also stand by name.
// Throws SerializationError.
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

// Missing members keep what the constructor set.
template <class T> T FromJson(std::string_view text)
{
    T value = T();
    FromJsonOverwrite(text, value);
    return value;
}

} // namespace Engine
