#pragma once

#include "server/testing/TestDevice.h"
#include "shared/logic/LiveTypes.h"

#include <map>

namespace Server {

class Call;
class GameServer;

// One evening of the simulated player. Level, DeckPower, SongCount, CardCount, Diamonds, Coins, IdleStamina and
// EventPoints are what the player has at the end of the evening. The other numbers tell what the player has done during
// the evening.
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
    std::map<std::string, int> DiamondsBySource; // by activity; negative when more were spent than gained
};

// What all activities of the simulated player share: the device that calls the server, the time that is left this
// evening, and the diary.
class NewcomersDay {
public:
    // `pass` moves the server's clock.
    NewcomersDay(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass);

    void Begin(double minutes) { _minutesLeft = minutes; }
    void Take(double minutes);
    double MinutesLeft() const { return _minutesLeft; }
    bool HasTime() const { return _minutesLeft > 0; }

    // Runs `look` on behalf of the player, so that it can read Player::Data and the tables. Its changes are not saved.
    void Look(const std::function<void(Call&)>& look);
    // Runs `work`, and adds the diamonds that the player has gained or lost by it to DiamondsBySource, under the name
    // `source`.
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
