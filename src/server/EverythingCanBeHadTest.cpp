#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/events/BingoMasters.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/EventMaster.h"
#include "master/events/RaidBossMaster.h"
#include "master/events/SlotMasters.h"
#include "master/gacha/GachaTableMaster.h"
#include "master/items/ExchangeMaster.h"
#include "master/items/RewardMaster.h"
#include "master/items/StockMaster.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "master/music/DJSimulatorSetlistMaster.h"
#include "master/music/MusicMaster.h"
#include "master/profile/ProfileMasters.h"
#include "master/quests/QuestMaster.h"
#include "master/town/MapMaster.h"
#include "server/lives/LiveContent.h"
#include "server/testing/ServiceTest.h"
#include "shared/logic/LiveCalculator.h"
#include "shared/services/LiveRecords.h"

namespace Server {
namespace {

using Shared::Logic::LiveCalculator;
using Shared::Services::ScoreData;

ScoreData MissOneNoteInTwelve(const QuestBlockMaster* block, Random& random)
{
    ScoreData score{.Hp = 1, .Score = LiveCalculator::GetDeckTheoryScore({block->Chart()}, block->DeckPower) * 9 / 10};
    int combo = 0;
    const int notes = ChartNoteCountMaster::Get({block->ChartPrimaryKey, block->ChartSection})->Count;
    for (int note = 0; note < notes; ++note) {
        const bool isMissed = random.Int(0, 12) == 0;
        ++(isMissed ? score.MissCount : score.PerfectCount);
        combo = isMissed ? 0 : combo + 1;
        score.MaxCombo = std::max(score.MaxCombo, combo);
    }
    return score;
}

// Checks that players can get or reach everything that the game shows: items, cards, honours, event points and the last
// blocks of tours.
class EverythingCanBeHadTest : public ServiceTest {
protected:
    EverythingCanBeHadTest()
    {
        EnterRewardsOf<RewardMaster>();
        EnterRewardsOf<CharacterRankRewardMaster>();
        EnterRewardsOf<CardAffectionRewardMaster>();
        EnterRewardsOf<EventPointRewardMaster>();
        EnterRewardsOf<EventRankingRewardMaster>();
        for (const auto* row : ExchangeItemMaster::GetList())
            Enter(row->RewardCategory, row->RewardId);
        for (const auto* row : BingoRewardMaster::GetList())
            Enter(row->RewardCategory, row->RewardId);

        for (const auto* row : GachaTableMaster::GetList())
            Enter(RewardCategory::Card, row->CardId);
        for (const auto* row : RandomStockMaster::GetList())
            Enter(RewardCategory::Stock, row->StockId);
        for (const auto* row : ChartAchieveMaster::GetList())
            Enter(RewardCategory::Stock, row->RewardStockPrimaryKey);
        for (const auto* row : SlotRewardMaster::GetList())
            Enter(RewardCategory::Stock, row->StockPrimaryKey);
        for (const auto* row : RaidBossHpBonusDetailMaster::GetList())
            Enter(RewardCategory::Stock, row->RewardStockId);
        for (const auto* event : EventMaster::GetList())
            Enter(RewardCategory::Stock, event->StockId);
        for (const WeightedDrop& drop : ServerContent<LiveContent>().Drops)
            Enter(drop.Category, drop.Id);
        Enter(RewardCategory::Stock, StockMaster::PaidDiamondId);
    }

    void Enter(RewardCategory category, int id) { _given.insert({category, id}); }

    template <class Row> void EnterRewardsOf()
    {
        for (const Row* row : Row::GetList())
            Enter(row->Category, row->RewardId);
    }

