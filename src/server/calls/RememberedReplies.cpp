#include "server/calls/RememberedReplies.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "core/RecordTable.h"
#include "core/Serializer.h"
#include "server/store/Database.h"

namespace Server {

namespace {

// How many answers are kept for one caller. The last one is nearly always enough, because a client makes one call at a
// time.
constexpr int KeptPerCaller = 8;
// How many answers are kept in total for calls that need no login. Their callers are told apart by their device ids,
// which anybody can invent. So KeptPerCaller alone would not limit the number of answers.
constexpr int KeptOfAllDevices = 500;

Bytes NameOf(std::string_view mark)
{
    return HmacSha256(AsBytes(mark), AsBytes("name"));
}

Cipher CipherOf(std::string_view mark)
{
    return Cipher(HmacSha256(AsBytes(mark), AsBytes("key")));
}

} // namespace

const RecordTable<Answer>& Answer::Describe()
{
    static const RecordTable<Answer> table{
        "Answer",
        {0, "Header", &Answer::Header},
        {1, "Result", &Answer::Result},
    };
    return table;
}

void RememberedReplies::MakeTable(Database& store)
{
    store.RunScript("CREATE TABLE IF NOT EXISTS replies (id INTEGER PRIMARY KEY, caller TEXT, name BLOB, answer BLOB);"
                    "CREATE INDEX IF NOT EXISTS replies_to_caller ON replies (caller)");
}

std::optional<Answer> RememberedReplies::Find(std::string_view mark) const
{
    const auto stored =
        _store.Find<Bytes>("SELECT answer FROM replies WHERE caller = ? AND name = ?", {_caller, NameOf(mark)});
    if (!stored)
        return std::nullopt;
    return Deserialize<Answer>(CipherOf(mark).Decrypt(*stored));
}

void RememberedReplies::Remember(std::string_view mark, const Answer& answer)
{
    _store.Run("INSERT INTO replies (caller, name, answer) VALUES (?, ?, ?)",
               {_caller, NameOf(mark), CipherOf(mark).Encrypt(SerializePlain(answer))});
    _store.Run("DELETE FROM replies WHERE id IN "
               "(SELECT id FROM replies WHERE caller = ? ORDER BY id DESC LIMIT -1 OFFSET ?)",
               {_caller, KeptPerCaller});
    if (_caller.starts_with("device "))
        _store.Run("DELETE FROM replies WHERE id IN "
                   "(SELECT id FROM replies WHERE caller GLOB 'device *' ORDER BY id DESC LIMIT -1 OFFSET ?)",
                   {KeptOfAllDevices});
}

} // namespace Server
