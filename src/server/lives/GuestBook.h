#pragma once

#include "shared/services/DJBoothRecords.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;
struct Play;
struct Resident;

// What residents write into guest books.
struct GuestBookContent {
    static constexpr const char* FileName = "GuestBook.json";

    struct Entry {
        int Writer = 0; // a resident's number
        int StampId = 0;
        std::string Comment;

        static const RecordTable<Entry>& Describe();
    };

    std::vector<Shared::Services::DJBoothMedley> Setlists; // a veteran's DJ booth begins with these set lists
    std::vector<Entry> Entries;

    static const RecordTable<GuestBookContent>& Describe();
};

// The guest books of the DJ booths. When a visitor has played a set list of a booth, the booth's guest book gets an
// entry. Nobody sees the entry until the visitor has signed it.
class GuestBook {
public:
    explicit GuestBook(Call& call) : _call(call) {}

    // Adds the entry for a finished play, so that the visitor can sign it. Does nothing if the play was not in a booth.
    void Prepare(std::int64_t playId, const Play& play, const Shared::Services::ScoreData& score);
    // Signs the entry for one of the caller's plays. Refuses the call if the entry is already signed, or if the booth's
    // owner wants no comments. Stamp 0 stands for no stamp.
    void Sign(std::int64_t playId, int stampId, const std::string& comment);

    // Returns the entries, the newest first, and tells which of them are new. If the caller owns the book, all entries
    // count as read in later calls.
    Shared::Services::ScoreLogResponse Read(std::int64_t ownerId);
    // Returns how many entries in the caller's own book are unread.
    int UnreadCount() const;
    // Deletes an entry, if it still exists. Refuses the call if the entry is neither in the caller's book nor written
    // by the caller.
    void Delete(std::int64_t entryId);

    // Replaces everything that residents have written into the caller's book by new entries, one for each of the last
    // few evenings.
    void LetResidentsSign();
    // Lets a resident play one of the caller's open set lists at the time `at`, and sign the caller's book. `evening`
    // must be a different number for each evening. It decides which resident comes. Returns the resident, or null if
    // the book cannot be signed: the caller has no open set list, wants no comments, has ended the friendship with
    // this resident, or is this resident.
    const Resident* LetResidentSign(std::int64_t evening, Date at);

private:
    std::vector<Shared::Services::DJBoothScoreLog> EntriesOf(std::int64_t ownerId) const;

    Call& _call;
};

} // namespace Server
