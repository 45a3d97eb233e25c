#pragma once

#include "server/testing/newcomer/NewcomersDay.h"
#include "server/testing/newcomer/Practice.h"

#include <set>

struct MusicMaster;

namespace Server {

// Plays lives for the simulated player, until the evening's time or stamina is used up.
class LivePlayer {
public:
    LivePlayer(NewcomersDay& day, Practice& practice) : _day(day), _practice(practice) {}

    // Whether the player owns the song and can play it now. The tutorial's lesson does not count as a song.
    static bool IsPlayable(const MusicMaster* song);

    void PlayOn();
    void Play(const Shared::Services::LiveStartRequest& request);

private:
    void EnterEvent(Shared::Services::LiveStartRequest& request);
    std::vector<int> ChooseMedley();
    std::vector<int> ChooseChart();
    int Stamina();
    void Recharge();

    NewcomersDay& _day;
    Practice& _practice;
    bool _wantsMedley = true;
    std::set<int> _songsTonight;
    std::map<int, int> _lastPlayed; // by song id: the number of the live in which the song was last played
};

} // namespace Server
