#pragma once

#include "server/testing/newcomer/CardCollector.h"
#include "server/testing/newcomer/Challenger.h"
#include "server/testing/newcomer/ClubOwner.h"
#include "server/testing/newcomer/DeckBuilder.h"
#include "server/testing/newcomer/LivePlayer.h"
#include "server/testing/newcomer/Shopper.h"
#include "server/testing/newcomer/StoryReader.h"

namespace Server {

// Simulates a new player who plays for an hour each evening and never pays money. It makes the same calls to the server
// as the game. With it, FirstWeekTest checks whether prices, rewards and levels are right. (The Newcomer in debug/play/
// is another simulated player, who presses the buttons of the real game.)
//
// Most classes in this folder are one activity of the player each. A new feature of the game gets a class of its own,
// or is added to one of these.
class EveningPlayer {
public:
    // `pass` moves the server's clock.
    EveningPlayer(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass);

    // Plays the tutorial to its end. Its rewards count as part of the first evening.
    void FinishTutorial();
    Evening PlayForAnHour();

    // Returns how far the player is in the beginners' missions that are still open, by mission id.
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
