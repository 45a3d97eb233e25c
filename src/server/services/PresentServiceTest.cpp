#include "master/items/StockMaster.h"
#include "server/calls/Call.h"
#include "server/players/PresentBox.h"
#include "server/store/Migrations.h"
#include "server/testing/ServiceTest.h"
#include "shared/api/IPresentService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Ids = std::vector<std::int64_t>;

class PresentServiceTest : public ServiceTest {
protected:
    static constexpr int Pearl = 9903;

    std::int64_t Send(std::int64_t userId, int pearls, Date due = StartTime)
    {
        std::int64_t id = 0;
        AsUser(userId, [&](Call& call) { id = PresentBox(call).Put({RewardCategory::Stock, Pearl, pearls}, "", due); });
        return id;
    }

    int Pearls() { return RecordOf(1)->Inventory.Stocks[Pearl]; }

    TestDevice _player = NewPlayer();
    TestDevice _other = NewPlayer();
};

TEST_F(PresentServiceTest, PresentsAreGrantedOnceAndListedForAWeek)
{
    const auto id = Send(1, 5);

    const auto reply = _player.Call(IPresentService::ClaimAsync, Ids{id, id});
    EXPECT_EQ(reply.Presents.at(id).ReceivedAt, StartTime);
    EXPECT_EQ(reply.Inventory->Stocks.at(Pearl), 5);
    EXPECT_TRUE(_player.Call(IPresentService::ClaimAsync, Ids{id}).Presents.empty());
    EXPECT_EQ(Pearls(), 5);

    const auto waiting = Send(1, 1);
    Pass(TimeSpan::FromDays(7));
    EXPECT_TRUE(DeviceOf(1).Call(IPresentService::GetAllPresentsAsync).Presents.contains(id));
    Pass(TimeSpan::FromSeconds(1));
    EXPECT_THAT(DeviceOf(1).Call(IPresentService::GetAllPresentsAsync).Presents,
                testing::ElementsAre(testing::Key(waiting)));
}

TEST_F(PresentServiceTest, PlayersCanClaimOnlyTheirOwnDuePresents)
{
    const auto own = Send(1, 1), foreign = Send(2, 1), later = Send(1, 1, StartTime.AddMinutes(1));

    EXPECT_EQ(_player.StatusOf(IPresentService::ClaimAsync, Ids{own, foreign}), ApiStatusCode::BadRequest);
    EXPECT_EQ(_player.StatusOf(IPresentService::ClaimAsync, Ids{own, later}), ApiStatusCode::TermsNotValid);
    EXPECT_EQ(Pearls(), 0);
    const auto box = _player.Call(IPresentService::GetAllPresentsAsync);
    EXPECT_THAT(box.Presents, testing::ElementsAre(testing::Key(own)));
    EXPECT_EQ(box.Deliveries.at(0).Id, later);

    Pass(TimeSpan::FromMinutes(1));
    EXPECT_EQ(_player.Call(IPresentService::ClaimAsync, Ids{own, later}).Inventory->Stocks.at(Pearl), 2);
}

TEST_F(PresentServiceTest, SurplusItemsStayInThePresentBox)
{
    const int most = StockMaster::Get(Pearl)->MaxAmount;
    const auto large = Send(1, most + 3), small = Send(1, 1);

    const auto reply = _player.Call(IPresentService::ClaimAsync, Ids{large, small});

    const auto rest = reply.Presents.at(small + 1);
    EXPECT_EQ(reply.Presents.size(), 2u);
    EXPECT_EQ(reply.Presents.at(large).Reward.Num, most);
    EXPECT_TRUE(rest.Reward.Num == 3 && !rest.ReceivedAt);
    EXPECT_EQ(_player.StatusOf(IPresentService::ClaimAsync, Ids{rest.Id}), ApiStatusCode::RewardLimitExceed);
    AsUser(1, [](Call& call) { EXPECT_EQ(PresentBox(call).UnclaimedCount(), 2); });
}

TEST_F(PresentServiceTest, SurplusPresentsOfTheSameItemAreMergedInOldAccounts)
{
    AsUser(1, [](Call& call) {
        for (int live = 0; live < 20; ++live)
            PresentBox(call).Put({RewardCategory::Stock, Pearl - live % 2, 3}, "道具已達持有上限，先放在這裡。",
                                 StartTime);
        PresentBox(call).Put({RewardCategory::Stock, Pearl, 3}, "a gift", StartTime);
        // Makes one present look as if an older version had put it into the box while the clock was ahead: `created`
        // lies in the future, and `put`, which older versions did not have, is 0.
        call.Store().Run("UPDATE presents SET created = ?, put = 0 WHERE id = 1", {StartTime.AddDays(60)});
        call.Store().Run("DELETE FROM migrations WHERE name LIKE '%surplus%'");
    });
    MigrateTables(_server.Store(), _server.Handlers());
    std::vector<int> amounts;
    AsUser(1, [&](Call& call) {
        for (const auto& present : PresentBox(call).List(Date::Max()))
            amounts.push_back(present.Reward.Num);
        EXPECT_EQ(PresentBox(call).UnclaimedCount(), 3);
    });
    EXPECT_THAT(amounts, testing::UnorderedElementsAre(30, 30, 3));
}

} // namespace
} // namespace Server
