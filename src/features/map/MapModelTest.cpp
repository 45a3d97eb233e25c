#include "features/map/MapModel.h"

#include "master/RecurringDate.h"
#include "master/characters/CharacterMaster.h"
#include "master/episodes/EpisodeMaster.h"
#include "master/testing/FillTable.h"
#include "master/town/MapMobMaster.h"
#include "master/town/MapObjectMaster.h"
#include "net/filters/RevisionFollowUp.h"
#include "shared/Player.h"
#include "shared/services/UserResponse.h"
#include "shared/testing/SampleWorld.h"

using testing::Contains;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

using SampleWorld::Ended;
using SampleWorld::Running;
using enum EpisodeCategory;

// A town with maps 1 and 2. Each map has two spots, and each spot has room for three characters. Nobody is there yet.
class MapModelTest : public testing::Test {
protected:
    MapModelTest()
    {
        SampleWorld::StopClock();
        SampleWorld::StartPlayer();
        std::vector<CharacterMaster> characters;
        for (int id = 1; id <= 20; ++id)
            characters.push_back({.Id = id});
        FillTable(characters);
        FillTable<MapMaster>({Running(MapMaster{.Id = 1}), Running(MapMaster{.Id = 2})});
        FillTable<MapSpotMaster>({Spot(1, 1), Spot(1, 2), Spot(2, 1), Spot(2, 2)});
    }

    static MapSpotMaster Spot(int map, int id)
    {
        return Running(MapSpotMaster{.MapPrimaryKey = map,
                                     .SpotId = id,
                                     .Position1X = 1000,
                                     .Position1Y = 600,
                                     .Position2X = 1100,
                                     .Position2Y = 600,
                                     .Position3X = 1200,
                                     .Position3Y = 660});
    }

    static MapEventMaster Event(int id, int map, std::vector<int> characters, MapEventType type = MapEventType::Normal)
    {
        const std::vector<int> zeros(characters.size());
        return {.Id = id,
                .MapPrimaryKey = map,
                .CharactersPrimaryKey = std::move(characters),
                .Motions = zeros,
                .Directions = zeros,
                .Skins = zeros,
                .EventType = type};
    }

    static void FillEvents(const std::vector<MapEventMaster>& events)
    {
        FillTable(events);
        std::vector<EpisodeMaster> episodes;
        for (const MapEventMaster& event : events)
            episodes.push_back(Running(EpisodeMaster{.Category = Map, .Id = event.Id}));
        FillTable(episodes);
    }

    static void Read(int eventId)
    {
        Player::Data->Episodes.push_back(
            {.Category = Map, .Id = eventId, .Status = Shared::Objects::EpisodeStatus::ReadCompleted});
    }

    static std::vector<int> EventsOn(MapModel& town, int map)
    {
        town.ChangeMapId(map);
        std::vector<int> events;
        for (const auto& character : town.GetNormalCharacterData())
            if (character->IsFirstOfEvent())
                events.push_back(character->Event->Id);
        return events;
    }

    // Repeats the check with many towns, because people and objects are placed at random.
    static void ForManyTowns(const std::function<void(MapModel&)>& check)
    {
        for (int draw = 0; draw < 50; ++draw) {
            MapModel town;
            check(town);
        }
    }
};

TEST_F(MapModelTest, TheTownOpensWhereAStoryIsUnread)
{
    FillEvents({Event(1, 1, {1, 2}), Event(2, 2, {3, 4, 5})});
    Read(1);
    MapModel town;
    EXPECT_EQ(town.CurrentMapId, 2);
    EXPECT_EQ(town.StartAxis, (Vector2{1100, 900}));
    EXPECT_EQ(town.NewCount(), 1);
    const auto people = town.GetNormalCharacterData();
    ASSERT_EQ(people.size(), 3u);
    EXPECT_EQ(std::tuple(people[0]->IsNew(), people[1]->IsNew(), people[2]->IsNew()), std::tuple(false, false, true));

    // SetReadInSpot() only affects the current map, so on map 1 it must leave the story on map 2 new.
    town.ChangeMapId(1);
    town.SetReadInSpot(people[0]->SpotId);
    EXPECT_TRUE(town.HasNew());
    town.ChangeMapId(2);
    town.SetReadInSpot(people[0]->SpotId);
    EXPECT_FALSE(town.HasNew());
}

TEST_F(MapModelTest, ABirthdayStoryHidesACharactersOtherStories)
{
    FillEvents(
        {Event(1, 0, {1, 2, 3}), Event(2, 0, {3, 4}, MapEventType::Special), Event(3, 0, {4}, MapEventType::Birthday)});
    Read(3);
    ForManyTowns([](MapModel& town) {
        std::vector<int> told = EventsOn(town, 1);
        std::ranges::copy(EventsOn(town, 2), std::back_inserter(told));
        EXPECT_THAT(told, UnorderedElementsAre(1, 3));
    });
}

TEST_F(MapModelTest, AMapHoldsAtMostSixCharactersWithStories)
{
    FillEvents({Event(1, 1, {1, 2, 3}, MapEventType::Birthday), Event(2, 1, {4, 5, 6}, MapEventType::Special),
                Event(3, 1, {7})});
    FillTable<MapSpotMaster>({Spot(1, 1), Spot(1, 2), Spot(1, 3)});
    ForManyTowns([](MapModel& town) { EXPECT_THAT(EventsOn(town, 1), ElementsAre(1, 2)); });

    FillEvents({Event(1, 1, {1, 2, 3}, MapEventType::Birthday), Event(2, 1, {4, 5}, MapEventType::Birthday),
                Event(3, 1, {6, 7}, MapEventType::Special), Event(4, 1, {8})});
    ForManyTowns([](MapModel& town) { EXPECT_THAT(EventsOn(town, 1), UnorderedElementsAre(1, 2)); });
}

