#include "live/start/LiveStartInfo.h"

#include "master/events/EventMaster.h"
#include "master/music/ChartMaster.h"
#include "net/testing/LoggedInTest.h"
#include "shared/logic/SongListGenerator.h"

namespace {

using LiveStartInfoTest = LoggedInTest;

TEST_F(LiveStartInfoTest, ASampleMedleyPlaysItsSongsInTheBestRatedOrder)
{
    for (int draw = 0; draw < 5; ++draw) {
        SongListGenerator::Songs songs;
        for (const ChartMaster* chart : LiveStartInfo::CreateMock(true)->ChartMasters())
            songs.push_back(chart->Music());
        EXPECT_EQ(songs, SongListGenerator::Generate(songs));
    }
}

TEST_F(LiveStartInfoTest, ABattleUsesTheBonusesOfItsOwnEvent)
{
    EventMaster event = *EventMaster::First([](const EventMaster* row) { return row->Type == EventType::Bingo; });
    LiveStartInfo battle;
    battle.IsMulti = true;
    battle.LiveType = LiveType::SingleBattle;
    battle.BackSceneAvailableTerm = &event;
    EXPECT_EQ(battle.GetBonusEvent(), &event);
}

} // namespace
