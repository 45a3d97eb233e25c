#include "core/JsonValue.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace Engine {

// Receives the events of the JSON library's parser, which prescribes the names of most of these functions.
class JsonValue::Builder {
public:
    explicit Builder(std::string_view text) : _text(text) {}

    bool null() { return Put(std::monostate()); }
    bool boolean(bool value) { return Put(value); }
    bool number_integer(std::int64_t value) { return Put(value); }
    bool number_float(double value, const std::string&) { return Put(value); }
    bool string(std::string& text) { return Put(std::move(text)); }
    bool binary(nlohmann::json::binary_t&) { return false; }
    bool start_object(std::size_t) { return Open(std::vector<Member>()); }
    bool start_array(std::size_t) { return Open(std::vector<JsonValue>()); }
    bool end_object() { return Close(); }
    bool end_array() { return Close(); }

    bool number_unsigned(std::uint64_t value)
    {
        return std::in_range<std::int64_t>(value) ? Put(static_cast<std::int64_t>(value))
                                                  : Put(static_cast<double>(value));
    }

    bool key(std::string& name)
    {
        std::get<std::vector<Member>>(_open.back()->_content).push_back({std::move(name), {}});
        return true;
    }

    // The library's own error message is not used, because it quotes the text, which may contain a secret.
    bool parse_error(std::size_t position, const std::string&, const std::exception&)
    {
        const auto line = static_cast<int>(1 + std::ranges::count(_text.substr(0, position), '\n'));
        throw JsonSyntaxError(fmt::format("The text is not valid JSON at byte {}, in line {}", position, line), line);
    }

    JsonValue Root;

private:
    static constexpr std::size_t MaxDepth = 64;

    JsonValue& NextValue()
    {
        if (_open.empty())
            return Root;
        if (auto* elements = std::get_if<std::vector<JsonValue>>(&_open.back()->_content))
            return elements->emplace_back();
        return std::get<std::vector<Member>>(_open.back()->_content).back().Value;
    }

    bool Put(auto content)
    {
        NextValue()._content = std::move(content);
        return true;
    }

    bool Open(auto container)
    {
        if (_open.size() == MaxDepth)
            throw SerializationError("The text is nested too deeply");
        _open.push_back(&NextValue());
        _open.back()->_content = std::move(container);
        return true;
    }

    bool Close()
    {
        _open.pop_back();
        return true;
    }

    std::string_view _text;
    std::vector<JsonValue*> _open;
};

JsonValue JsonValue::Parse(std::string_view text)
{
    Builder builder(text);
    nlohmann::json::sax_parse(text, &builder);
    return std::move(builder.Root);
}

template <class T> const T& JsonValue::Get(const char* expected) const
{
    if (const T* content = std::get_if<T>(&_content))
        return *content;
    throw SerializationError(fmt::format("Expected {}", expected));
}

bool JsonValue::AsBool() const
{
    return Get<bool>("true or false");
}

std::int64_t JsonValue::AsInteger() const
{
    if (const double* real = std::get_if<double>(&_content); real && std::abs(*real) < 0x1p63 && *real == Round(*real))
        return static_cast<std::int64_t>(*real);
    return Get<std::int64_t>("a whole number");
}

double JsonValue::AsReal() const
{
    return Is() == Kind::Integer ? static_cast<double>(AsInteger()) : Get<double>("a number");
}

const std::string& JsonValue::AsText() const
{
    return Get<std::string>("a text");
}

std::span<const JsonValue> JsonValue::Elements() const
{
    return Get<std::vector<JsonValue>>("an array");
}

std::span<const JsonValue::Member> JsonValue::Members() const
{
    return Get<std::vector<Member>>("an object");
}

const JsonValue* JsonValue::Find(std::string_view name) const
{
    for (const Member& member : Members())
        if (member.Name == name)
            return &member.Value;
    return nullptr;
}

} // namespace Engine
