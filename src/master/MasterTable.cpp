#include "master/MasterTable.h"

#include "core/Envelope.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "master/MasterLoader.h"
#include "master/RecurringDate.h"

namespace Orvel::AssetManagement {
namespace {

struct KeyHash {
    std::size_t operator()(const MasterKey& key) const
    {
        return (static_cast<std::size_t>(key[0]) * 1'000'003 + key[1]) * 1'000'003 + key[2];
    }
};

std::vector<MasterTable*>& Registered()
{
    static std::vector<MasterTable*> tables;
    return tables;
}

bool IsTuple(const Codec& key)
{
    return key.Is == Codec::Kind::Tuple;
}

std::size_t PartCount(const Codec& key)
{
    return IsTuple(key) ? key.Items.size() : 1;
}

const Codec& PartOf(const Codec& key, std::size_t index)
{
    return IsTuple(key) ? *key.Items[index].Type : key;
}

MasterKey ReadKey(MessagePackReader& reader, const Codec& shape)
{
    if (IsTuple(shape) && reader.ReadArrayHeader() != PartCount(shape))
        throw SerializationError(fmt::format("Expected a key that consists of {} parts", PartCount(shape)));
    MasterKey key{};
    for (std::size_t index = 0; index < PartCount(shape); ++index) {
        if (PartOf(shape, index).Is == Codec::Kind::Bool)
            key[index] = reader.ReadBool();
        else
            ReadValue(reader, CodecOf<int>(), &key[index]);
    }
    return key;
}

void WriteKey(MessagePackWriter& writer, const Codec& shape, const MasterKey& key)
{
    if (IsTuple(shape))
        writer.WriteArrayHeader(PartCount(shape));
    for (std::size_t index = 0; index < PartCount(shape); ++index) {
        if (PartOf(shape, index).Is == Codec::Kind::Bool)
            writer.WriteBool(key[index] != 0);
        else
            writer.WriteInteger(key[index]);
    }
}

} // namespace

// The rows from one reading of the file. They are never freed, because screens and the player's data keep pointers to
// them.
struct MasterTable::Load {
    void Read(ByteView file, const RowType& type)
    {
        const std::optional<Bytes> unpacked = OpenEnvelope(file);
        MessagePackReader reader(unpacked ? *unpacked : file);
        std::vector<const RecordDescription::Member*> dates;
        for (const RecordDescription::Member& member : type.Row->Record().Members())
            if (member.Type->Is == Codec::Kind::Date)
                dates.push_back(&member);
        for (std::size_t left = reader.ReadMapHeader(); left > 0; --left) {
            const auto [entry, isNew] = ByKey.emplace(ReadKey(reader, *type.Key), nullptr);
            if (!isNew)
                throw SerializationError("Two rows have the same key");
            if (reader.TryReadNil())
                continue;
            void* row = Owned.emplace_back(type.Create()).get();
            ReadValue(reader, *type.Row, row);
            for (const RecordDescription::Member* date : dates)
                Codecs::As<Date>(date->In(row)) =
                    RecurringDate::AsOf(MasterLoader::DateOfTurns(), Codecs::As<Date>(date->In(row)));
            entry->second = InOrder.emplace_back(row);
        }
    }

    std::vector<std::shared_ptr<void>> Owned;
    std::vector<const void*> InOrder;
    std::unordered_map<MasterKey, const void*, KeyHash> ByKey;
};

MasterTable::MasterTable(RowType type) : _type(type)
{
    Registered().push_back(this);
}

MasterTable::~MasterTable()
{
    std::erase(Registered(), this);
}

std::span<MasterTable* const> MasterTable::All()
{
    return Registered();
}

MasterTable* MasterTable::Named(std::string_view name)
{
    const auto table = std::ranges::find(All(), name, &MasterTable::Name);
    return table == All().end() ? nullptr : *table;
}

std::string MasterTable::Name() const
{
    return _type.Row->Record().Name();
}

std::string MasterTable::KeyText(const MasterKey& key) const
{
    std::vector<std::string> parts;
    for (std::size_t index = 0; index < PartCount(*_type.Key); ++index) {
        const Codec& part = PartOf(*_type.Key, index);
        if (part.Is == Codec::Kind::Bool)
            parts.push_back(key[index] ? "True" : "False");
        else
            parts.push_back(part.Names ? part.Names().NameOf(key[index]) : std::to_string(key[index]));
    }
    return IsTuple(*_type.Key) ? fmt::format("({})", fmt::join(parts, ", ")) : parts.front();
}

Bytes MasterTable::Write(std::span<const void* const> rows) const
{
    MessagePackWriter writer;
    writer.WriteMapHeader(rows.size());
    for (const void* row : rows) {
        WriteKey(writer, *_type.Key, _type.KeyOf(row));
        WriteValue(writer, *_type.Row, row);
    }
    return WrapInEnvelope(writer.Take());
}

std::span<const void* const> MasterTable::Rows()
{
    return Loaded().InOrder;
}

const void* MasterTable::Find(const MasterKey& key)
{
    const auto& rows = Loaded().ByKey;
    const auto entry = rows.find(key);
    return entry == rows.end() ? nullptr : entry->second;
}

const void* MasterTable::Get(const MasterKey& key)
{
    if (const void* row = Find(key))
        return row;
    throw MasterNotFoundError(fmt::format("Type: {} Key: {}", Name(), KeyText(key)));
}

void MasterTable::FailForNoMatch() const
{
    throw MasterNotFoundError(fmt::format("{} has no matching row", Name()));
}

const MasterTable::Load& MasterTable::Loaded()
{
    if (_current)
        return *_current;
    auto load = std::make_unique<Load>();
    try {
        if (const std::optional<Bytes> file = MasterLoader::LoadBytes(Name()))
            load->Read(*file, _type);
    } catch (const SerializationError& error) {
        throw SerializationError(fmt::format("{} cannot be read: {}", Name(), error.what()));
    }
    _current = _loads.emplace_back(std::move(load)).get();
    return *_current;
}

} // namespace Orvel::AssetManagement
