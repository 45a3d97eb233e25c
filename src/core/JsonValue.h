#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "core/MessagePack.h"

namespace Engine {

struct JsonSyntaxError : SerializationError {
    JsonSyntaxError(const std::string& message, int line) : SerializationError(message), Line(line) {}

    int Line; // where the error is, counted from 1
};

// A JSON document as a tree, for texts whose structure no record describes. The functions for one type, such as
// AsInteger(), throw SerializationError when the value has another type.
class JsonValue {
public:
    enum class Kind { Null, Bool, Integer, Real, Text, Array, Object };
    struct Member;

    // Throws JsonSyntaxError when the text is not JSON, and SerializationError when it is nested more than 64 levels
    // deep.
    static JsonValue Parse(std::string_view text);

    Kind Is() const { return static_cast<Kind>(_content.index()); }

    bool AsBool() const;
    // Accepts an integer, or a real number without a fraction, such as 3.0.
    std::int64_t AsInteger() const;
    double AsReal() const;
    const std::string& AsText() const;
    std::span<const JsonValue> Elements() const;
    // The members of an object, in the order of the document.
    std::span<const Member> Members() const;
    // Returns the value of a member. Null when the object has no member of this name.
    const JsonValue* Find(std::string_view name) const;

private:
    class Builder;

    template <class T> const T& Get(const char* expected) const;

    std::variant<std::monostate, bool, std::int64_t, double, std::string, std::vector<JsonValue>, std::vector<Member>>
        _content;
};

struct JsonValue::Member {
    std::string Name;
    JsonValue Value;
};

} // namespace Engine
