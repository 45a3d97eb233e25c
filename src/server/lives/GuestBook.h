#pragma once

#include "shared/services/DJBoothRecords.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;
struct Play;
struct Resident;

// What residents write into guest books.
struct MadeUpVisits {
    static constexpr const char* FileName = "GuestBook.json";

    struct Entry {
        int Writer = 0; // a resident's number
        int StampId = 0;
        std::string Comment;

        static const RecordTable<Entry>& Describe();
    };

    std::vector<Shared::Services::DJBoothMedley> Setlists; // a veteran's first
    std::vector<Entry> Entries;

    static const RecordTable<MadeUpVisits>& Describe();
};

// The guest books of all booths. A finished play of a set list leaves an entry that nobody sees until its player signs.
class GuestBook {
public:
    explicit GuestBook(Call& call) : _call(call) {}

    // Does nothing for a play that is not from a booth.
    void Prepare(std::int64_t playId, const Play& play, const Shared::Services::ScoreData& score);
    // Once, by the caller whose play it was, unless the booth's owner wants no comments. Stamp 0 is none.
    void Sign(std::int64_t playId, int stampId, const std::string& comment);

    // The newest entries first. For the book's owner, those that came since the last reading are new, and count as
    // read from now on.
    Shared::Services::ScoreLogResponse Read(std::int64_t ownerId);
    // Of the caller's own book.
    int UnreadCount() const;
    // Only by the book's owner or the entry's writer.
    void Delete(std::int64_t entryId);

    // One came on each of the last evenings: this replaces what residents have written before.
    void LetNeighboursSign();
    // One has played an open set list of the caller at that time: another one each evening, a number that counts on.
    // Returns who; null where there is none to play, or where no comment, or not theirs, is welcome.
    const Resident* LetNeighbourSign(std::int64_t evening, Date at);

private:
    std::vector<Shared::Services::DJBoothScoreLog> EntriesOf(std::int64_t ownerId) const;

    Call& _call;
};

} // namespace Server
