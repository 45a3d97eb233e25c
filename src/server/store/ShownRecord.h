#pragma once

#include "shared/helpers/KnownRows.h"

namespace Server {

// Players' records name rows of the tables, and an update may take such a row away for a while. The store keeps what
// the record says of it, and nobody is told of it until the row comes back: services see the record as this leaves it,
// and what they change is put together with the rest. A record that names rows has one in its source file:
//
//     const ShownRecord<MusicWishes> shownWishes(
//         [](MusicWishes& wishes, KnownRows& known) { known.Keep<MusicMaster>(wishes.MusicIds); });
class ShownRecordBase {
public:
    // Null for a record that is shown as it is stored.
    static const ShownRecordBase* Of(const Codec& codec);

    // Whether there was anything to leave out.
    bool LeaveOut(void* record) const;
    // What is to be stored after somebody has changed the record as it was shown.
    Bytes PutTogether(const Bytes& stored, const void* changed) const;

protected:
    using Keep = std::function<void(void* record, KnownRows& known)>;

    ShownRecordBase(const Codec& codec, std::shared_ptr<void> (*make)(), Keep keep);

private:
    const Codec& _codec;
    std::shared_ptr<void> (*_make)();
    Keep _keep;
};

template <class T> class ShownRecord : public ShownRecordBase {
public:
    explicit ShownRecord(void (*keep)(T& record, KnownRows& known))
        : ShownRecordBase(
              CodecOf<T>(), []() -> std::shared_ptr<void> { return std::make_shared<T>(); },
              [keep](void* record, KnownRows& known) { keep(*static_cast<T*>(record), known); })
    {
    }
};

} // namespace Server
