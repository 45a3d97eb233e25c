#pragma once

#include "shared/helpers/TableFilter.h"

namespace Server {

// Hides the ids of missing table rows from services. Players' records refer to rows of the master tables by id, and an
// update may remove such a row for a while. The stored record then keeps the row's id, but services get the record
// without it until the row comes back. When a service changes the record, its changes are merged into the stored one.
// Each type of record with such ids has a ShownRecord in its source file, which tells where the ids are:
//
//     const ShownRecord<MusicWishes> shownWishes(
//         [](MusicWishes& wishes, TableFilter& filter) { filter.Keep<MusicMaster>(wishes.MusicIds); });
class ShownRecordBase {
public:
    // Returns the ShownRecord for the type of record that `codec` describes. Null if services always see such records
    // as they are stored.
    static const ShownRecordBase* Of(const Codec& codec);

    // Removes from the record the ids of rows that are missing from the tables at present. Returns whether there were
    // such ids.
    bool LeaveOut(void* record) const;
    // Returns what to store after a service has changed the record: the changed record, together with the ids that
    // LeaveOut() had hidden from the service.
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
