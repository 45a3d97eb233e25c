#pragma once

#include "server/testing/TestDevice.h"
#include "shared/logic/LiveTypes.h"

#include <map>

namespace Server {

class Call;
class GameServer;

// What an evening has brought.
struct Evening {
    int Level = 0;
    int DeckPower = 0;
    int SongCount = 0;
    int CardCount = 0;
    int Diamonds = 0;
    int Coins = 0;
    int LiveCount = 0;
    int IdleStamina = 0;
    int DrawnCards = 0;
    int EpisodeCount = 0;
    int MissionCount = 0;
    int QuestBlockCount = 0;
    int TowerFloorCount = 0;
    std::string EventName;
    int EventPoints = 0;
    int MinutesWithoutStamina = 0;
    ScoreRank BestRank{};
    std::map<std::string, int> DiamondsBySource; // negative where they were spent
};

// What all that a newcomer does has in common: the phone, the time that is left, and the diary.
class NewcomersDay {
public:
    // `pass` moves the server's clock.
    NewcomersDay(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass);

    void Begin(double minutes) { _minutesLeft = minutes; }
    void Take(double minutes);
    double MinutesLeft() const { return _minutesLeft; }
    bool HasTime() const { return _minutesLeft > 0; }

    // For questions to Player and to the tables. What `look` changes is not kept.
    void Look(const std::function<void(Call&)>& look);
    // Enters what the player's diamonds have gained or lost meanwhile.
    void Note(const std::string& source, const std::function<void()>& work);

    TestDevice Device;
    std::string Token;
    Evening Diary;

private:
    GameServer& _server;
    std::function<void(TimeSpan)> _pass;
    std::int64_t _userId = 0;
    double _minutesLeft = 0;
};

} // namespace Server
