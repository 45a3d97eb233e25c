#pragma once

#include "shared/helpers/TableFilter.h"

namespace Server {

// Players' records hold ids of rows in the master tables, and an update may remove such a row for a while. The stored
// record keeps these ids, but services get to see the record without them until the row comes back. What a service
// changes is merged into the stored record. Each record that holds such ids has a ShownRecord in its source file, which
// tells how to find them:
//
//     const ShownRecord<MusicWishes> shownWishes(
//         [](MusicWishes& wishes, TableFilter& filter) { filter.Keep<MusicMaster>(wishes.MusicIds); });
class ShownRecordBase {
public:
    // Null for a type of record that services always see as it is stored.
    static const ShownRecordBase* Of(const Codec& codec);

    // Removes from the record what the tables lack at present. Returns whether there was anything to remove.
    bool LeaveOut(void* record) const;
    // Returns what to store after a service has changed the record: the changed record, together with what LeaveOut()
    // had removed from the stored one.
    Bytes MergeWithStored(const Bytes& stored, const void* changed) const;

protected:
    using Keep = std::function<void(void* record, TableFilter& filter)>;

    ShownRecordBase(const Codec& codec, std::shared_ptr<void> (*make)(), Keep keep);

private:
    const Codec& _codec;
    std::shared_ptr<void> (*_make)();
    Keep _keep;
};

template <class T> class ShownRecord : public ShownRecordBase {
public:
    explicit ShownRecord(void (*keep)(T& record, TableFilter& filter))
        : ShownRecordBase(
              CodecOf<T>(), []() -> std::shared_ptr<void> { return std::make_shared<T>(); },
              [keep](void* record, TableFilter& filter) { keep(*static_cast<T*>(record), filter); })
    {
    }
};

} // namespace Server
