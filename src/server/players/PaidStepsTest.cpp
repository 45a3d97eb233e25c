#include "server/players/PaidSteps.h"

#include "master/cards/CardGrowthMasters.h"
#include "master/cards/CardMaster.h"
#include "master/characters/CharacterRankRewardMaster.h"
#include "master/events/EventAggregationMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/store/Migrations.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IPresentService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;
using testing::IsEmpty;

// A player with months of data, while an event is running.
class PaidStepsTest : public OnePlayerTest {
protected:
    static constexpr int Bingo = 2, Tape = 102;

    PaidStepsTest()
    {
        // Leaves only one reward of each kind in the tables, so that rewards that are added to the game later do not
        // change the results. Each must be a reward that existed before PaidSteps was introduced. Only affection needs
        // two rewards: PaidSteps never records a card's last one, because players can reach that one again and again.
        constexpr auto Stock = RewardCategory::Stock;
        FillTable<CharacterRankRewardMaster>(
            {{.Id = 1, .CharacterRank = 10, .Category = Stock, .RewardId = 401, .Amount = 1, .EndDate = Date::Max()}});
        FillTable<CardAffectionRewardMaster>(
            {{.Id = 1, .Affection = 20, .Category = Stock, .RewardId = 101, .Amount = 1},
             {.Id = 2, .Affection = 500, .Category = Stock, .RewardId = 101, .Amount = 1}});
        EditTable<ChartAchieveMaster>([](auto& rows) {
            std::erase_if(rows,
                          [](const auto& row) { return row.Type != ChartAchieveType::ClearCount || row.Value > 1; });
        });
        Pass(EventMaster::Get(Bingo)->StartDate.AddHours(12) - StartTime);
        _server.RunCommand("veteran 1");
        _device = DeviceOf(1);
    }

    // Makes the account look like one from before PaidSteps was introduced, by deleting what PaidSteps has stored. Then
    // runs what the server does for old accounts at its next start.
    void BeginToNote()
    {
        _server.Store().RunScript("DELETE FROM records WHERE type = 'PaidSteps';"
                                  "DELETE FROM account_parts WHERE name = 'rewards that were passed are paid'");
        CompleteOldAccounts(_server);
    }

    // Visits home, and returns how many tapes are in each present for a belated reward.
    std::vector<int> LateTapes()
    {
        _device.Call(IHomeService::GetHomeDataAsync, {});
        std::vector<int> amounts;
        for (const auto& [id, present] : _device.Call(IPresentService::GetAllPresentsAsync).Presents)
            if (present.Message.starts_with("補發")) {
                EXPECT_EQ(present.Reward.Id, Tape) << present.Message;
                amounts.push_back(present.Reward.Num);
            }
        return amounts;
    }

    // Adds a reward of one tape for ranks, affection, chart goals and event points. The player has already reached each
    // of these rewards.
    static void AddSteps()
    {
        EditTable<CharacterRankRewardMaster>([](auto& rows) {
            rows.push_back({.Id = 10,
                            .CharacterRank = 1,
                            .Category = RewardCategory::Stock,
                            .RewardId = Tape,
                            .Amount = 1,
                            .EndDate = Date::Max()});
        });
        EditTable<CardAffectionRewardMaster>([](auto& rows) {
            rows.insert(rows.begin(),
                        {.Affection = 10, .Category = RewardCategory::Stock, .RewardId = Tape, .Amount = 1});
            for (int id = 1; CardAffectionRewardMaster & row : rows)
                row.Id = id++;
        });
        EditTable<ChartAchieveMaster>([](auto& rows) {
            for (const int group : {1, 2, 3, 4})
                rows.push_back({.Id = group,
                                .Type = ChartAchieveType::Combo,
                                .Value = 1,
                                .RewardStockPrimaryKey = Tape,
                                .RewardAmount = 1});
        });
        EditTable<EventPointRewardMaster>([](auto& rows) {
            rows.push_back({.Id = 2014,
                            .AggregationPrimaryKey = 20,
                            .RequiredPoint = 50,
                            .Category = RewardCategory::Stock,
                            .RewardId = Tape,
                            .Amount = 1});
        });
    }

    // AddSteps() adds four rewards of one tape each. Returns how many tapes the player must get for each of them: 1 for
    // the event points, 1 for each character with the required rank, 1 for each card with the required affection, and 1
    // for each chart with the required combo.
    std::vector<int> Reached()
    {
        std::set<int> characters;
        int cards = 0;
        const auto user = RecordOf(1);
        for (const auto& [id, card] : user->Inventory.Cards)
            if (card->Affection >= 10) {
                ++cards;
                if (card->GetCharacterRankValue() > 0)
                    characters.insert(card->Master()->CharacterPrimaryKey);
            }
        return {1, static_cast<int>(characters.size()), cards, static_cast<int>(user->ChartClearInfos.size())};
    }
};

TEST_F(PaidStepsTest, ARewardAddedForSomethingAlreadyReachedIsPaidOnce)
{
    EXPECT_THAT(LateTapes(), IsEmpty());
    AddSteps();
    EXPECT_THAT(LateTapes(), testing::UnorderedElementsAreArray(Reached()));
    EXPECT_EQ(LateTapes().size(), 4) << "rewards must be paid only once";
}

TEST_F(PaidStepsTest, OldAccountsGetAddedRewardsButNotThePaidOnesAgain)
{
    AddSteps();
    BeginToNote();
    EXPECT_THAT(LateTapes(), testing::UnorderedElementsAreArray(Reached()));
}

TEST_F(PaidStepsTest, RewardsOfReturningCardsAreNotPaidTwice)
{
    const auto cards = CardMaster::Select([](const CardMaster* card) { return *card; });
    const auto charts = ChartMaster::Select([](const ChartMaster* chart) { return *chart; });
    const auto levels = CardExpMaster::Select([](const CardExpMaster* level) { return *level; });
    FillTable<CardMaster>({cards.begin(), cards.begin() + 10});
    FillTable<ChartMaster>({charts.front()});
    FillTable<CardExpMaster>({levels.begin(), levels.begin() + 5});
    BeginToNote();
    EXPECT_THAT(LateTapes(), IsEmpty());

    FillTable(cards);
    FillTable(charts);
    FillTable(levels);
    AddSteps();
    EXPECT_THAT(LateTapes(), testing::UnorderedElementsAreArray(Reached()));
}

} // namespace
} // namespace Server
