#pragma once

#include "shared/services/MusicRecords.h"

struct MusicMaster;

namespace Server {

class Call;
class Ledger;

// The songs that a player would like to be given.
struct MusicWishes {
    std::vector<int> MusicIds;

    static const RecordTable<MusicWishes>& Describe();
};

// Gives the caller the song with its bonuses, and takes it off the caller's wishes.
void GrantMusic(Call& call, Ledger& ledger, const MusicMaster* music);

// Songs on their way from one player to another. They arrive when the receiver next comes home, or, at a resident's, on
// their next day.
class MusicGifts {
public:
    // The sender of what the game itself gives.
    static constexpr std::int64_t Nobody = 0;

    explicit MusicGifts(Call& call) : _call(call) {}

    // Without any check.
    void Send(std::int64_t sender, const Shared::Services::MusicPresentRequest& gift);
    // Those that have arrived.
    int CountBetween(std::int64_t sender, std::int64_t receiver) const;
    std::vector<int> WaitingFor(std::int64_t receiver) const;
    bool IsWaiting(std::int64_t receiver, int musicId) const;
    // Puts on its way what the bands give at the caller's level, and songs that a chapter has gained since the caller
    // read it.
    void SendThoseOfBands();
    // Those that wait for the caller, with those of the bands.
    std::vector<Shared::Services::MusicPresent> Receive(Ledger& ledger);
    // The same for a resident, whose records were just made anew: what came before is theirs again too.
    void ReceiveAnew();
    std::vector<Shared::Services::MusicPresent> Received() const { return OfCaller(true); }

private:
    std::vector<Shared::Services::MusicPresent> OfCaller(bool areReceived) const;

    Call& _call;
};

} // namespace Server