    // Returns the ids of the table's rows that no reward, shop or draw gives. Only checks rows for which `mustBeGiven`
    // returns true, such as songs that have a movie.
    template <class Row> std::vector<int> Missing(RewardCategory category, bool (*mustBeGiven)(const Row*))
    {
        std::vector<int> missing;
        for (const Row* row : Row::GetList())
            if (mustBeGiven(row) && !_given.contains({category, row->Id}))
                missing.push_back(row->Id);
        return missing;
    }

private:
    std::set<std::pair<RewardCategory, int>> _given;
};

TEST_F(EverythingCanBeHadTest, PlayersCanGetEveryItemCardMovieStampAndHonor)
{
    using testing::IsEmpty;
    NewPlayer();
    for (const int honor : RecordOf(1)->Inventory.Honors)
        Enter(RewardCategory::Honor, honor);

    EXPECT_THAT(Missing<StockMaster>(RewardCategory::Stock, [](const auto*) { return true; }), IsEmpty());
    EXPECT_THAT(
        Missing<CardMaster>(RewardCategory::Card, [](const auto* card) { return card->GachaCardAttribute == 0; }),
        IsEmpty());
    EXPECT_THAT(Missing<MusicMaster>(RewardCategory::Movie, [](const auto* song) { return song->HasMovie; }),
                IsEmpty());
    EXPECT_THAT(Missing<HonorMaster>(RewardCategory::Honor, [](const auto* honor) { return !honor->IsLentByPass(); }),
                IsEmpty());
    EXPECT_THAT(Missing<StampMaster>(RewardCategory::Stamp,
                                     [](const auto* stamp) { return stamp->Category != StampCategory::Common; }),
                IsEmpty());
}

// Players go on earning a currency after they have bought all songs and cards that it pays for. So each currency must
// also buy something that never runs out.
TEST_F(EverythingCanBeHadTest, EveryCurrencyBuysSomethingThatNeverSellsOut)
{
    std::set<int> currencies;
    for (const MusicCategory category : EnumValues<MusicCategory>())
        if (MusicCategoryExtensions::CanPurchase(category))
            currencies.insert(MusicCategoryExtensions::GetPurchaseStockId(category));

    OrderedMap<int, Date> earlierStarts;
    for (const ExchangeItemMaster* offer : ExchangeItemMaster::GetList())
        earlierStarts[offer->Id] = offer->StartDate;
    // After this time, every recurring offer has started again.
    Pass(TimeSpan::FromDays(400));
    NewPlayer(); // the first call after a change of the clock loads the tables of the new day
    std::set<int> lasting;
    for (const ExchangeItemMaster* offer : ExchangeItemMaster::GetList()) {
        const bool beginsAnew = offer->ExchangeCount == 0 || offer->ResetType != DateSelectCategory::None
                                || offer->StartDate != earlierStarts[offer->Id];
        for (const auto& [stockId, amount] : offer->GetRequiredStocks()) {
            currencies.insert(stockId);
            if (beginsAnew && offer->RewardCategory == RewardCategory::Stock)
                lasting.insert(stockId);
        }
    }
    // Leaves out diamonds, tickets and training items. Players can always use them, even if no shop takes them.
    std::erase_if(currencies, [](int stockId) {
        using enum StockCategory;
        const StockCategory category = StockMaster::Get(stockId)->Category;
        return category != MusicShop && category != Event && category != Other;
    });
    std::vector<int> worthless;
    std::ranges::set_difference(currencies, lasting, std::back_inserter(worthless));
    EXPECT_THAT(worthless, testing::IsEmpty());
}

// Every ranking and every reward for event points needs something by which players can earn the points. Otherwise the
// ranking would have only residents, and nobody could get the rewards.
TEST_F(EverythingCanBeHadTest, PlayersCanEarnPointsForEveryEventRanking)
{
    for (const auto* row : EventAggregationBaseMaster::GetList()) {
        if (row->AggregationType == EventAggregationType::Highscore)
            EXPECT_TRUE(EventMedleySetlistMaster::GetOrDefault(row->Id)) << row->Id << " has no set list";
        if (row->AggregationType == EventAggregationType::EngineSpecific)
            EXPECT_TRUE(row->Event()->Type == EventType::Poker || RaidBossMaster::GetOrDefault(row->Id))
                << row->Id << " is an EngineSpecific aggregation, but neither that of the chips nor that of a boss";
    }
    for (const auto* row : EventPointRewardMaster::GetList())
        EXPECT_FALSE(RaidBossMaster::GetOrDefault(row->AggregationPrimaryKey))
            << row->Id << " gives a reward for points of a boss, but these only count for the ranking";
}

// A player who misses one note in twelve must be able to clear all blocks of a tour except the last one, which may be
// too hard. Players can repeat a block until they clear it, so one success in 20 tries is enough.
TEST_F(EverythingCanBeHadTest, PlayersWhoMissOneNoteInTwelveReachTheLastBlockOfEachTour)
{
    constexpr int Tries = 20;
    Random random(20270102);
    for (const QuestBlockMaster* block : QuestBlockMaster::GetList()) {
        const bool leadsOn = QuestBlockMaster::Any([block](const QuestBlockMaster* row) {
            return row->MapPrimaryKey == block->MapPrimaryKey && row->Order > block->Order;
        });
        bool isReached = false;
        for (int count = 0; count < Tries && leadsOn && !isReached; ++count)
            isReached = block->IsSuccess(MissOneNoteInTwelve(block, random));
        EXPECT_TRUE(isReached || !leadsOn) << block->Name;
    }
}

// Players can only open a set list of DJTIME through the link of a mission. So each set list needs a mission.
TEST_F(EverythingCanBeHadTest, EveryDJSimulatorSetListHasAMission)
{
    for (const auto* setlist : DJSimulatorSetlistMaster::GetList()) {
        const std::string link = fmt::format("scene:DJSimulatorDeckSelect,{}", setlist->Id);
        const auto leadsThere = [&](const auto* mission) { return mission->CommandMaster()->Command == link; };
        EXPECT_TRUE(MissionDetailMaster::Any(leadsThere)) << setlist->Name;
    }
}

// While a map is open, it can hide another map. Players then cannot reach the characters on the hidden map. This must
// not last long, so a map that hides another one must end within 30 days.
TEST_F(EverythingCanBeHadTest, AMapThatHidesAnotherMapEndsWithinThirtyDays)
{
    for (const MapMaster* map : MapMaster::GetList())
        if (map->HideMapId != 0)
            EXPECT_LT(map->EndDate - map->StartDate, TimeSpan::FromDays(30)) << map->Name;
}

} // namespace
} // namespace Server
