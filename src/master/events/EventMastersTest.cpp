#include "core/Format.h"
#include "master/cards/CardMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "master/testing/FillTable.h"
#include "shared/Player.h"
#include "shared/testing/SampleWorld.h"

using namespace SampleWorld;
using Shared::Objects::Reward;
using testing::ElementsAre;

namespace {

constexpr TimeSpan Tick = TimeSpan::FromTicks(1);

Date January(int day, int hour = 0, int minute = 0, int second = 0)
{
    return Date(2021, 1, day, hour, minute, second);
}

EventMaster SampleEvent(int id)
{
    return {
        .Id = id,
        .StartDate = January(1, 15),
        .ReceptionCloseDate = January(8, 20, 59, 59),
        .ResultAnnouncementDate = January(9, 15),
        .EndDate = January(16),
        .StoryUnlockDate = January(16),
    };
}

TEST(EventMasterTest, AnEventChangesItsPhaseAtTheScheduledDates)
{
    FillTable<EventMaster>({SampleEvent(1)});
    const EventMaster* event = EventMaster::Get(1);
    const auto phasesAt = [event](Date now) {
        StopClock(now);
        std::string phases;
        phases += EventMaster::GetCurrent() ? "current " : "";
        phases += EventMaster::GetWithinAggregation() ? "points " : "";
        phases += event->IsOpeningTerm() ? "open " : "";
        phases += event->IsCountingTerm() ? "counting " : "";
        phases += event->IsResultTerm() ? "results " : "";
        return phases + (EventMaster::GetStoryUnlocks().empty() ? "" : "story ");
    };

    EXPECT_EQ(phasesAt(event->StartDate - Tick), "");
    EXPECT_EQ(phasesAt(event->StartDate), "current points open ");
    EXPECT_EQ(phasesAt(event->ReceptionCloseDate), "current points counting ");
    EXPECT_EQ(phasesAt(event->ReceptionCloseDate + Tick), "current counting ");
    EXPECT_EQ(phasesAt(event->ResultAnnouncementDate), "current results ");
    EXPECT_EQ(phasesAt(event->EndDate), "current results ");
    EXPECT_EQ(phasesAt(event->EndDate + Tick), "story ");
    EXPECT_TRUE(EventMasterExtensions::IsPointAggregateTerm(nullptr));
}

TEST(EventMasterTest, TheLastOfTwoOverlappingEventsIsCurrent)
{
    FillTable<EventMaster>({SampleEvent(2), SampleEvent(1)});
    std::vector<EventSpecificBonusMaster> bonuses(2);
    bonuses[0].EventPrimaryKey = 2;
    bonuses[1].EventPrimaryKey = 1;
    FillTable(bonuses);

    StopClock(January(2));
    EXPECT_EQ(EventMaster::GetCurrent(), EventMaster::Get(1));
    EXPECT_EQ(EventSpecificBonusMaster::GetCurrentBonusMaster(), EventSpecificBonusMaster::Get(1));
    StopClock(January(10));
    EXPECT_EQ(EventSpecificBonusMaster::GetCurrentBonusMaster(), nullptr);
}

TEST(EventMasterTest, RankingDaysAreCalendarDaysBetweenStartAndClose)
{
    EventMaster event = SampleEvent(1);
    EXPECT_EQ(event.GetDailyRankingDateTime(1), std::pair(January(1, 15), January(1, 23, 59, 59)));
    EXPECT_EQ(event.GetDailyRankingDateTime(0), event.GetDailyRankingDateTime(1));
    EXPECT_EQ(event.GetDailyRankingDateTime(7), std::pair(January(7), January(7, 23, 59, 59)));
    EXPECT_EQ(event.GetDailyRankingDateTime(8), std::pair(January(8), event.ReceptionCloseDate));

    // The event starts on 1 January at 15:00. It has a day 8 only if it lasts for at least seven full days. If it
    // closes on 8 January at 12:00, three hours are missing, so day 7 lasts until the close.
    event.ReceptionCloseDate = January(8, 12);
    EXPECT_EQ(event.GetDailyRankingDateTime(7), std::pair(January(7), January(8, 12)));
}

TEST(EventMasterTest, PlayingNeedsEnoughEventItems)
{
    EventMaster event = SampleEvent(12);
    EXPECT_EQ(event.GetEndDateInfo(), "舉辦期間 01/08 20:59 <size=-9>為止");
    EXPECT_EQ(Format(event.GetTipsPath(), 3), "ondemand/event/event_12/explanation_03.jpg");

    StartPlayer();
    event.StockId = 5;
    event.StockAmountPerUse = 10;
    Player::Data->Inventory.Stocks[5] = 9;
    EXPECT_FALSE(event.HasResource());
    Player::Data->Inventory.Stocks[5] = 10;
    EXPECT_TRUE(event.HasResource());
}

TEST(EventAggregationMasterTest, ThePeriodDefaultsToTheEventsPeriod)
{
    using Aggregation = EventAggregationBaseMaster;
    using enum EventAggregationType;
    std::vector events{SampleEvent(1), SampleEvent(2)};
    events[0].Type = EventType::Medley;
    events[1].StockAmountPerUse = 1;
    FillTable(events);
    FillTable<Aggregation>({
        {.Id = 9, .EventPrimaryKey = 404, .AggregationType = Highscore},
        {.Id = 10, .EventPrimaryKey = 1, .AggregationType = Highscore, .PointTypeName = "Score"},
        {.Id = 11, .EventPrimaryKey = 1, .AggregationType = Highscore, .PointTypeName = "Score"},
        {.Id = 20, .EventPrimaryKey = 2, .AggregationType = Highscore, .PointTypeName = "Score"},
    });
    FillTable<EventAggregationTermMaster>({{.AggregationId = 11, .StartDate = January(4)}});
    std::vector<EventMedleySetlistMaster> setlists(2);
    setlists[0].AggregationPrimaryKey = 10;
    setlists[1].AggregationPrimaryKey = 20;
    setlists[0].Name = setlists[1].Name = "Night";
    FillTable(setlists);

    EXPECT_EQ(events[0].GetAggregation(Highscore), Aggregation::Get(10));
    EXPECT_EQ(events[0].GetAggregation(MainAddPoint), nullptr);
    EXPECT_EQ(Aggregation::Get(10)->ResultAnnouncementDate(), January(9, 15));
    EXPECT_EQ(Aggregation::Get(11)->StartDate(), January(4));
    for (const auto [id, name] : {std::pair{10, "NightScore"}, {11, "Score"}, {20, "Score"}})
        EXPECT_EQ(Aggregation::Get(id)->GetName(), name);
    EXPECT_EQ(Aggregation::Get(10)->GetStockUseMaster(), nullptr);
    EXPECT_EQ(Aggregation::Get(20)->GetStockUseMaster(), EventMaster::Get(2));
}

TEST(EventAggregationMasterTest, PointRewardsAreEarnedOnce)
{
    const auto row = [](int id, int aggregation, int points) {
        return EventPointRewardMaster{.Id = id,
                                      .AggregationPrimaryKey = aggregation,
                                      .RequiredPoint = points,
                                      .Category = RewardCategory::Stock,
                                      .RewardId = id,
                                      .Amount = 5};
    };
    FillTable<EventPointRewardMaster>({row(1, 1, 100), row(2, 1, 200), row(3, 1, 201), row(4, 404, 150)});
    EXPECT_THAT(EventPointRewardMaster::GetRewards(1, 100, 200), ElementsAre(Reward{RewardCategory::Stock, 2, 5}));
}

TEST(EventSpecificBonusMasterTest, CardsThatMatchCharacterAndAttributeGetAnExtraBonus)
{
    EventSpecificBonusMaster bonus;
    bonus.CharacterIds = {1};
    bonus.AttributeId = 2;
    bonus.CharacterMatchPointBonusValue = 1;
    bonus.AttributeMatchPointBonusValue = 10;
    bonus.AllMatchPointBonusValue = 100;
    for (const auto [character, attribute, percent] : {std::tuple{1, 2, 111}, {1, 1, 1}, {2, 2, 10}, {2, 1, 0}}) {
        const CardMaster card{.AttributePrimaryKey = attribute, .CharacterPrimaryKey = character};
        EXPECT_EQ(bonus.GetPointBonusPercent(&card), percent);
    }

    FillTable<ParameterBonusMaster>({{.Id = 0}, {.Id = 1, .Value = 5}});
    EXPECT_FALSE(bonus.HasAnyParameterBonus());
    bonus.AllMatchParameterBonusPrimaryKey = 1;
    EXPECT_TRUE(bonus.HasAnyParameterBonus());
}

TEST(RaidBossMasterTest, ABossWithHPLeftNeverShowsZeroPercent)
{
    RaidBossMaster boss;
    for (const auto [full, left, text] : {std::tuple{1000, 1, "1"},
                                          {1000, 0, "0"},
                                          {1000, 999, "99"},
                                          {1000, 1000, "100"},
                                          {100, 29, "29"},
                                          {100, 53, "53"},
                                          {100, 57, "57"},
                                          {60'000'000, 35'400'000, "59"},
                                          {0, 0, "0"}}) {
        boss.Hp = full;
        EXPECT_EQ(boss.GetHpPercentageString(left), text) << left << " of " << full;
    }
    EXPECT_EQ(boss.GetHpRate(5), 0);
}

TEST(RaidBossMasterTest, ABossCanLookLikeABandThatIsNotInThePlayersDeck)
{
    FillCardTables();
    FillTable<UnitMaster>({{.Id = 1, .CanTraining = true}, {.Id = 2, .CanTraining = true}, {.Id = 3}});
    RaidBossMaster boss;
    boss.AggregationPrimaryKey = 30;
    const auto pictureAgainst = [&](std::vector<int> clothIds) {
        boss.SetRandomTextureId(clothIds);
        return boss.GetTexturePath(ScoreRank::SS);
    };

    EXPECT_EQ(pictureAgainst({3}), "ondemand/event/raid_boss/raid_boss_30_5.png");
    boss.UseRandomUnitImage = true;
    EXPECT_EQ(pictureAgainst({3, 4}), "ondemand/event/raid_boss/raid_boss_unit_2_5.png");
    EXPECT_EQ(pictureAgainst({7}), "ondemand/event/raid_boss/raid_boss_unit_1_5.png");
    EXPECT_EQ(pictureAgainst({3, 7}), "ondemand/event/raid_boss/raid_boss_30_5.png");
}

TEST(BingoCardMasterTest, CardsUseThePicturesInTurn)
{
    const BingoCardMaster run{.MinCardNumber = 5, .CardImageIDs = {7, 8}};
    for (const auto [card, picture] : {std::pair{5, 7}, {6, 8}, {7, 7}})
        EXPECT_EQ(run.GetTexturePath(card), fmt::format("ondemand/event/bingo/bingo_card_base_{}.png", picture));
    EXPECT_EQ(run.GetTexturePath(4), std::nullopt);
    EXPECT_EQ(BingoCardMaster().GetTexturePath(1), std::nullopt);
}

} // namespace
