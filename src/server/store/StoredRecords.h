#pragma once

#include "core/Codec.h"

#include <map>

namespace Server {

class Database;

// The players' records. A user has one record of each type, which is stored as a whole. This object belongs to one
// call. It holds the records that the call has used, and WriteBack() stores those that have changed.
class StoredRecords {
public:
    static void MakeTable(Database& store);

    explicit StoredRecords(Database& store) : _store(store) {}

    // A record that was never stored is default-constructed.
    template <class T> std::shared_ptr<T> Get(std::int64_t userId)
    {
        return std::static_pointer_cast<T>(
            Get(userId, CodecOf<T>(), []() -> std::shared_ptr<void> { return std::make_shared<T>(); }));
    }

    // Whether the master tables have every row to which the user's record refers. See ShownRecord.
    template <class T> bool ShowsWhole(std::int64_t userId)
    {
        Get<T>(userId);
        return _held.at({userId, &CodecOf<T>()}).IsWhole;
    }

    void WriteBack();

private:
    struct Held {
        std::shared_ptr<void> Record;
        Bytes AsLoaded;
        bool IsWhole = true;
    };

    std::shared_ptr<void> Get(std::int64_t userId, const Codec& codec, std::shared_ptr<void> (*make)());
    std::optional<Bytes> Read(std::int64_t userId, const Codec& codec) const;

    Database& _store;
    std::map<std::pair<std::int64_t, const Codec*>, Held> _held;
};

} // namespace Server
