#pragma once

#include "shared/services/DJBoothRecords.h"
#include "shared/services/LiveRecords.h"

namespace Server {

class Call;
struct Play;

// The guest books of all booths. A finished play of a set list leaves an entry that nobody sees until its player signs.
class GuestBook {
public:
    explicit GuestBook(Call& call) : _call(call) {}

    // Does nothing for a play that is not from a booth.
    void Prepare(std::int64_t playId, const Play& play, const Shared::Services::ScoreData& score);
    // Once, by the caller whose play it was, unless the booth's owner wants no comments. Stamp 0 is none.
    void Sign(std::int64_t playId, int stampId, const std::string& comment);

    // The newest first.
    std::vector<Shared::Services::DJBoothScoreLog> EntriesOf(std::int64_t ownerId) const;

private:
    Call& _call;
};

} // namespace Server