TEST_F(MapModelTest, AFaultyTableRowHidesOnlyItsOwnEvent)
{
    MapEventMaster halfWritten = Event(4, 1, {5});
    halfWritten.Motions.clear();
    FillEvents({Event(1, 1, {1}), Event(2, 1, {99}), Event(3, 77, {2}), halfWritten});
    FillTable<MapMobMaster>({Running(MapMobMaster{.Id = 1, .MapPrimaryKey = 77})});
    FillTable<MapObjectMaster>({Running(MapObjectMaster{.Id = 1, .SpotPrimaryKey = 77})});
    MapModel town;
    EXPECT_THAT(EventsOn(town, 1), ElementsAre(1));
}

TEST_F(MapModelTest, ATownWithoutStoriesOpensItsFirstMap)
{
    EXPECT_EQ(MapModel().CurrentMapId, 1);
    FillTable<MapMaster>({Ended(MapMaster{.Id = 1})});
    EXPECT_EQ(MapModel().CurrentMapId, 0);
}

TEST_F(MapModelTest, TheTownOpensOnTheCafeDuringABirthday)
{
    FillTable<MapMaster>({Running(MapMaster{.Id = 1}), Running(MapMaster{.Id = 2, .ForceDefaultMap = true}),
                          Running(MapMaster{.Id = 3, .HideMapId = 1}), Ended(MapMaster{.Id = 61})});
    FillTable<MapSpotMaster>({Spot(1, 1), Spot(3, 1), Spot(61, 1)});
    const auto idsOf = [](const MapModel& town) {
        std::vector<int> ids;
        for (const auto& symbol : town.GetSymbolData())
            ids.push_back(symbol->MapId);
        return ids;
    };

    FillEvents({Event(1, 1, {1}), Event(2, 3, {2})});
    MapModel ordinary;
    EXPECT_THAT(idsOf(ordinary), ElementsAre(2, 3));
    EXPECT_EQ(ordinary.CurrentMapId, 2); // the town opens on the default map, although map 3 has a new story
    EXPECT_TRUE(ordinary.HasForceDisplayMap());

    FillEvents({Event(2, 3, {2}), Event(5, 61, {1}, MapEventType::Birthday)});
    const MapModel birthday;
    EXPECT_THAT(idsOf(birthday), ElementsAre(2, 3, 61));
    EXPECT_EQ(birthday.CurrentMapId, 61);
}

TEST_F(MapModelTest, EachPlaceShowsOneOfItsObjects)
{
    FillTable<MapObjectSpotMaster>({{.Id = 7, .MapPrimaryKey = 1}, {.Id = 8, .MapPrimaryKey = 1}});
    FillTable<MapObjectMaster>({
        Running(MapObjectMaster{.Id = 71, .SpotPrimaryKey = 7, .RandomWeight = 0}),
        Running(MapObjectMaster{.Id = 72, .SpotPrimaryKey = 7, .RandomWeight = 3}),
        Running(MapObjectMaster{.Id = 81, .SpotPrimaryKey = 8, .RandomWeight = 0}),
        Running(MapObjectMaster{.Id = 82, .SpotPrimaryKey = 8, .RandomWeight = 0}),
    });
    ForManyTowns([](MapModel& town) {
        std::vector<int> shown;
        for (const auto& object : town.GetObjectData())
            shown.push_back(object->Master->Id);
        EXPECT_THAT(shown, ElementsAre(72, 81));
    });
}

TEST_F(MapModelTest, TheTownIsOutOfDateWhenSomebodyArrivesOrAMapCloses)
{
    FillTable<MapMaster>({{.Id = 1, .StartDate = SampleWorld::Now, .EndDate = SampleWorld::Now.AddHours(5)}});
    FillTable<MapMobMaster>({{.Id = 1, .StartDate = SampleWorld::Now.AddHours(2), .EndDate = Date::Max()}});
    const MapModel town;
    SampleWorld::StopClock(SampleWorld::Now.AddHours(2));
    EXPECT_FALSE(town.NeedsUpdateMap());
    SampleWorld::StopClock(SampleWorld::Now.AddHours(2).AddSeconds(1));
    EXPECT_TRUE(town.NeedsUpdateMap());

    const MapModel updated;
    SampleWorld::StopClock(SampleWorld::Now.AddHours(5).AddSeconds(1));
    EXPECT_TRUE(updated.NeedsUpdateMap());
}

TEST_F(MapModelTest, TheTownIsOutOfDateWhenAMapOpensAgain)
{
    FillTable<MapMaster>({{.Id = 1,
                           .StartDate = RecurringDate::Parse("1/2+0T06:00").value(),
                           .EndDate = RecurringDate::Parse("1/2+7T05:59:59").value()}});
    constexpr int DaysPerWeek = 7;
    const Date first{2024, 1, 1, 6};
    SampleWorld::StopClock(first.AddDays(DaysPerWeek));
    FollowTurns();
    const MapModel town;
    EXPECT_EQ(town.CurrentMapId, 0);
    SampleWorld::StopClock(first.AddDays(2 * DaysPerWeek));
    FollowTurns();
    EXPECT_TRUE(town.NeedsUpdateMap());
    EXPECT_EQ(MapModel().CurrentMapId, 1);
}

} // namespace
