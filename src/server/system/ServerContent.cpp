#include "server/system/ServerContent.h"

#include "core/Files.h"
#include "core/Installation.h"
#include "core/Json.h"
#include "core/JsonValue.h"
#include "core/RecordTable.h"

namespace Server {
namespace {

void RefuseUnknownMembers(const JsonValue& json, const Codec& codec)
{
    if (json.Is() == JsonValue::Kind::Array && codec.Is == Codec::Kind::List) {
        for (const JsonValue& element : json.Elements())
            RefuseUnknownMembers(element, *codec.Element);
    } else if (json.Is() == JsonValue::Kind::Object && codec.Is == Codec::Kind::Record) {
        for (const auto& [name, content] : json.Members()) {
            const RecordDescription::Member* member = codec.Record().Find(name);
            if (!member)
                throw SerializationError(fmt::format("{} has no member {}", codec.Record().Name(), name));
            RefuseUnknownMembers(content, *member->Type);
        }
    }
}

} // namespace

void ReadServerText(std::string_view text, const Codec& codec, void* value)
{
    const JsonValue json = JsonValue::Parse(text);
    RefuseUnknownMembers(json, codec);
    ReadJson(json, codec, value);
}

void ReadServerContent(std::string_view fileName, const Codec& codec, void* value)
{
    const auto file = ContentFolder() / "server" / fileName;
    const auto text = ReadTextFile(file, IfMissing::Silent);
    if (!text)
        throw std::runtime_error(fmt::format("{} is missing", file.string()));
    try {
        ReadServerText(*text, codec, value);
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), error.what()));
    }
}

} // namespace Server
