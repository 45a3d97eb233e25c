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

// Gives the caller the song and the rewards that come with buying it, and removes the song from the caller's wishes.
void GrantMusic(Call& call, Ledger& ledger, const MusicMaster* music);

// Songs that players give to each other. A player receives a gift at the next visit to the home screen, and a resident
// on the next game day.
class MusicGifts {
public:
    // The sender of songs that the game itself gives.
    static constexpr std::int64_t Nobody = 0;

    explicit MusicGifts(Call& call) : _call(call) {}

    // Sends the gift without any check.
    void Send(std::int64_t sender, const Shared::Services::MusicPresentRequest& gift);
    // Returns how many songs from this sender the receiver has already received.
    int CountBetween(std::int64_t sender, std::int64_t receiver) const;
    std::vector<int> WaitingFor(std::int64_t receiver) const;
    bool IsWaiting(std::int64_t receiver, int musicId) const;
    // Sends the caller the songs that the bands give to players of the caller's level. Also sends missing songs from
    // chapters that the caller has read, because an update may add a song to a chapter.
    void SendSongsOfBands();
    // Calls SendSongsOfBands(), and then grants all songs that wait for the caller. Returns these songs.
    std::vector<Shared::Services::MusicPresent> Receive(Ledger& ledger);
    // For a resident whose records were just made anew. Grants all songs that the resident has ever been given, because
    // the new records do not have them.
    void ReceiveAnew();
    std::vector<Shared::Services::MusicPresent> Received() const { return OfCaller(true); }

private:
    std::vector<Shared::Services::MusicPresent> OfCaller(bool areReceived) const;

    Call& _call;
};

} // namespace Server
