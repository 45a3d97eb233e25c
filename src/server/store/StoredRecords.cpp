#include "server/store/StoredRecords.h"

#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "server/store/Database.h"
#include "server/store/ShownRecord.h"

namespace Server {

namespace {

Bytes Encode(const Codec& codec, const void* record)
{
    MessagePackWriter writer;
    WriteValue(writer, codec, record);
    return writer.Take();
}

} // namespace

void StoredRecords::MakeTable(Database& store)
{
    store.RunScript("CREATE TABLE IF NOT EXISTS records (user INTEGER, type TEXT, content BLOB, "
                    "PRIMARY KEY (user, type))");
}

void StoredRecords::WriteBack()
{
    for (const auto& [key, held] : _held) {
        const auto& [userId, codec] = key;
        Bytes content = Encode(*codec, held.Record.get());
        if (content == held.AsLoaded)
            continue;
        if (const ShownRecordBase* type = ShownRecordBase::Of(*codec))
            if (const auto stored = Read(userId, *codec))
                content = type->MergeWithStored(*stored, held.Record.get());
        _store.Run("REPLACE INTO records VALUES (?, ?, ?)", {userId, codec->Record().Name(), std::move(content)});
    }
}

std::shared_ptr<void> StoredRecords::Get(std::int64_t userId, const Codec& codec, std::shared_ptr<void> (*make)())
{
    if (const auto found = _held.find({userId, &codec}); found != _held.end())
        return found->second.Record;

    Held held{make()};
    if (auto stored = Read(userId, codec)) {
        Deserialize(*stored, codec, held.Record.get());
        const ShownRecordBase* type = ShownRecordBase::Of(codec);
        held.IsWhole = !type || !type->LeaveOut(held.Record.get());
        held.AsLoaded = held.IsWhole ? *stored : Encode(codec, held.Record.get());
    } else {
        held.AsLoaded = Encode(codec, held.Record.get());
    }
    return _held.emplace(std::pair(userId, &codec), std::move(held)).first->second.Record;
}

std::optional<Bytes> StoredRecords::Read(std::int64_t userId, const Codec& codec) const
{
    return _store.Find<Bytes>("SELECT content FROM records WHERE user = ? AND type = ?",
                              {userId, codec.Record().Name()});
}

} // namespace Server
