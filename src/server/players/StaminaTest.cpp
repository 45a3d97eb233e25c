#include "server/players/Stamina.h"

#include "master/live/VoltageRecoverMaster.h"
#include "master/testing/FillTable.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/Player.h"
#include "shared/api/IUserService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Stocks = OrderedMap<int, int>;

constexpr int Diamond = 1;
constexpr int DryCell = 501;
constexpr int Battery = 502;

class StaminaTest : public OnePlayerTest {
protected:
    StaminaTest()
    {
        FillTable<VoltageRecoverMaster>({
            {.Id = 1, .MinRecoveredCount = 1, .DiamondAmount = 0, .VoltageRecoverAmount = 10},
            {.Id = 2, .MinRecoveredCount = 2, .DiamondAmount = 50, .VoltageRecoverAmount = 10},
        });
        AsUser(1,
               [](Call&) { Player::Data->Inventory.Stocks = {{Diamond, 60}, {DryCell, 3}, {Battery, 50}, {101, 5}}; });
    }

    int Stamina()
    {
        int value = 0;
        AsUser(1, [&](Call&) { value = Player::Data->Voltage.GetCurrentValue(); });
        return value;
    }

    ApiStatusCode Recover(const Stocks& stocks) { return _device.StatusOf(IUserService::RecoveryVoltageAsync, stocks); }
};

TEST_F(StaminaTest, SpendingStaminaDoesNotRestartTheRecoveryTimer)
{
    Pass(TimeSpan::FromMinutes(50));
    AsUser(1, [](Call& call) { SpendStamina(call, 5); });
    Pass(TimeSpan::FromMinutes(59));
    EXPECT_EQ(Stamina(), 5);

    Pass(TimeSpan::FromMinutes(41));
    AsUser(1, [](Call& call) { SpendStamina(call, 3); });
    Recover({{DryCell, 1}});
    Pass(TimeSpan::FromMinutes(19));
    EXPECT_EQ(Stamina(), 4);
    Pass(TimeSpan::FromMinutes(1));
    EXPECT_EQ(Stamina(), 5);
}

TEST_F(StaminaTest, InvalidRecoveryItemsAreRefused)
{
    const std::pair<Stocks, ApiStatusCode> refused[] = {
        {{}, ApiStatusCode::BadRequest},
        {{{DryCell, 0}}, ApiStatusCode::BadRequest},
        {{{Battery, 1}, {DryCell, -5}}, ApiStatusCode::BadRequest},
        {{{77777, 1}}, ApiStatusCode::BadRequest},
        {{{101, 1}}, ApiStatusCode::BadRequest},
        {{{DryCell, 1}, {Diamond, 1}}, ApiStatusCode::BadRequest},
        {{{DryCell, 4}}, ApiStatusCode::StockNotEnough},
        {{{Battery, 18}}, ApiStatusCode::LimitExceed},
    };
    for (const auto& [stocks, code] : refused)
        EXPECT_EQ(Recover(stocks), code) << testing::PrintToString(stocks);

    const auto answer = _device.Call(IUserService::RecoveryVoltageAsync, {{Battery, 17}, {DryCell, 3}});
    EXPECT_EQ(answer.Voltage.LastModifiedValue, 98);
    EXPECT_EQ(answer.Stocks, (Stocks{{Battery, 33}, {DryCell, 0}}));

    AsUser(1, [](Call&) { GiveStamina(5); });
    EXPECT_EQ(Stamina(), 99);
}

TEST_F(StaminaTest, ThePriceOfStaminaInDiamondsResetsEachGameDay)
{
    EXPECT_EQ(Recover({{Diamond, 0}}), TestDevice::Accepted);
    EXPECT_EQ(Recover({{Diamond, 0}}), ApiStatusCode::TermsNotValid);
    EXPECT_EQ(Recover({{Diamond, -50}}), ApiStatusCode::BadRequest);
    EXPECT_EQ(_device.Call(IUserService::RecoveryVoltageAsync, {{Diamond, 50}}).Stocks, (Stocks{{Diamond, 10}}));
    EXPECT_EQ(Recover({{Diamond, 50}}), ApiStatusCode::StockNotEnough);
    EXPECT_EQ(Stamina(), 30);
    EXPECT_EQ(_device.Call(IUserService::GetMileageStatusAsync).Point, 50);

    _server.RunCommand("clock 2025-04-02 05:59");
    EXPECT_EQ(_device.Call(IUserService::GetTodayVoltageDiamondCountAsync), 2);
    Pass(TimeSpan::FromMinutes(1));
    EXPECT_EQ(_device.Call(IUserService::GetTodayVoltageDiamondCountAsync), 0);
    EXPECT_EQ(Recover({{Diamond, 50}}), ApiStatusCode::TermsNotValid);
}

} // namespace
} // namespace Server
