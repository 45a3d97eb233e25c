#include "master/cards/CardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/missions/GoalCondition.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "master/system/GameDay.h"
#include "master/testing/FillTable.h"
#include "server/lives/Play.h"
#include "server/missions/Missions.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/players/QuestProgress.h"
#include "server/progress/Progress.h"
#include "server/store/Migrations.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IClubService.h"
#include "shared/api/IEpisodeService.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IMissionService.h"
#include "shared/consts/Consts.h"
#include "shared/services/EventTrump.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::Objects::ClearRank;
using Shared::Objects::TutorialPhase;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

class MissionServiceTest : public OnePlayerTest {
protected:
    static constexpr int SlowWaveEasy = 1500011;

    MissionServiceTest() { SetPhase(TutorialPhase::None); }

    void SetPhase(TutorialPhase phase)
    {
        AsUser(1, [phase](Call&) { Player::Data->TutorialPhase = phase; });
    }

    // Doing() and Do() return the missions that were announced as cleared.
    std::vector<int> Doing(const std::function<void(Call&)>& work)
    {
        std::vector<int> cleared;
        AsUser(1, [&](Call& call) {
            work(call);
            cleared = call.Header().ClearedMissions;
        });
        return cleared;
    }

    template <class Report> std::vector<int> Do(const Report& report)
    {
        return Doing([&](Call& call) { call.Report(report); });
    }

    static void Finish(Call& call, const Play& play, ClearRank rank = ClearRank::Normal)
    {
        Ledger ledger(call);
        LiveResult reply;
        call.Report(Progress::LiveFinished{play, ScoreData(), rank, ScoreRank::C, ledger, reply});
    }

    MissionReceiveResponse Receive(MissionCategory category)
    {
        return _device.Call(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, category);
    }

    MissionStatus StatusOf(int groupId)
    {
        return _device.Call(IMissionService::GetMissionStatusAsync).MissionStatuses.at(groupId);
    }

    int Diamonds() { return RecordOf(1)->Inventory.Stocks[1]; }
};

TEST_F(MissionServiceTest, AClearedMissionIsAnnouncedAndRewardedOnce)
{
    EXPECT_EQ(_device.Call(IHomeService::GetHomeDataAsync, {}).DisplayMission->MissionId, 1101);
    _device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::Assist, MissionTarget{99}});
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, IsEmpty());
    _device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::ChangeLiveSettings});
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, ElementsAre(1403));
    _device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::ChangeLiveSettings});
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, IsEmpty());

    _device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Tutorial, 10200001, false, 0);
    EXPECT_THAT(_device.LastReplyHeader.ClearedMissions, IsEmpty());
    _device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Unit, 110001, false, 0);
    EXPECT_EQ(_device.Call(IHomeService::GetHomeDataAsync, {}).Notifications.at(HomeNotificationType::Mission), 1);
    Receive(MissionCategory::Chart);
    EXPECT_TRUE(StatusOf(1).RewardBadge);
    const int before = Diamonds();
    EXPECT_THAT(Receive(MissionCategory::Tutorial).Groups.at(1).Panels.at(11).RewardedIds, ElementsAre(1103));
    EXPECT_THAT(Receive(MissionCategory::Tutorial).Groups.at(1).Panels.at(11).RewardedIds, IsEmpty());
    EXPECT_EQ(Diamonds(), before + 100);
    EXPECT_FALSE(StatusOf(1).RewardBadge);
}

