#include "core/Json.h"

#include <fmt/format.h>

#include "core/JsonValue.h"
#include "core/RecordTable.h"
#include "core/Utf8.h"

namespace Engine {
namespace {

using Codecs::As;
using Kind = Codec::Kind;

[[noreturn]] void FailForKind()
{
    throw SerializationError("Maps and unions cannot be written as JSON");
}

class Writer {
public:
    void Write(const Codec& codec, const void* value)
    {
        switch (codec.Is) {
        case Kind::Nil:
            return Put("null");
        case Kind::Bool:
            return Put(As<bool>(value) ? "true" : "false");
        case Kind::Integer:
        case Kind::Enum:
            // Unsigned numbers from 2^63 on are written as the negative number with the same bits, for readers that
            // know only signed numbers.
            return Put(std::to_string(codec.GetInteger(value)));
        case Kind::Float:
            return WriteReal(As<float>(value));
        case Kind::Double:
            return WriteReal(As<double>(value));
        case Kind::Text:
            return WriteText(As<std::string>(value));
        case Kind::Bytes:
            return WriteText(ToBase64(As<Bytes>(value)));
        case Kind::Date:
            return WriteText(As<Date>(value).ToString());
        case Kind::Nullable:
            return codec.Content(value) ? Write(*codec.Element, codec.Content(value)) : Put("null");
        case Kind::List:
            Put("[");
            codec.Visit(value, [&](const void*, const void* element) { WriteItem(*codec.Element, element); });
            return Close(']');
        case Kind::Tuple:
            Put("[");
            for (const Codec::TupleItem& item : codec.Items)
                WriteItem(*item.Type, item.Of(const_cast<void*>(value)));
            return Close(']');
        case Kind::Record:
            return WriteRecord(codec.Record(), value);
        case Kind::Map:
        case Kind::Union:
            FailForKind();
        }
    }

    std::string Text;

private:
    void Put(std::string_view piece) { Text += piece; }

    void WriteItem(const Codec& codec, const void* value)
    {
        Write(codec, value);
        Put(",");
    }

    void Close(char bracket)
    {
        if (Text.ends_with(','))
            Text.pop_back();
        Text += bracket;
    }

    // JSON has no infinity and no "not a number". They are written as null, which is read as 0.
    void WriteReal(auto number) { Put(std::isfinite(number) ? fmt::format("{}", number) : "null"); }

    void WriteText(std::string_view text)
    {
        Put("\"");
        for (const char32_t character : Utf8::Decode(text)) {
            if (character == '"' || character == '\\')
                Text += {'\\', static_cast<char>(character)};
            else if (character == '\n')
                Put("\\n");
            else if (character < ' ')
                Put(fmt::format("\\u{:04x}", static_cast<unsigned>(character)));
            else
                Utf8::Append(Text, character);
        }
        Put("\"");
    }

    void WriteRecord(const RecordDescription& description, const void* record)
    {
        description.BeforeWrite(record);
        Put("{");
        for (const RecordDescription::Member& member : description.Members()) {
            WriteText(member.Name);
            Put(":");
            WriteItem(*member.Type, member.In(record));
        }
        Close('}');
    }
};

template <class T> T Expect(std::optional<T> value, const char* expected)
{
    if (!value)
        throw SerializationError(fmt::format("Expected {}", expected));
    return *std::move(value);
}

void ReadInteger(const JsonValue& json, const Codec& codec, void* value)
{
    const std::int64_t number = json.AsInteger();
    const bool isBitPattern = !codec.IsSigned && codec.Size == sizeof number;
    if (!(isBitPattern ? codec.SetUnsigned(value, number) : codec.SetInteger(value, number)))
        throw SerializationError(fmt::format("The number {} is out of range", number));
}

void ReadEnumName(std::string_view name, const Codec& codec, void* value)
{
    const EnumTable::Entry* entry = codec.Names().Find(name);
    if (!entry)
        throw SerializationError(fmt::format("The enumeration has no member {}", name));
    codec.SetInteger(value, entry->Value);
}

void ReadTuple(const JsonValue& json, const Codec& codec, void* tuple)
{
    if (json.Elements().size() != codec.Items.size())
        throw SerializationError(fmt::format("Expected {} items", codec.Items.size()));
    for (std::size_t index = 0; index < codec.Items.size(); ++index)
        ReadJson(json.Elements()[index], *codec.Items[index].Type, codec.Items[index].Of(tuple));
}

void ReadRecord(const JsonValue& json, const RecordDescription& description, void* record)
{
    for (const auto& [name, content] : json.Members()) {
        const RecordDescription::Member* member = description.Find(name);
        if (!member)
            continue;
        try {
            ReadJson(content, *member->Type, member->In(record));
        } catch (const SerializationError& error) {
            throw SerializationError(fmt::format("{}: {}", name, error.what()));
        }
    }
    description.AfterRead(record);
}

} // namespace

std::string WriteJson(const Codec& codec, const void* value)
{
    Writer writer;
    writer.Write(codec, value);
    return std::move(writer.Text);
}

void ReadJson(std::string_view text, const Codec& codec, void* value)
{
    ReadJson(JsonValue::Parse(text), codec, value);
}

void ReadJson(const JsonValue& json, const Codec& codec, void* value)
{
    if (json.Is() == JsonValue::Kind::Null)
        return codec.SetZero(value);

    switch (codec.Is) {
    case Kind::Nil:
        throw SerializationError("Expected null");
    case Kind::Bool:
        As<bool>(value) = json.AsBool();
        return;
    case Kind::Enum:
        if (codec.Names && json.Is() == JsonValue::Kind::Text)
            return ReadEnumName(json.AsText(), codec, value);
        [[fallthrough]];
    case Kind::Integer:
        return ReadInteger(json, codec, value);
    case Kind::Float:
        As<float>(value) = static_cast<float>(json.AsReal());
        return;
    case Kind::Double:
        As<double>(value) = json.AsReal();
        return;
    case Kind::Text:
        As<std::string>(value) = json.AsText();
        return;
    case Kind::Bytes:
        As<Bytes>(value) = Expect(FromBase64(json.AsText()), "Base64");
        return;
    case Kind::Date:
        As<Date>(value) = Expect(Date::Parse(json.AsText()), "a date");
        return;
    case Kind::Nullable: {
        void* present = const_cast<void*>(codec.Content(value));
        return ReadJson(json, *codec.Element, present ? present : codec.Create(value));
    }
    case Kind::List:
        codec.Clear(value);
        for (const JsonValue& item : json.Elements())
            codec.Add(value, [&](void*, void* element) { ReadJson(item, *codec.Element, element); });
        return;
    case Kind::Tuple:
        return ReadTuple(json, codec, value);
    case Kind::Record:
        return ReadRecord(json, codec.Record(), value);
    case Kind::Map:
    case Kind::Union:
        FailForKind();
    }
}

} // namespace Engine
