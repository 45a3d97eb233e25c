#include "core/StoreReceipt.h"
#include "master/items/StockMaster.h"
#include "server/players/GachaBook.h"
#include "server/players/Ledger.h"
#include "server/players/PresentBox.h"
#include "server/players/Stamina.h"
#include "server/progress/Progress.h"
#include "server/residents/Resident.h"
#include "server/store/Migrations.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IExchangeService.h"
#include "shared/api/IFriendService.h"
#include "shared/api/IGachaService.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IMissionService.h"
#include "shared/api/IPresentService.h"
#include "shared/api/IPurchaseService.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using testing::ElementsAre;
using testing::IsEmpty;

// The tests visit the game while the machine's date lies in another week or month, and again with the right date.
class WrongClockTest : public OnePlayerTest {
protected:
    void GoTo(Date date) { _server.Clock().SetDate(date); }
    void EndTutorial(std::int64_t userId = 1)
    {
        AsUser(userId, [](Call&) { Player::Data->TutorialPhase = Shared::Objects::TutorialPhase::FinishBeginning; });
    }

    // Tries to take several things that a player can get once a day or once a week. Returns those that were still
    // available.
    std::vector<std::string> TakeWhatTheDayHas()
    {
        constexpr int FreeDraw = 105, DailyOffer = 201, WeeklyStamina = 3102;
        std::vector<std::string> had;
        const auto note = [&](const char* what, bool isHad) {
            if (isHad)
                had.push_back(what);
        };
        const auto home = _device.Call(IHomeService::GetHomeDataAsync, {});
        note("login bonus", !home.LoginBonuses.empty());
        note("paid box", !home.DeliveryPresents.empty());
        note("free draw", _device.StatusOf(IGachaService::DrawGachaAsync, FreeDraw, 1) == TestDevice::Accepted);
        note("like", _device.StatusOf(IHomeService::SendLikeAsync, 2) == TestDevice::Accepted);
        const int* exchanged = _device.Call(IExchangeService::GetLimitExchangeCountAsync).Find(DailyOffer);
        note("offer",
             !exchanged && _device.StatusOf(IExchangeService::ExchangeAsync, DailyOffer, 1) == TestDevice::Accepted);
        AsUser(1, [&](Call& call) {
            call.Report(Progress::StaminaSpent{30});
            note("mission", std::ranges::count(call.Header().ClearedMissions, WeeklyStamina) > 0);
        });
        return had;
    }

    TestDevice _other = NewPlayer();
};

TEST_F(WrongClockTest, DailyRewardsAreAvailableAfterTheClockIsCorrected)
{
    _server.RunCommand("give 1 Stock 9901 100000");
    _device.Call(IPurchaseService::PurchaseConsumableAsync,
                 StoreReceipt{.ProductId = "yeli.box.breakfast", .TransactionId = "1"}.Sign());
    const auto all = ElementsAre("login bonus", "paid box", "free draw", "like", "offer", "mission");
    EXPECT_THAT(TakeWhatTheDayHas(), all);
    GoTo(StartTime.AddDays(20));
    EXPECT_THAT(TakeWhatTheDayHas(), all);
    GoTo(StartTime.AddDays(1));
    EXPECT_THAT(TakeWhatTheDayHas(), ElementsAre("login bonus", "paid box", "free draw", "like", "offer"))
        << "the weekly mission must not be paid again, because it was completed on the first day of that week";
    EXPECT_THAT(TakeWhatTheDayHas(), IsEmpty());
}

