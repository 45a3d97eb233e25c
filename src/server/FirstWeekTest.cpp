#include "core/Strings.h"
#include "server/testing/ServiceTest.h"
#include "server/testing/newcomer/EveningPlayer.h"

namespace Server {
namespace {

using testing::AllOf;
using testing::Ge;
using testing::Le;

// Checks what content/README.md promises to a player who plays for an hour each evening. Cards and drops are random, so
// the bounds are wide. With YELI_EVENINGS=60, the test also prints a table of the first 60 evenings. YELI_START sets
// the date and time of the first evening.
class FirstWeekTest : public ServiceTest {
protected:
    static constexpr int Week = 7;

    FirstWeekTest()
    {
        if (const char* start = std::getenv("YELI_START"))
            _server.RunCommand(fmt::format("clock {}", start));
        else
            Pass(TimeSpan::FromHours(8));
        _player.FinishTutorial();
    }

    void Play(int evenings)
    {
        for (int count = 0; count < evenings; ++count) {
            const Date begin = _server.Clock().Now();
            _evenings.push_back(_player.PlayForAnHour());
            Pass(begin.AddDays(1) - _server.Clock().Now());
        }
    }

    template <class Value> std::vector<Value> All(Value Evening::* value) const
    {
        std::vector<Value> values;
        for (const Evening& evening : _evenings)
            values.push_back(evening.*value);
        return values;
    }

    std::string Table() const
    {
        std::string table =
            "| | Level | Power | Rank | Songs | Cards | Drawn | Diamonds | Coins | Lives | Stamina left | "
            "Idle minutes | Stories | Missions | Tour | Tower | Event | Points | Diamonds from |\n";
        int day = 0;
        for (const auto& evening : _evenings) {
            table += fmt::format(
                "| {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} | {} |", ++day,
                evening.Level, evening.DeckPower, EnumName(evening.BestRank), evening.SongCount, evening.CardCount,
                evening.DrawnCards, evening.Diamonds, evening.Coins, evening.LiveCount, evening.IdleStamina,
                evening.MinutesWithoutStamina, evening.EpisodeCount, evening.MissionCount, evening.QuestBlockCount,
                evening.TowerFloorCount, evening.EventName, evening.EventPoints);
            for (const auto& [source, diamonds] : evening.DiamondsBySource)
                table += fmt::format(" {} {:+}", source, diamonds);
            table += " |\n";
        }
        return table;
    }

    EveningPlayer _player{_server, NewDevice(), [this](TimeSpan time) { Pass(time); }};
    std::vector<Evening> _evenings;
};

TEST_F(FirstWeekTest, APlayerAdvancesSteadilyWithAnHourOfPlayEachEvening)
{
    Play(Week);
    const auto openMissions = _player.OpenFirstMissions();
    SCOPED_TRACE(Table());

    const Evening& first = _evenings.front();
    EXPECT_THAT(first.Level, AllOf(Ge(7), Le(14)))
        << "on the first evening, the player must gain a level about every second live";
    EXPECT_GE(first.DrawnCards, 40);
    EXPECT_GE(first.BestRank, ScoreRank::B);

    EXPECT_THAT(All(&Evening::MinutesWithoutStamina), testing::Each(0));
    EXPECT_THAT(All(&Evening::MissionCount), testing::Each(Ge(1)));
    EXPECT_THAT(All(&Evening::EpisodeCount), testing::Each(Ge(3)));

    const Evening& last = _evenings.at(Week - 1);
    EXPECT_THAT(last.Level, AllOf(Ge(18), Le(35)));
    EXPECT_GE(last.SongCount, 8);
    EXPECT_GE(last.BestRank, ScoreRank::S);
    EXPECT_THAT(openMissions, testing::IsEmpty());

    if (const char* evenings = std::getenv("YELI_EVENINGS")) {
        Play(ParseInt(evenings).value_or(Week) - Week);
        fmt::print("{}", Table());
    }
}

} // namespace
} // namespace Server