TEST_F(MissionServiceTest, ANewPlayersFirstActionsClearMissions)
{
    constexpr int Coins = 9901;
    Doing([](Call& call) { Ledger(call).GrantStock(Coins, 100'000); });
    const auto announced = [&] { return _device.LastReplyHeader.ClearedMissions; };

    _device.Call(IEpisodeService::ReadEpisodeAsync, EpisodeCategory::Unit, 110001, false, 0);
    EXPECT_THAT(announced(), Contains(1103));
    _device.Call(IGachaService::DrawGachaAsync, 102, 1);
    EXPECT_THAT(announced(), Contains(1104));
    _device.Call(IClubService::BuyItemAsync, 1011);
    EXPECT_THAT(announced(), Contains(1401));
    _device.Call(IExchangeService::ExchangeAsync, 201, 1);
    EXPECT_THAT(announced(), Contains(1205));
}

TEST_F(MissionServiceTest, TheHomeScreenDoesNotSuggestAMissionThatNeedsAFullCombo)
{
    constexpr int FullCombo = 1301;
    constexpr int SlowWaveNormal = 1500012;
    Doing([](Call& call) {
        for (int time = 0; time < 10; ++time) {
            Finish(call, {.ChartIds = {SlowWaveNormal}});
            call.Report(Progress::EpisodeRead{});
            call.Report(Progress::QuestBlockCleared{});
        }
        Finish(call, {.ChartIds = {SlowWaveEasy, 1400012}});
        call.Report(Progress::CardsDrawn{.Count = 1});
        call.Report(Progress::CardLevelsGained{.Count = 1});
        call.Report(Progress::SkillLevelsGained{.Count = 1});
        call.Report(Progress::LimitBroken{});
        call.Report(Progress::DeckSaved{});
        call.Report(Progress::ClubItemRaised{});
        call.Report(Progress::Exchanged{.Count = 1});
        call.Report(Progress::UserLevelReached{10});
        call.Report(Progress::ActionTaken{MissionTarget::ChangeLiveSettings});
    });
    const auto panels = Receive(MissionCategory::Tutorial).Groups.at(1).Panels;
    EXPECT_EQ(panels.at(13).State, AchieveState::JustComplete);
    EXPECT_THAT(panels.at(15).Values, Contains(std::pair(FullCombo, 0)));
    const int shown = _device.Call(IHomeService::GetHomeDataAsync, {}).DisplayMission->MissionId;
    EXPECT_NE(MissionDetailMaster::Get(shown)->Panel()->GroupPrimaryKey, 1);
}

TEST_F(MissionServiceTest, MissionsOfALockedStepCountAtOnceButPayWhenItOpens)
{
    Doing([](Call& call) { Finish(call, {.ChartIds = {1400012}}); });
    MissionGroup grades = Receive(MissionCategory::Chart).Groups.at(4);
    EXPECT_EQ(grades.Panels.at(42).Values.at(4201), 1);
    EXPECT_THAT(grades.Panels.at(42).RewardedIds, IsEmpty());
    EXPECT_FALSE(StatusOf(4).RewardBadge);

    Doing([](Call& call) {
        Finish(call, {.ChartIds = {SlowWaveEasy}});
        Finish(call, {.ChartIds = {1100011}});
    });
    const MissionStatus status = StatusOf(4);
    EXPECT_EQ(std::tuple(status.Step, status.ClearCount, status.ClearedStep), std::tuple(2, 1, 1));
    const int before = Diamonds();
    grades = Receive(MissionCategory::Chart).Groups.at(4);
    EXPECT_EQ(grades.Panels.at(41).State, AchieveState::JustComplete);
    EXPECT_THAT(grades.Panels.at(42).RewardedIds, ElementsAre(4201));
    EXPECT_EQ(Diamonds(), before + 25 + 25 + 50);
    EXPECT_EQ(Receive(MissionCategory::Chart).Groups.at(4).Panels.at(41).State, AchieveState::Completed);
}

TEST_F(MissionServiceTest, ThePlayerNeedsNoFullComboToOpenTheLastMissionStep)
{
    Doing([](Call& call) {
        for (const int chart : {SlowWaveEasy, 1100011, 1400012, 1300012, 1200013, 1300013})
            Finish(call, {.ChartIds = {chart}});
    });
    EXPECT_EQ(StatusOf(4).Step, 4);
}

TEST_F(MissionServiceTest, ANewGoalCountsThePlayersEarlierProgress)
{
    constexpr int Coins = 9901;
    const auto achievements = [this] {
        return _device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values;
    };
    Doing([](Call& call) {
        for (const int chart : {SlowWaveEasy, SlowWaveEasy, 1400013})
            Finish(call, {.ChartIds = {chart}});
        Finish(call, {.ChartIds = {SlowWaveEasy}, .AssistStatus = 8});
        Player::Data->Profile->Level.Value = 60;
        call.Report(Progress::UserLevelReached{60});
        call.Report(Progress::PokerHandMade{5, std::to_underlying(PokerHandCategory::FourOfAKind)});
        Ledger(call).GrantStock(Coins, 1);
    });
    achievements();

    const int cards = std::ssize(RecordOf(1)->Inventory.Cards);
    const struct {
        int Condition;
        std::vector<int> Values;
        int Reached;
        EventType Event = EventType::None;
    } goals[] = {
        {1000001, {300}, 4},
        {1000001, {2}, 2},
        {1010001, {300}, 3},
        {1010002, {9, 150001}, 3},
        {1030002, {9, 150001}, 0},
        {3000002, {50}, 50},
        {2000006, {300}, cards},
        {5000004, {5, 3}, 1, EventType::Poker},
        {5000004, {5, 3}, 0, EventType::Slot},
    };
    int id = 90000;
    EditTable<AchievementMaster>([&](auto& rows) {
        for (const auto& goal : goals)
            rows.push_back(
                {.Id = ++id, .ConditionId = goal.Condition, .ConditionValues = goal.Values, .EventType = goal.Event});
    });
    id = 90000;
    const auto values = achievements();
    for (const auto& goal : goals)
        EXPECT_EQ(values.at(++id), goal.Reached) << goal.Condition << " " << goal.Values.front();

    // Missions about charts do not count the live that was played with an assist.
    EditTable<MissionDetailMaster>([](auto& rows) {
        rows.push_back({.Id = 1, .PanelPrimaryKey = 44, .ConditionId = 1010001, .ConditionValues = {300}});
    });
    EXPECT_EQ(Receive(MissionCategory::Chart).Groups.at(4).Panels.at(44).Values.at(1), 2);
    Doing([](Call& call) { Finish(call, {.ChartIds = {SlowWaveEasy}}); });
    EXPECT_EQ(Receive(MissionCategory::Chart).Groups.at(4).Panels.at(44).Values.at(1), 3);
    EXPECT_EQ(achievements().at(90001), 5);
}

TEST_F(MissionServiceTest, OldAccountsGetAchievementProgressFromTheirRecords)
{
    _server.RunCommand("veteran 1");
    _server.Store().RunScript("DELETE FROM records WHERE type = 'AchievementLog';"
                              "DELETE FROM account_parts WHERE name = 'the past counts for later missions'");
    CompleteOldAccounts(_server);
    _device = DeviceOf(1);
    const auto values = _device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values;
    int expertClears = 0;
    int limitBreaks = 0;
    const auto user = RecordOf(1);
    for (const auto& [id, results] : user->ChartClearInfos)
        if (ChartMaster::Get(id)->Difficulty == ChartDifficulty::Expert)
            expertClears += results->ClearCount;
    for (const auto& [id, card] : user->Inventory.Cards)
        limitBreaks += card->LimitBreakCount;
    EXPECT_EQ(values.at(401), std::min(expertClears, 10));
    EXPECT_EQ(values.at(1203), std::min(limitBreaks, 10));
    EXPECT_EQ(values.at(1103), std::min(user->Profile->Level.Value, 30));
    EXPECT_EQ(values.at(1101), 0)
        << "this must be 0, because older servers did not store the days on which a player logged in";
}

TEST_F(MissionServiceTest, AMedleyAmongAPlayersPastLivesCountsAsOneLive)
{
    const std::vector<int> charts{SlowWaveEasy, 1100011};
    AsUser(1, [&](Call& call) {
        for (const int chart : charts)
            Player::Data->ChartClearInfos.insert_or_assign(
                chart, std::make_shared<Shared::Objects::ClearInfo>(
                           Shared::Objects::ClearInfo{.ClearCount = 3, .ClearRank = ClearRank::Normal}));
        Play{.ChartIds = charts}.Open(call);
        Play{.ChartIds = charts}.Open(call);
    });
    _server.Store().RunScript("UPDATE plays SET finished = started;"
                              "DELETE FROM account_parts WHERE name = 'the past counts for later missions'");
    CompleteOldAccounts(_server);
    EXPECT_EQ(_device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values.at(1001), 4);
}

TEST_F(MissionServiceTest, AnUpdateAddsEarlierQuestPlaysToAchievementsOnlyOnce)
{
    constexpr int Later = 90001;
    EditTable<AchievementMaster>(
        [](auto& rows) { rows.push_back({.Id = Later, .ConditionId = 1000001, .ConditionValues = {500}}); });
    const auto cleared = [&] {
        _server.Store().RunScript("DELETE FROM account_parts WHERE name = 'tours of the past count'");
        CompleteOldAccounts(_server);
        return _device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values.at(Later);
    };
    const Play tour{.ChartIds = {SlowWaveEasy}, .Kind = PlayKind::Quest};
    Doing([&](Call& call) {
        for (int count = 0; count < 3; ++count)
            tour.Open(call);
        Finish(call, tour);
        call.Report(Progress::QuestBlockCleared{});
        QuestProgress(call).Save({.Id = 1, .ClearedOrder = 1});
    });
    _server.Store().RunScript("UPDATE plays SET finished = started");
    EXPECT_EQ(cleared(), 1) << "only the play that reached its goal must count";

    AsUser(1, [](Call&) {
        Player::Data->ChartClearInfos.insert_or_assign(
            SlowWaveEasy, std::make_shared<Shared::Objects::ClearInfo>(
                              Shared::Objects::ClearInfo{.ClearCount = 120, .ClearRank = ClearRank::Normal}));
    });
    _server.Store().RunScript("DELETE FROM records WHERE type = 'AchievementLog';"
                              "DELETE FROM account_parts WHERE name = 'the past counts for later missions'");
    EXPECT_EQ(cleared(), 123);
    EXPECT_EQ(cleared(), 123) << "the earlier lives must be counted only once";
}

TEST_F(MissionServiceTest, AnUpdateDoesNotRaiseAnAchievementCountThatIsCorrect)
{
    const Play medley{.ChartIds = {SlowWaveEasy, 1100011}};
    const Play tour{.ChartIds = {SlowWaveEasy}, .Kind = PlayKind::Quest};
    Doing([&](Call& call) {
        medley.Open(call);
        Finish(call, medley, ClearRank::NotClear);
        for (int count = 0; count < 12; ++count)
            tour.Open(call);
    });
    _server.Store().RunScript("UPDATE plays SET finished = started;"
                              "DELETE FROM account_parts WHERE name = 'tours of the past count'");
    CompleteOldAccounts(_server);
    EXPECT_EQ(_device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values.at(1001), 0);
}

TEST_F(MissionServiceTest, ABadgeAppearsIfAnUpdateCompletesAMissionPanel)
{
    const auto moveOpenMission = [](int panel) {
        EditTable<MissionDetailMaster>([panel](std::vector<MissionDetailMaster>& rows) {
            std::ranges::find(rows, 4303, &MissionDetailMaster::Id)->PanelPrimaryKey = panel;
        });
    };
    moveOpenMission(41);
    Doing([](Call& call) {
        Finish(call, {.ChartIds = {SlowWaveEasy}});
        Finish(call, {.ChartIds = {1100011}});
    });
    Receive(MissionCategory::Chart);
    EXPECT_FALSE(StatusOf(4).RewardBadge);

    moveOpenMission(44);
    EXPECT_TRUE(StatusOf(4).RewardBadge);
    EXPECT_EQ(Receive(MissionCategory::Chart).Groups.at(4).Panels.at(41).State, AchieveState::JustComplete);
    EXPECT_FALSE(StatusOf(4).RewardBadge);
}

TEST_F(MissionServiceTest, AddingAMissionToAFinishedPanelDoesNotDelayOtherRewards)
{
    FillTable<MissionGroupMaster>({{.Id = 1, .Category = MissionCategory::Tutorial, .EndDate = Date::Max()}});
    FillTable<MissionPanelMaster>({{.Id = 1, .GroupPrimaryKey = 1, .Step = 1, .AllCompleteRewardsPrimaryKey = {100050}},
                                   {.Id = 2, .GroupPrimaryKey = 1, .Step = 2}});
    const auto mission = [](int id, int panel, GoalCondition condition) {
        return MissionDetailMaster{.Id = id,
                                   .PanelPrimaryKey = panel,
                                   .ConditionId = std::to_underlying(condition),
                                   .ConditionValues = {1},
                                   .RewardsPrimaryKey = {100100}};
    };
    using enum GoalCondition;
    FillTable<MissionDetailMaster>({mission(1, 1, DecksSaved), mission(2, 2, LimitBreaks)});
    Do(Progress::DeckSaved{});

    EditTable<MissionDetailMaster>(
        [&](auto& rows) { rows.emplace_back(mission(3, 1, ClubItemsRaised)).ConditionValues = {2}; });
    Do(Progress::LimitBroken{});
    EXPECT_EQ(StatusOf(1).Step, 2);
    const int before = Diamonds();
    const MissionGroup group = Receive(MissionCategory::Tutorial).Groups.at(1);
    EXPECT_EQ(Diamonds(), before + 50 + 100 + 100);
    EXPECT_EQ(group.Panels.at(1).State, AchieveState::JustComplete);
    EXPECT_THAT(group.Panels.at(2).RewardedIds, ElementsAre(2));
    Do(Progress::ClubItemRaised{});
    const auto shown = _device.Call(IHomeService::GetHomeDataAsync, {}).DisplayMission;
    EXPECT_EQ(std::pair(shown->MissionId, shown->CurrentValue), std::pair(3, 1));
    Do(Progress::ClubItemRaised{});
    EXPECT_THAT(Receive(MissionCategory::Tutorial).Groups.at(1).Panels.at(1).RewardedIds, ElementsAre(3));
}

TEST_F(MissionServiceTest, EachMissionCountsOnlyMatchingSongs)
{
    for (const auto& [mission, goal] : {std::pair(1101, 1), {1201, 5}, {1202, 1}, {1301, 1}, {1304, 1}})
        SetGoal(mission, {goal});
    constexpr int ShortBlock = 201;
    FillTable<MissionGroupMaster>({{.Id = 1, .Category = MissionCategory::Tutorial, .EndDate = Date::Max()},
                                   {.Id = 4, .Category = MissionCategory::Chart, .EndDate = Date::Max()}});
    const struct {
        Play Played;
        ClearRank Rank;
        std::vector<int> Cleared;
        TutorialPhase Phase = TutorialPhase::None;
    } lives[] = {
        {{.ChartIds = {SlowWaveEasy}}, ClearRank::NotClear, {1101}},
        // In the tutorial only the end of the song is played, which does not count as clearing the song.
        {{.ChartIds = {SlowWaveEasy}}, ClearRank::Normal, {}, TutorialPhase::FinishNameInput},
        {{.ChartIds = {11}}, ClearRank::FullCombo, {}},
        {{.ChartIds = {SlowWaveEasy, 1400012}}, ClearRank::Normal, {1304}},
        {{.ChartIds = {SlowWaveEasy}, .AssistStatus = 8}, ClearRank::AssistFullCombo, {1301}},
        {{.ChartIds = {1500012}}, ClearRank::Normal, {1202}},
        {{.ChartIds = {SlowWaveEasy}, .Kind = PlayKind::Quest, .StageId = ShortBlock}, ClearRank::Normal, {1201}},
        {{.ChartIds = {SlowWaveEasy}}, ClearRank::FullCombo, {4101, 4103}},
    };
    for (const auto& live : lives) {
        SetPhase(live.Phase);
        EXPECT_EQ(Doing([&](Call& call) { Finish(call, live.Played, live.Rank); }), live.Cleared);
    }
}

TEST_F(MissionServiceTest, DailyAndWeeklyMissionsResetWhenTheGameDayBegins)
{
    const struct {
        DateSelectCategory Reset;
        Date Turn;
    } periods[] = {
        {DateSelectCategory::Daily, Date(2025, 4, 2)},
        {DateSelectCategory::Weekly, Date(2025, 4, 14)},
    };
    int id = 0;
    for (const auto& [reset, day] : periods) {
        ++id;
        FillTable<MissionGroupMaster>({{.Id = id, .EndDate = Date::Max(), .ResetType = reset}});
        FillTable<MissionPanelMaster>({{.Id = 1, .GroupPrimaryKey = id, .Step = 1}});
        FillTable<MissionDetailMaster>(
            {{.Id = 7, .PanelPrimaryKey = 1, .ConditionId = 2000003, .ConditionValues = {1}}});
        EXPECT_THAT(Do(Progress::DeckSaved{}), ElementsAre(7));
        Pass(StartOfGameDay(day.AddSeconds(12 * 3600)).AddSeconds(-1) - _server.Clock().Now());
        EXPECT_THAT(Do(Progress::DeckSaved{}), IsEmpty());
        Pass(TimeSpan::FromSeconds(1));
        EXPECT_THAT(Do(Progress::DeckSaved{}), ElementsAre(7));
        Pass(TimeSpan::FromDays(7));
        EXPECT_THAT(Do(Progress::DeckSaved{}), ElementsAre(7)) << "a mission from the last period must be open again";
    }
}

TEST_F(MissionServiceTest, AReturningMissionGroupStartsWithoutProgress)
{
    constexpr int NewGroup = 99;
    FillTable<MissionPanelMaster>({{.Id = 1, .GroupPrimaryKey = NewGroup, .Step = 1}});
    FillTable<MissionDetailMaster>({{.Id = 7, .PanelPrimaryKey = 1, .ConditionId = 2000003, .ConditionValues = {1}}});
    const auto beginTurn = [](Date start) {
        FillTable<MissionGroupMaster>({{.Id = NewGroup, .StartDate = start, .EndDate = Date::Max()}});
    };
    beginTurn({});
    EXPECT_THAT(Do(Progress::DeckSaved{}), ElementsAre(7));
    // So far, the group had no start date, as in older versions, and the progress was stored without a date. Now the
    // group gets a start date, which begins a turn. The stored progress must count for this turn, so that the player
    // cannot reach the goal again before the next turn.
    beginTurn(_server.Clock().Now());
    EXPECT_THAT(Do(Progress::DeckSaved{}), IsEmpty());
    Pass(TimeSpan::FromDays(364));
    beginTurn(_server.Clock().Now());
    EXPECT_THAT(Do(Progress::DeckSaved{}), ElementsAre(7));
}

TEST_F(MissionServiceTest, PassMissionsCountOnlySongsPlayedWithThePass)
{
    const auto play = [](Call& call) { Finish(call, {.ChartIds = {SlowWaveEasy}}); };
    Doing(play);
    Doing([](Call& call) { Passes::Extend(call, 1, 30); });
    Doing(play);
    const MissionReceiveResponse reply = Receive(MissionCategory::TimeLimited);
    EXPECT_EQ(reply.Groups.at(3).Panels.at(31).Values.at(3101), 2);
    EXPECT_EQ(reply.Groups.at(5).Panels.at(51).Values.at(5101), 1);
    EXPECT_TRUE(reply.SubscriptionStatuses.contains(1));
}

TEST_F(MissionServiceTest, EarnedPassMissionsPayEvenAfterThePassEnds)
{
    const auto play = [](Call& call) {
        for (int live = 0; live < 5; ++live)
            Finish(call, {.ChartIds = {SlowWaveEasy}});
    };
    Doing([](Call& call) { Passes::Extend(call, 1, 1); });
    Doing(play);
    Pass(TimeSpan::FromDays(2));
    _device = DeviceOf(1);
    Doing(play);
    EXPECT_TRUE(StatusOf(5).RewardBadge);
    EXPECT_THAT(Receive(MissionCategory::TimeLimited).Groups.at(5).Panels.at(51).RewardedIds, ElementsAre(5101));
    EXPECT_THAT(Receive(MissionCategory::TimeLimited).Groups.at(5).Panels.at(51).RewardedIds, IsEmpty());
}

TEST_F(MissionServiceTest, EveryMissionAndAchievementCanBeCompleted)
{
    using namespace Progress;
    static constexpr int Plenty = std::numeric_limits<int>::max(), Rounds = 10;
    // Lowers all goals to what ten rounds can reach, because higher goals are only a matter of time. Goals for owned
    // cards are not lowered, because they could ask for more cards than there are.
    const auto shorten = [](auto& rows) {
        for (auto& row : rows)
            if (row.ConditionId != std::to_underlying(GoalCondition::CardsOwned))
                row.ConditionValues[0] = std::min(row.ConditionValues[0], Rounds);
    };
    EditTable<MissionDetailMaster>(shorten);
    EditTable<AchievementMaster>(shorten);
    Doing([](Call& call) {
        for (const int pass : {Shared::Consts::PurchaseConsts::R2XPassId, Shared::Consts::PurchaseConsts::LivePassId})
            Passes::Extend(call, pass, 30);
        for (const CardMaster* card : CardMaster::GetList())
            Ledger(call).Grant({RewardCategory::Card, card->Id, 1});
        const auto reportAll = [&](const auto&... reports) { (call.Report(reports), ...); };
        const ChartMaster* challenge = ChartMaster::First(
            [song = ChallengeMusicId(call.Now())](const auto* chart) { return chart->MusicPrimaryKey == song; });
        for (int round = 0; round < Rounds; ++round) {
            reportAll(DayBegun{}, UserLevelReached{30}, StaminaSpent{10}, QuestBlockCleared{}, CardsDrawn{1, Plenty},
                      CardLevelsGained{1, 1}, SkillLevelsGained{1, 1}, LimitBroken{}, DeckSaved{}, ClubItemRaised{},
                      EpisodeRead{}, Exchanged{1, 1});
            for (const MissionTarget target : EnumValues<MissionTarget>())
                call.Report(ActionTaken{target});
            Finish(call, {.ChartIds = {challenge->Id}});
            Finish(call, {.ChartIds = {SlowWaveEasy, 1100011}});
        }
        for (const ChartMaster* chart : ChartMaster::GetList())
            Finish(call, {.ChartIds = {chart->Id}}, ClearRank::FullCombo);
        for (const auto* aggregation : EventAggregationBaseMaster::GetList()) {
            const int event = aggregation->EventPrimaryKey;
            for (int round = 0; round < Rounds; ++round) {
                reportAll(EventPointsGained{event, Plenty}, BingoLinesCompleted{event, 1}, JackpotHit{event},
                          PokerHandMade{event, std::to_underlying(PokerHandCategory::RoyalStraightFlush)});
                Finish(call, {.ChartIds = {SlowWaveEasy}, .EventAggregationId = aggregation->Id});
            }
        }
    });

    for (const auto category : {MissionCategory::Tutorial, MissionCategory::Chart, MissionCategory::TimeLimited})
        for (const MissionReceiveResponse reply = Receive(category); const auto& [id, group] : reply.Groups)
            EXPECT_EQ(group.State, AchieveState::JustComplete) << "group " << id;
    EXPECT_TRUE(StatusOf(0).RewardBadge);
    const int before = Diamonds();
    const auto paid = _device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).RewardedIds;
    for (const AchievementMaster* achievement : AchievementMaster::GetList())
        EXPECT_THAT(paid, Contains(achievement->Id));
    EXPECT_GT(Diamonds(), before);
    EXPECT_THAT(_device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).RewardedIds, IsEmpty());
    EXPECT_EQ(StatusOf(4).ClearedStep, 4);
}

TEST_F(MissionServiceTest, AnEventAchievementMentionsEventsInItsDescription)
{
    for (const auto* achievement : AchievementMaster::GetList())
        EXPECT_TRUE(achievement->EventType == EventType::None || achievement->Description.contains("活動"))
            << achievement->Id;
}

TEST_F(MissionServiceTest, AHiddenAchievementAppearsWhenItIsReached)
{
    FillTable<EventMaster>({{.Id = 1, .Type = EventType::Poker}, {.Id = 2, .Type = EventType::Slot}});
    FillTable<AchievementMaster>({{.Id = 1,
                                   .ConditionId = 5000004,
                                   .ConditionValues = {1, std::to_underlying(PokerHandCategory::FullHouse)},
                                   .EventType = EventType::Poker,
                                   .IsHidden = true},
                                  {.Id = 2, .ConditionId = 3000001, .ConditionValues = {9}}});
    const auto listed = [&] { return _device.Call(IMissionService::ReceiveRewardAndGetAchievementsAsync).Values; };
    const auto make = [&](int event, PokerHandCategory hand) {
        Do(Progress::PokerHandMade{event, std::to_underlying(hand)});
    };
    make(1, PokerHandCategory::Flush);
    make(2, PokerHandCategory::FullHouse);
    EXPECT_THAT(listed(), ElementsAre(testing::Key(2)));
    AsUser(1, [](Call& call) {
        call.Report(Progress::PokerHandMade{1, std::to_underlying(PokerHandCategory::FourOfAKind)});
        EXPECT_THAT(call.Header().ClearedAchievements, ElementsAre(1));
    });
    EXPECT_THAT(listed(), ElementsAre(testing::Key(2), testing::Pair(1, 1)));
}

TEST_F(MissionServiceTest, TheChallengeSongChangesWithTheWeek)
{
    const int song = Receive(MissionCategory::TimeLimited).ChallengeMusicId;
    Doing([song](Call&) {
        EXPECT_EQ(ChallengeMusicId(Date(2025, 4, 7, 1)), song);
        EXPECT_NE(ChallengeMusicId(Date(2025, 4, 7, 12)), song);
    });

    FillTable<MusicMaster>(
        {{.Id = 110001, .Category = MusicCategory::Original, .EndDate = Date::Max()},
         {.Id = 120001, .Category = MusicCategory::Original, .EndDate = Date::Max(), .ExcludeChallenge = true}});
    Doing([](Call&) {
        for (const int monday : {7, 14})
            EXPECT_EQ(ChallengeMusicId(Date(2025, 4, monday, 12)), 110001);
    });
}

} // namespace
} // namespace Server
