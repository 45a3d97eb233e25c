#pragma once

#include "core/Random.h"
#include "server/testing/TestDevice.h"
#include "shared/services/LiveRecords.h"

#include <map>
#include <set>

class IParameterBonusMaster;

namespace Server {

class Call;
class GameServer;

// Plays as somebody would who has just begun: an hour each evening, by the calls that the game makes, and with nothing
// but what the game gives. Spends what there is to spend, and writes down what the evening has brought.
class Newcomer {
public:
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

    // `pass` moves the server's clock.
    Newcomer(GameServer& server, TestDevice device, std::function<void(TimeSpan)> pass);

    // From the new account to the end of the tutorial. It counts as part of the first evening.
    void FinishTutorial();
    Evening PlayForAnHour();

    // The missions of the first steps that are still open, and how far they are.
    std::map<int, int> OpenFirstMissions();

private:
    static constexpr int StrongDeckId = 1;
    static constexpr int FriendsDeckId = 2;

    // For questions to Player and to the tables. What `look` changes is not kept.
    void Look(const std::function<void(Call&)>& look);
    void Take(double minutes);
    bool HasTime() const { return _minutesLeft > 0; }
    // Enters what the player's diamonds have gained or lost meanwhile.
    void Note(const std::string& source, const std::function<void()>& work);

    void Arrive();
    void FetchMissionRewards();
    void ReadStories();
    void VisitEvent();

    // In NewcomerSpends.cpp.
    void DrawCards();
    bool Draw(int drawId, int count);
    void HoldAudition();
    // The strongest first, and nobody twice.
    static std::vector<std::shared_ptr<Shared::Objects::Card>> CardsByStrength(const IParameterBonusMaster* bonus);
    void BuildDecks();
    void TrainCards();
    void FurnishClub();
    void GoShopping();
    void BuySongs();

    // In NewcomerPlays.cpp.
    void WalkQuests();
    void ClimbTowers();
    void PlayLives();
    std::vector<int> ChooseCharts();
    void PlayLive(Shared::Services::LiveStartRequest request);
    Shared::Services::ScoreData Perform(const std::vector<int>& chartIds, int deckPower);

    GameServer& _server;
    TestDevice _device;
    std::function<void(TimeSpan)> _pass;
    std::string _token;
    std::int64_t _userId = 0;
    Random _random{20250401};
    Evening _evening;
    double _minutesLeft = 0;
    int _livesPlayed = 0;
    bool _wantsMedley = true;
    std::set<int> _songsTonight;
    std::map<int, int> _lastPlayed; // by song: the number of the live
};

} // namespace Server
