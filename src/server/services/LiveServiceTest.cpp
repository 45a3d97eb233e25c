#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/characters/ExpMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/music/ChartMaster.h"
#include "master/quests/QuestMaster.h"
#include "master/testing/FillTable.h"
#include "server/lives/GuestBook.h"
#include "server/lives/LiveContent.h"
#include "server/lives/Play.h"
#include "server/players/Profiles.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IDJBoothService.h"
#include "shared/api/IFriendService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IUserService.h"
#include "shared/logic/LiveCalculator.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

constexpr int Easy = 1100011;
constexpr int Hard = 1100013;
constexpr int Expert = 1100014;
constexpr int OtherSong = 1200011;
constexpr int StorySong = 1700011;
constexpr int Lesson = 11;
constexpr int TapAssist = 8;

// For a single song, `Perfect` gives rank C.
constexpr ScoreData Perfect{.Hp = 1000, .Score = 100'000, .MaxCombo = 100, .PerfectCount = 100};
constexpr ScoreData Sloppy{.Hp = 10, .Score = 120'000, .MaxCombo = 30, .GreatCount = 90, .MissCount = 10};

class LiveServiceTest : public OnePlayerTest {
protected:
    // Gives each chart a hundred notes. The sections Begin and End, which a medley of two songs plays, have fifty each.
    LiveServiceTest()
    {
        std::vector<ChartNoteCountMaster> counts;
        for (const int chart : {Easy, Hard, Expert, OtherSong, StorySong, Lesson})
            for (const auto section : {ChartSectionType::Full, ChartSectionType::Begin, ChartSectionType::End})
                counts.push_back(
                    {.ChartId = chart, .Section = section, .Count = section == ChartSectionType::Full ? 100 : 50});
        FillTable(counts);
    }

    static LiveStartRequest Request(std::vector<int> charts = {Easy}, int stamina = 1, int assists = 0)
    {
        return {.ChartIds = std::move(charts), .VoltageUseCount = stamina, .DeckId = 1, .AssistStatus = assists};
    }

    std::int64_t Start(const LiveStartRequest& request = Request())
    {
        return _device.Call(ILiveService::StartSoloLiveAsync, request).PlayIdx;
    }

    LiveResult PlayThrough(const ScoreData& score, const LiveStartRequest& request = Request())
    {
        const std::int64_t playId = Start(request);
        _server.RunCommand("curtain");
        return _device.Call(ILiveService::FinishAsync, {playId, score});
    }

    static const RankYield& YieldOf(ScoreRank rank) { return ServerContent<LiveContent>().YieldOf(rank); }
};

TEST_F(LiveServiceTest, AQuestLiveCannotFinishAsASoloLive)
{
    std::int64_t playId = 0;
    AsUser(1, [&](Call& call) {
        playId = Play{.ChartIds = {Easy}, .DeckPower = 100'000, .Kind = PlayKind::Quest, .StageId = 7}.Open(call);
    });
    EXPECT_EQ(_device.StatusOf(ILiveService::FinishAsync, LiveFinishRequest{playId, Perfect}),
              ApiStatusCode::BadRequest);
    AsUser(1, [&](Call& call) { EXPECT_EQ(Play::Close(call, playId, PlayKind::Quest).StageId, 7); });
}

TEST_F(LiveServiceTest, ARefusedStartCostsNoStamina)
{
    _server.RunCommand("stamina 1 4");
    const auto* ended = EventAggregationBaseMaster::First(
        [](const EventAggregationBaseMaster* aggregation) { return !aggregation->Event()->IsValidTerm(); });
    const std::pair<LiveStartRequest, ApiStatusCode> refused[] = {
        {Request({}), ApiStatusCode::BadRequest},
        {Request({Easy, Easy, Easy, Easy, Easy}), ApiStatusCode::BadRequest},
        {Request({99}), ApiStatusCode::BadRequest},
        {Request({Easy + 1}), ApiStatusCode::BadRequest}, // a chart without a note count
        {Request({Expert}), ApiStatusCode::ConditionNotSatisfied},
        {Request({Easy, StorySong}), ApiStatusCode::ConditionNotSatisfied},
        {Request({Easy}, -1), ApiStatusCode::BadRequest},
        {Request({Easy}, 6), ApiStatusCode::BadRequest},
        {Request({Easy}, 5), ApiStatusCode::ValueNotEnough},
        {{.ChartIds = {Easy}, .DeckId = 11}, ApiStatusCode::BadRequest},
        {{.ChartIds = {Easy}, .DeckId = 2}, ApiStatusCode::MainDeckSettingNotCorrect},
        {{.ChartIds = {Easy}, .DeckId = 1, .BoostUseCount = 1}, ApiStatusCode::BadRequest},
        {{.ChartIds = {Easy}, .DeckId = 1, .EventAggregationId = ended->Id}, ApiStatusCode::TermsNotValid},
        {{.ChartIds = {Easy}, .DeckId = 1, .EventAggregationId = 99}, ApiStatusCode::BadRequest},
    };
    for (int index = 0; const auto& [request, code] : refused)
        EXPECT_EQ(_device.StatusOf(ILiveService::StartSoloLiveAsync, request), code) << index++;

    const LiveStartResponse started = _device.Call(ILiveService::StartSoloLiveAsync, Request({Easy}, 3));
    EXPECT_GT(started.PlayIdx, 0);
    EXPECT_EQ(started.Voltage->LastModifiedValue, 1);
}

TEST_F(LiveServiceTest, ClearingTheHardChartUnlocksExpert)
{
    ScoreData failed = Sloppy;
    failed.Hp = 0;
    const auto results = PlayThrough(failed, Request({Hard})).ClearInfo;
    EXPECT_EQ(std::pair(results->ClearRank, results->ClearCount), std::pair(ClearRank::NotClear, 0));
    EXPECT_EQ(_device.StatusOf(ILiveService::StartSoloLiveAsync, Request({Expert})),
              ApiStatusCode::ConditionNotSatisfied);

    PlayThrough(Sloppy, Request({Hard}));
    EXPECT_GT(Start(Request({Expert})), 0);
}

TEST_F(LiveServiceTest, ASongThatAQuestMapOffersIsLockedWhileTheMapRuns)
{
    FillTable<RewardMaster>({{.Id = 1, .Category = RewardCategory::Music, .RewardId = OtherSong / 10, .Amount = 1}});
    FillTable<QuestMapMaster>({{.Id = 1, .StartDate = StartTime.AddDays(1), .EndDate = StartTime.AddDays(3)}});
    FillTable<QuestBlockMaster>({{.Id = 1, .MapPrimaryKey = 1, .FirstRewardsPrimaryKey = {1}}});

    for (const auto status : {TestDevice::Accepted, ApiStatusCode::ConditionNotSatisfied, TestDevice::Accepted}) {
        EXPECT_EQ(_device.StatusOf(ILiveService::StartSoloLiveAsync, Request({OtherSong})), status);
        Pass(TimeSpan::FromHours(48));
    }
}

TEST_F(LiveServiceTest, TrainingRequiresTheLivePass)
{
    const auto train = [&] { return _device.StatusOf(ILiveService::StartTrainingLiveAsync, Easy); };
    EXPECT_EQ(train(), ApiStatusCode::ConditionNotSatisfied);
    _server.RunCommand("subscribe 1 99");
    EXPECT_EQ(train(), TestDevice::Accepted);
}

TEST_F(LiveServiceTest, TheServerRefusesImpossibleScores)
{
    const std::int64_t play = Start();
    _server.RunCommand("curtain");
    const auto finish = [&](TestDevice& device, const ScoreData& score) {
        return device.StatusOf(ILiveService::FinishAsync, LiveFinishRequest{play, score});
    };
    const ScoreData impossible[] = {
        {.Hp = 1, .Score = 1'000'000, .MissCount = 100},
        {.Hp = 1, .Score = 100'000, .MaxCombo = 10, .PerfectCount = 10, .BadCount = 90},
        {.Hp = 1, .Score = 100'000, .MaxCombo = 10, .PerfectCount = 10}, // 90 notes are missing, and no assist was on
        {.Hp = 1, .Score = 700'000, .MaxCombo = 100, .PerfectCount = 100},
        {.Hp = -1, .PerfectCount = 100},
        {.Hp = 1, .PerfectCount = 101},
        {.Hp = 1, .PerfectCount = 101, .MissCount = -1},
        {.Hp = 1, .PerfectCount = INT_MAX, .GreatCount = INT_MAX, .GoodCount = 102},
        {.Hp = 1, .MaxCombo = 100, .PerfectCount = 99, .BadCount = 1},
        {.Hp = 1, .Score = -1, .PerfectCount = 100},
        {.Hp = 1, .Score = 99'999'999, .PerfectCount = 100},
    };
    for (int index = 0; const ScoreData& score : impossible)
        EXPECT_EQ(finish(_device, score), ApiStatusCode::BadRequest) << index++;
    auto stranger = NewPlayer();
    EXPECT_EQ(finish(stranger, Perfect), ApiStatusCode::BadRequest);

    EXPECT_EQ(finish(_device, Perfect), TestDevice::Accepted);
    EXPECT_EQ(_device.Repeat(ILiveService::FinishAsync).ClearInfo->ClearCount, 1);
    EXPECT_EQ(finish(_device, Perfect), ApiStatusCode::LiveAlreadyEnded);
    EXPECT_EQ(RecordOf(1)->TutorialPhase, TutorialPhase::FinishLive);
}

TEST_F(LiveServiceTest, ThePlayerCannotFinishBeforeTheSongsEnd)
{
    _server.RunCommand("tutorial 1 None");
    ScoreData dead = Sloppy;
    dead.Hp = 0;
    const struct {
        double Seconds;
        ScoreData Score;
        bool IsAccepted;
        double DateSetBy = 0;
    } cases[] = {
        {0, Perfect, false}, {60, Perfect, false}, {180, Perfect, true},      {0, Sloppy, false},
        {0, dead, false},    {180, dead, true},    {180, Perfect, true, -60}, {0, Perfect, false, 180},
    };
    for (int index = 0; const auto& [seconds, score, isAccepted, dateSetBy] : cases) {
        const std::int64_t play = Start(Request({Easy}, 0));
        Pass(TimeSpan::FromSeconds(seconds));
        _server.Clock().SetDate(_server.Clock().Now().AddSeconds(dateSetBy));
        EXPECT_EQ(_device.StatusOf(ILiveService::FinishAsync, LiveFinishRequest{play, score}),
                  isAccepted ? TestDevice::Accepted : ApiStatusCode::ConditionNotSatisfied)
            << index++;
    }
}

TEST_F(LiveServiceTest, AssistedNotesDoNotRaiseTheTechnicalScore)
{
    const auto assisted = PlayThrough({.Hp = 1, .MaxCombo = 40, .PerfectCount = 40}, Request({Easy}, 1, TapAssist));
    EXPECT_EQ(assisted.ClearInfo->TechnicalScore, 400'000);
    EXPECT_EQ(PlayThrough(Perfect, Request({Easy}, 1, 1)).ClearInfo->ClearRank, ClearRank::AssistFullCombo);
}

TEST_F(LiveServiceTest, EachPersonalBestOfAChartIsKeptSeparately)
{
    FillTable<ChartAchieveMaster>({
        {.Id = 1, .Type = ChartAchieveType::Combo, .Value = 100, .RewardStockPrimaryKey = 701, .RewardAmount = 1},
        {.Id = 1, .Type = ChartAchieveType::ClearCount, .Value = 2, .RewardStockPrimaryKey = 701, .RewardAmount = 10},
    });
    EXPECT_EQ(PlayThrough(Perfect).Inventory->Stocks.at(701), 1);
    const LiveResult second = PlayThrough(Sloppy);
    EXPECT_EQ(second.Inventory->Stocks.at(701), 11);
    const ClearInfo& best = *second.ClearInfo;
    EXPECT_EQ(std::tie(best.SoloScore, best.MaxCombo, best.TechnicalScore, best.ClearRank, best.ClearCount),
              std::tuple(120'000, 100, 1'000'000, ClearRank::PerfectFullCombo, 2));
    EXPECT_FALSE(PlayThrough(Perfect).Inventory->Stocks.contains(701));

    EXPECT_EQ(PlayThrough(Perfect, Request({Hard})).HighScoreRating, 3) << "a song must count only with its best chart";
    EXPECT_EQ(PlayThrough(Perfect, Request({OtherSong})).HighScoreRating, 5);
    EXPECT_EQ(RecordOf(1)->Profile->HighScoreRating, 5);
}

TEST_F(LiveServiceTest, TheLessonRecordsAScoreButBringsNoRewards)
{
    const LiveResult result = PlayThrough(Perfect, Request({Lesson}, 0));
    EXPECT_EQ(result.ClearInfo->SoloScore, Perfect.Score);
    EXPECT_FALSE(result.ModifiedUserLevel);
    EXPECT_THAT(result.Rewards, IsEmpty());
    EXPECT_THAT(result.Inventory->Stocks, IsEmpty());
    EXPECT_EQ(result.Cards.at(0)->Affection, 0);
    EXPECT_EQ(result.HighScoreRating, 0);
}

TEST_F(LiveServiceTest, OnlyAClearedChartCountsForTheRating)
{
    EXPECT_EQ(PlayThrough({.Score = 60'000, .MaxCombo = 70, .PerfectCount = 70, .MissCount = 30}).HighScoreRating, 0);
    EXPECT_EQ(PlayThrough(Perfect).HighScoreRating, 2);
}

TEST_F(LiveServiceTest, PlayersCanCommentOnceOnAFinishedSetList)
{
    TestDevice owner = NewPlayer();
    LiveStartRequest request = Request({Easy, OtherSong});
    request.DJBoothData = {.UserIdx = 2, .Title = "今晚"};
    const std::int64_t playId = Start(request);
    const auto sign = [playId](TestDevice& device, int stampId, std::string comment) {
        return device.StatusOf(IDJBoothService::AddScoreLogAsync, playId, stampId, comment);
    };
    const auto closeBook = [this](bool isClosed) {
        AsUser(2, [isClosed](Call& call) {
            call.Record<PlayerSettings>().HiddenFromOthers.assign(isClosed ? 1 : 0, ProfileAccessType::DJBoothComment);
        });
    };
    EXPECT_EQ(sign(_device, 0, ""), ApiStatusCode::NotDJBoothMedleyLive);

    _server.RunCommand("curtain");
    _device.Call(ILiveService::FinishAsync, {playId, Perfect});
    EXPECT_EQ(sign(owner, 0, ""), ApiStatusCode::NotDJBoothMedleyLive);
    EXPECT_EQ(sign(_device, 99999, ""), ApiStatusCode::BadRequest);
    EXPECT_EQ(sign(_device, 0, std::string(500, 'a')), ApiStatusCode::StringLengthNotCorrect);
    closeBook(true);
    EXPECT_TRUE(_device.Call(IFriendService::IsDisabledProfileAccessAsync, 2, ProfileAccessType::DJBoothComment));
    EXPECT_EQ(sign(_device, 0, ""), ApiStatusCode::UserAccessDisabled);
    closeBook(false);

    _device.Call(IDJBoothService::AddScoreLogAsync, playId, 0, "玩過了！");
    EXPECT_EQ(sign(_device, 0, ""), ApiStatusCode::NotDJBoothMedleyLive);
    AsUser(2, [](Call& call) {
        const auto entries = GuestBook(call).Read(2).Logs;
        ASSERT_EQ(entries.size(), 1u);
        EXPECT_EQ(std::tuple(entries[0].Profile->Id, entries[0].Comment, entries[0].ClearInfo->Score),
                  std::tuple(1, "玩過了！", Perfect.Score));
    });
}

TEST_F(LiveServiceTest, ClearingAMedleyCountsForEachChartButSetsNoRecords)
{
    PlayThrough(Sloppy);
    const LiveResult result = PlayThrough(Perfect, Request({Easy, OtherSong}));
    EXPECT_EQ(result.ClearInfo, nullptr);
    EXPECT_THAT(result.ClearCounts, ElementsAre(Pair(Easy, 2), Pair(OtherSong, 1)));
    EXPECT_EQ(RecordOf(1)->ChartClearInfos.at(Easy)->MaxCombo, Sloppy.MaxCombo);
}

TEST_F(LiveServiceTest, SpentStaminaMultipliesTheRewards)
{
    FillTable<ChartAchieveMaster>({});
    const std::tuple<int, ScoreRank, int> cases[] = {{0, ScoreRank::D, 1}, {1, ScoreRank::C, 1}, {3, ScoreRank::C, 3}};
    for (const auto& [stamina, rank, times] : cases) {
        const auto before = RecordOf(1);
        const LiveResult result = PlayThrough(Perfect, Request({Easy}, stamina));
        const auto after = RecordOf(1);
        const RankYield& yield = YieldOf(rank);

        EXPECT_EQ(result.BoostMultiplier, times);
        EXPECT_EQ(result.ModifiedUserLevel->Exp, before->Profile->Level.Exp + yield.UserExp * times);
        EXPECT_EQ(result.ModifiedUnits.at(1).Exp, before->UnitLevels.at(1).Exp + 4 * yield.UnitExp * times);
        EXPECT_EQ(result.Cards.at(3)->Affection, before->MainDeckMainCards()[3]->Affection + yield.Affection * times);
        EXPECT_THAT(result.Inventory->Cards, IsEmpty());
        EXPECT_EQ(std::ranges::count(result.Rewards, LiveDropRewardPlayType::Solo, &LiveReward::RewardPlayType),
                  1 + yield.DropCount);
        EXPECT_EQ(result.Rewards.at(0).Num, yield.Coins * times);

        // A client that merges the reply into its own record must have the same stocks as the server.
        for (const LiveReward& drop : result.Rewards)
            EXPECT_GE(result.Inventory->Stocks.at(drop.Id), before->Inventory.Stocks[drop.Id] + drop.Num);
        for (const auto& [id, amount] : result.Inventory->Stocks)
            before->Inventory.Stocks[id] = amount;
        for (const auto& [id, amount] : after->Inventory.Stocks)
            EXPECT_EQ(before->Inventory.Stocks[id], amount) << id;
    }
}

TEST_F(LiveServiceTest, SupportMembersGainASmallShareOfTheExperience)
{
    GiveSupporter(1);
    const int band = CardMaster::Get(Supporter)->Character()->Unit()->Id;
    const LiveResult result = PlayThrough(Perfect, Request({Easy}, 5));
    ASSERT_EQ(result.Cards.size(), 5u);
    EXPECT_EQ(result.Cards[4]->Id, Supporter);
    const int percent = ServerContent<LiveContent>().SupportPercent;
    EXPECT_EQ(RecordOf(1)->Inventory.Cards.at(Supporter)->Affection, result.CardAffectionExp * percent / 100);
    EXPECT_EQ(result.ModifiedUnits.at(band).Exp, result.UnitExp * percent / 100);
    EXPECT_EQ(PlayThrough(Perfect, Request({Easy}, 0)).ModifiedUnits.at(band).Exp,
              result.ModifiedUnits.at(band).Exp + 1)
        << "a rehearsal must bring 1 point of experience";

    // A live that began before an update of the server can still be finished. Older versions stored only the main cards
    // of its deck.
    Play old{.ChartIds = {Easy}, .DeckPower = 100'000, .SpentStamina = 1};
    std::int64_t playId = 0;
    AsUser(1, [&](Call& call) {
        old.MainCardIds = Player::Data->MainDeck().MainCardIds();
        playId = old.Open(call);
    });
    _server.RunCommand("curtain");
    EXPECT_EQ(_device.Call(ILiveService::FinishAsync, {playId, Perfect}).Cards.size(), 4u);
}

TEST_F(LiveServiceTest, StaminaIsRestoredWhenThePlayerReachesANewLevel)
{
    FillTable<UserExpMaster>({{.Level = 1},
                              {.Level = 2, .TotalExp = 1, .RecoveryVoltage = 2},
                              {.Level = 3, .TotalExp = 2, .RecoveryVoltage = 5}});
    const LiveResult result = PlayThrough(Perfect);
    EXPECT_EQ(result.ModifiedUserLevel, (Level{.Value = 3, .Exp = 2}));
    EXPECT_EQ(result.Voltage->LastModifiedValue, 10 - 1 + 2 + 5);
    EXPECT_EQ(PlayThrough(Perfect).Voltage->LastModifiedValue, 15);
}

TEST_F(LiveServiceTest, AffectionUnlocksRewardsOfTheCardAndItsCharacter)
{
    FillTable<CardAffectionRewardMaster>({
        {.Id = 1, .Affection = 100, .Category = RewardCategory::Stock, .RewardId = 701, .Amount = 1},
        {.Id = 2, .Affection = 500, .Category = RewardCategory::Stock, .RewardId = 701, .Amount = 10},
    });
    FillTable<CharacterRankRewardMaster>({{.Id = 1,
                                           .CharacterId = 11,
                                           .CharacterRank = 1,
                                           .Category = RewardCategory::Honor,
                                           .RewardId = 201,
                                           .Amount = 1,
                                           .EndDate = Date::Max()}});
    AsUser(1, [](Call&) { Player::Data->Inventory.Cards.at(114001)->Affection = 99; });

    const LiveResult result = PlayThrough(Perfect);
    EXPECT_EQ(result.Inventory->Stocks.at(701), 1);
    EXPECT_TRUE(result.Inventory->Honors.contains(201));
    EXPECT_THAT(PlayThrough(Perfect).Inventory->ConvertedRewards, IsEmpty());
}

TEST_F(LiveServiceTest, LivesOfEveryRankBringExperienceAndOnlyItemsThatExist)
{
    for (const ScoreRank rank : EnumValues<ScoreRank>())
        EXPECT_GT(YieldOf(rank).UserExp, 0);
    for (const WeightedDrop& drop : ServerContent<LiveContent>().Drops)
        EXPECT_NO_THROW(drop.Name()) << drop.Id;
}

TEST_F(LiveServiceTest, ThePlayerEarnsCoinsWhenNoItemDrops)
{
    const_cast<LiveContent&>(ServerContent<LiveContent>()).Drops.clear();
    const auto rewards = PlayThrough(Perfect).Rewards;
    ASSERT_EQ(rewards.size(), 1u);
    EXPECT_EQ(rewards[0].Id, StockMaster::CoinId);
}

TEST_F(LiveServiceTest, ScoresAreShownToFriendsUnlessTheyArePrivate)
{
    PlayThrough(Perfect);
    auto viewer = NewPlayer();
    const auto standAs = [&](FriendStatus status) {
        _server.Store().Run("REPLACE INTO friends VALUES (2, 1, ?, 0)", {status});
        return viewer.Call(ILiveService::GetFriendScoreAsync, Easy);
    };
    EXPECT_THAT(standAs(FriendStatus::Sent), IsEmpty());
    EXPECT_EQ(standAs(FriendStatus::Friend).at(0).ClearInfo->SoloScore, Perfect.Score);
    EXPECT_EQ(viewer.Call(ILiveService::GetScoreRankingInFriendAsync, Easy, false), 0);
    AsUser(2, [](Call&) {
        Player::Data->ChartClearInfos.insert_or_assign(
            Easy, std::make_shared<ClearInfo>(ClearInfo{.SoloScore = 1, .TechnicalScore = 1'000'000}));
    });
    EXPECT_EQ(viewer.Call(ILiveService::GetScoreRankingInFriendAsync, Easy, false), 2);
    EXPECT_EQ(viewer.Call(ILiveService::GetScoreRankingInFriendAsync, Easy, true), 1);
    EXPECT_THAT(viewer.Call(ILiveService::GetFriendScoreAsync, Hard), IsEmpty());
    _device.Call(IUserService::SetProfileConfigsAsync, {ProfileAccessType::FriendRanking});
    EXPECT_THAT(standAs(FriendStatus::Friend), IsEmpty());
}

// Uses the real note counts of the charts, unlike LiveServiceTest.
class PackedLivesTest : public OnePlayerTest {
protected:
    // Plays the chart with the player's first deck. Every note is perfect, and the score does not include the effects
    // of the cards' skills.
    LiveResult PlayPerfectly(const ChartMaster* chart, int stamina)
    {
        using Shared::Logic::LiveCalculator;
        int power = 0;
        AsUser(1, [&](Call&) { power = Player::Data->MainDeck().GetParameterDetail(*Player::Data).Total; });
        const int notes = LiveCalculator::GetTotalNoteCount({chart});
        const int score = LiveCalculator::GetDeckTheoryScore({chart}, power);
        const LiveStartResponse started = _device.Call(
            ILiveService::StartSoloLiveAsync, {.ChartIds = {chart->Id}, .VoltageUseCount = stamina, .DeckId = 1});
        _server.RunCommand("curtain");
        return _device.Call(ILiveService::FinishAsync,
                            {started.PlayIdx, {.Hp = 1000, .Score = score, .MaxCombo = notes, .PerfectCount = notes}});
    }
};

TEST_F(PackedLivesTest, EveryReleasedChartCanBeFinished)
{
    const auto charts = ChartMaster::Where([](const ChartMaster* chart) { return chart->Music()->IsValidTerm(); });
    ASSERT_FALSE(charts.empty());
    for (const ChartMaster* chart : charts) {
        SCOPED_TRACE(chart->Id);
        _server.RunCommand(fmt::format("give 1 Music {}", chart->MusicPrimaryKey));
        EXPECT_EQ(PlayPerfectly(chart, 0).ClearInfo->ClearRank, ClearRank::PerfectFullCombo);
    }
}

TEST_F(PackedLivesTest, ThePlayerAndBandReachLevelTwoAfterTwoSongs)
{
    PlayPerfectly(ChartMaster::Get(Easy), 1);
    const LiveResult second = PlayPerfectly(ChartMaster::Get(Easy), 1);
    EXPECT_EQ(second.ModifiedUserLevel->Value, 2);
    EXPECT_EQ(second.ModifiedUnits.at(1).Value, 2);
}

} // namespace
} // namespace Server
