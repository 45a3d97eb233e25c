#include "core/Serializer.h"

#include <fmt/format.h>

#include "core/Envelope.h"
#include "core/RecordTable.h"

namespace Engine {
namespace {

using Codecs::As;
using Kind = Codec::Kind;
using Nesting = MessagePackReader::Nesting;

// An error whose message already says where the error is. When a member cannot be read, its record adds the names of
// the record and the member to the message, and throws a MemberError. The records that contain this record pass the
// MemberError on unchanged.
class MemberError : public SerializationError {
public:
    using SerializationError::SerializationError;
};

void WriteRecord(MessagePackWriter& writer, const RecordDescription& description, const void* record)
{
    description.BeforeWrite(record);
    writer.WriteArrayHeader(description.KeyCount());
    for (int key = 0; key < description.KeyCount(); ++key) {
        if (const RecordDescription::Member* member = description.Find(key))
            WriteValue(writer, *member->Type, member->In(record));
        else
            writer.WriteNil();
    }
}

void WriteUnion(MessagePackWriter& writer, const UnionDescription& description, const void* pointer)
{
    const UnionDescription::Case* held = description.CaseOf(pointer);
    if (!held)
        return writer.WriteNil();
    writer.WriteArrayHeader(2);
    writer.WriteInteger32(held->Key);
    WriteValue(writer, *held->Type, held->Content(pointer));
}

void ReadInteger(MessagePackReader& reader, const Codec& codec, void* value)
{
    const bool fits = reader.NextForm() == MessagePackReader::Form::Unsigned
                          ? codec.SetUnsigned(value, reader.ReadUnsigned())
                          : codec.SetInteger(value, reader.ReadInteger());
    if (!fits)
        throw SerializationError("A number is out of range");
}

void ReadContainer(MessagePackReader& reader, const Codec& codec, void* container)
{
    const Nesting nesting(reader);
    codec.Clear(container);
    for (std::size_t left = codec.Key ? reader.ReadMapHeader() : reader.ReadArrayHeader(); left > 0; --left) {
        const bool added = codec.Add(container, [&](void* key, void* element) {
            if (key)
                ReadValue(reader, *codec.Key, key);
            ReadValue(reader, *codec.Element, element);
        });
        if (!added)
            throw SerializationError("A map contains the same key twice");
    }
}

void ReadTuple(MessagePackReader& reader, const Codec& codec, void* tuple)
{
    const Nesting nesting(reader);
    const std::size_t count = reader.ReadArrayHeader();
    if (count != codec.Items.size() && !codec.AnyLength)
        throw SerializationError(fmt::format("Expected a tuple of {} items, found {}", codec.Items.size(), count));
    codec.SetZero(tuple);
    for (std::size_t index = 0; index < count; ++index) {
        if (index < codec.Items.size())
            ReadValue(reader, *codec.Items[index].Type, codec.Items[index].Of(tuple));
        else
            reader.Skip();
    }
}

void ReadRecord(MessagePackReader& reader, const Codec& codec, void* record)
{
    const Nesting nesting(reader);
    const RecordDescription& description = codec.Record();
    codec.SetZero(record);
    for (std::size_t key = 0, count = reader.ReadArrayHeader(); key < count; ++key) {
        const RecordDescription::Member* member = description.Find(key);
        if (!member) {
            reader.Skip();
            continue;
        }
        try {
            ReadValue(reader, *member->Type, member->In(record));
        } catch (const MemberError&) {
            throw;
        } catch (const SerializationError& error) {
            throw MemberError(fmt::format("{} (in {}.{})", error.what(), description.Name(), member->Name));
        }
    }
    description.AfterRead(record);
}

void ReadUnion(MessagePackReader& reader, const Codec& codec, void* pointer)
{
    const Nesting nesting(reader);
    if (reader.ReadArrayHeader() != 2)
        throw MemberError(fmt::format("Invalid Union data was detected. Type:global::{}", codec.Union().Name()));
    std::int32_t key = 0;
    ReadInteger(reader, CodecOf<std::int32_t>(), &key);

    codec.Clear(pointer);
    const UnionDescription::Case* held = codec.Union().Find(key);
    if (!held)
        reader.Skip();
    else if (!reader.TryReadNil())
        ReadValue(reader, *held->Type, held->Create(pointer));
}

bool MayBeNil(Kind kind)
{
    return kind == Kind::Nil || kind == Kind::Text || kind == Kind::Bytes || kind == Kind::Nullable
           || kind == Kind::List || kind == Kind::Map || kind == Kind::Record || kind == Kind::Union;
}

bool TravelsPlain(Kind kind)
{
    return kind == Kind::Bool || kind == Kind::Integer || kind == Kind::Float || kind == Kind::Double;
}

} // namespace

void WriteValue(MessagePackWriter& writer, const Codec& codec, const void* value)
{
    switch (codec.Is) {
    case Kind::Nil:
        return writer.WriteNil();
    case Kind::Bool:
        return writer.WriteBool(As<bool>(value));
    case Kind::Integer:
    case Kind::Enum:
        if (codec.IsSigned)
            return writer.WriteInteger(codec.GetInteger(value));
        return writer.WriteUnsigned(codec.GetInteger(value));
    case Kind::Float:
        return writer.WriteFloat(As<float>(value));
    case Kind::Double:
        return writer.WriteDouble(As<double>(value));
    case Kind::Text:
        return writer.WriteText(As<std::string>(value));
    case Kind::Bytes:
        return writer.WriteBytes(As<Bytes>(value));
    case Kind::Date:
        return writer.WriteDate(As<Date>(value));
    case Kind::Nullable:
        if (const void* content = codec.Content(value))
            return WriteValue(writer, *codec.Element, content);
        return writer.WriteNil();
    case Kind::List:
        writer.WriteArrayHeader(codec.Count(value));
        return codec.Visit(value,
                           [&](const void*, const void* element) { WriteValue(writer, *codec.Element, element); });
    case Kind::Map:
        writer.WriteMapHeader(codec.Count(value));
        return codec.Visit(value, [&](const void* key, const void* element) {
            WriteValue(writer, *codec.Key, key);
            WriteValue(writer, *codec.Element, element);
        });
    case Kind::Tuple:
        writer.WriteArrayHeader(codec.Items.size());
        for (const Codec::TupleItem& item : codec.Items)
            WriteValue(writer, *item.Type, item.Of(const_cast<void*>(value)));
        return;
    case Kind::Record:
        return WriteRecord(writer, codec.Record(), value);
    case Kind::Union:
        return WriteUnion(writer, codec.Union(), value);
    }
}

void ReadValue(MessagePackReader& reader, const Codec& codec, void* value)
{
    if (MayBeNil(codec.Is) && reader.TryReadNil())
        return codec.SetZero(value);

    switch (codec.Is) {
    case Kind::Nil:
        throw SerializationError("Expected nil");
    case Kind::Bool:
        As<bool>(value) = reader.ReadBool();
        return;
    case Kind::Integer:
    case Kind::Enum:
        return ReadInteger(reader, codec, value);
    case Kind::Float:
        As<float>(value) = static_cast<float>(reader.ReadReal());
        return;
    case Kind::Double:
        As<double>(value) = reader.ReadReal();
        return;
    case Kind::Text:
        As<std::string>(value) = reader.ReadText();
        return;
    case Kind::Bytes:
        As<Bytes>(value).clear();
        return Append(As<Bytes>(value), reader.ReadBytes());
    case Kind::Date:
        As<Date>(value) = reader.ReadDate();
        return;
    case Kind::Nullable:
        return ReadValue(reader, *codec.Element, codec.Create(value));
    case Kind::List:
    case Kind::Map:
        return ReadContainer(reader, codec, value);
    case Kind::Tuple:
        return ReadTuple(reader, codec, value);
    case Kind::Record:
        return ReadRecord(reader, codec, value);
    case Kind::Union:
        return ReadUnion(reader, codec, value);
    }
}

Bytes Serialize(const Codec& codec, const void* value)
{
    MessagePackWriter writer;
    WriteValue(writer, codec, value);
    return TravelsPlain(codec.Is) ? writer.Take() : WrapInEnvelope(writer.Take());
}

void Deserialize(ByteView bytes, const Codec& codec, void* value)
{
    const std::optional<Bytes> unpacked = OpenEnvelope(bytes);
    MessagePackReader reader(unpacked ? *unpacked : bytes);
    ReadValue(reader, codec, value);
}

} // namespace Engine