TEST_F(WrongClockTest, StaminaRecoversAfterTheClockIsCorrected)
{
    AsUser(1, [](Call& call) { Ledger(call).Spend(StockMaster::FreeDiamondId, 1000); });
    GoTo(StartTime.AddDays(40));
    EXPECT_EQ(_device.Call(IUserService::GetMileageStatusAsync).Rank, MileageRank::Bronze);
    AsUser(1, [](Call& call) {
        SpendStamina(call, 6);
        PresentBox(call).Put({RewardCategory::Stock, StockMaster::CoinId, 1}, "", call.Now());
        PresentBox(call).Put({RewardCategory::Stock, StockMaster::CoinId, 1}, "on its way", call.Now().AddDays(1));
    });

    GoTo(StartTime);
    EXPECT_EQ(_device.Call(IUserService::GetMileageStatusAsync).Point, 1000);
    const auto stamina = [&] {
        int value = 0;
        AsUser(1, [&](Call&) { value = Player::Data->Voltage.GetCurrentValue(); });
        return value;
    };
    EXPECT_EQ(stamina(), 4);
    Pass(TimeSpan::FromHours(2));
    EXPECT_EQ(stamina(), 6);
    const auto presents = _device.Call(IPresentService::GetAllPresentsAsync);
    EXPECT_EQ(presents.Presents.size(), 1);
    EXPECT_EQ(presents.Deliveries.size(), 1);
}

TEST_F(WrongClockTest, WeeklyMissionRewardsWaitUntilTheClockIsCorrected)
{
    constexpr int WeeklyStamina = 3102;
    const auto paid = [this] {
        return _device.Call(IMissionService::ReceiveRewardAndGetMissionDetailsAsync, MissionCategory::TimeLimited)
            .Groups.at(3)
            .Panels.at(31)
            .RewardedIds;
    };
    AsUser(1, [](Call& call) { call.Report(Progress::StaminaSpent{30}); });
    for (const int weeks : {-3, 2}) {
        GoTo(StartTime.AddDays(7 * weeks));
        EXPECT_THAT(paid(), testing::Not(testing::Contains(WeeklyStamina)));
    }
    GoTo(StartTime.AddDays(1));
    EXPECT_THAT(paid(), testing::Contains(WeeklyStamina));
    EXPECT_THAT(paid(), IsEmpty());
}

TEST_F(WrongClockTest, TheNewcomersDrawLastsExactlyThreeDays)
{
    constexpr int Newcomers = 6;
    const auto endsOn = [&](Date date) {
        GoTo(date);
        return _device.Call(IGachaService::GetStatusAsync).OverrideEndDate.at(Newcomers);
    };
    const Date end = StartTime.AddDays(3);
    EndTutorial();
    EXPECT_EQ(endsOn(StartTime), end);
    EXPECT_LT(endsOn(StartTime.AddDays(-30)), StartTime);
    EXPECT_EQ(endsOn(StartTime.AddDays(1)), end) << "a visit while the clock was slow must not change the end";

    GoTo(StartTime.AddDays(90));
    _device = NewPlayer();
    EndTutorial(3);
    for (const int day : {90, 0, 2, 4, 91})
        EXPECT_EQ(endsOn(StartTime.AddDays(day)), day == 90 ? StartTime.AddDays(93) : end) << "on day " << day;
}

TEST_F(WrongClockTest, ANewcomersDrawIsAvailableAgainIfItEndedTooEarly)
{
    EndTutorial();
    AsUser(1, [](Call& call) {
        GachaBook::Of(call).FirstLogins.insert_or_assign(6, StartTime.AddDays(-30));
        call.Store().Run("DELETE FROM account_parts WHERE name LIKE 'draws for newcomers%'");
    });
    CompleteOldAccounts(_server);
    EXPECT_EQ(_device.Call(IGachaService::GetStatusAsync).OverrideEndDate.at(6), StartTime.AddDays(3));
}

TEST_F(WrongClockTest, AResidentAcceptsARequestSentWhileTheClockWasAhead)
{
    std::int64_t other = 0;
    AsUser(1, [&](Call& call) { other = Resident::AllWithAccounts(call).at(0).UserId(); });
    GoTo(StartTime.AddDays(40));
    _device.Call(IFriendService::SendFriendRequestAsync, other, false);
    GoTo(StartTime);
    EXPECT_EQ(_device.Call(IFriendService::GetUserDetailProfileAsync, other).FriendStatus,
              Shared::Objects::FriendStatus::Friend);
}

} // namespace
} // namespace Server
