#pragma once

#include "server/testing/newcomer/CardCollector.h"
#include "server/testing/newcomer/Challenger.h"
#include "server/testing/newcomer/ClubOwner.h"
#include "server/testing/newcomer/DeckBuilder.h"
#include "server/testing/newcomer/LivePlayer.h"
#include "server/testing/newcomer/Shopper.h"
#include "server/testing/newcomer/StoryReader.h"

namespace Server {

// Plays as somebody would who has just begun: an hour each evening, by the calls that the game makes, and with nothing
// but what the game gives. So it shows whether prices, rewards and levels are right, to FirstWeekTest; the Newcomer of
// debug/play/ presses the buttons. Each class of this folder is one thing to do; a new feature gets its own, or a place
// in one.
class EveningPlayer {
public:
    // `pass` moves the server's clock.
    EveningPlayer(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass);

    // From the new account to the end of the tutorial. It counts as part of the first evening.
    void FinishTutorial();
    Evening PlayForAnHour();

    // The missions of the first steps that are still open, and how far they are.
    std::map<int, int> OpenFirstMissions();

private:
    void Arrive();
    void FetchMissionRewards();
    void VisitEvent();
    void TakeStock();

    NewcomersDay _day;
    Practice _practice;
    StoryReader _stories{_day};
    CardCollector _cards{_day};
    DeckBuilder _decks{_day};
    Shopper _shops{_day};
    ClubOwner _club{_day};
    Challenger _challenges{_day, _practice};
    LivePlayer _lives{_day, _practice};
};

} // namespace Server
