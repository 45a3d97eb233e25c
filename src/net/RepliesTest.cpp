#include "assets/downloads/RequestException.h"
#include "engine/services/standins/ToastStandIn.h"
#include "framework/appbase/Popup.h"
#include "framework/ui/OnPress.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/StatusCodeMessageHelper.h"
#include "net/UnlessRefused.h"
#include "net/testing/LoggedInTest.h"
#include "shared/api/IUserService.h"

#include <sys/resource.h>

using namespace Shared::Services;

namespace {

class RepliesTest : public LoggedInTest {
protected:
    static constexpr int DryCell = 501;

    struct Caller : Component {
        Task<> RecoverAsync() { co_await Merged(Recover()); }
    };

    RepliesTest() { ChangePlayer("stamina 1 2"); }

    static auto Recover() -> decltype(ApiClient::Create<IUserService>().RecoveryVoltageAsync({}))
    {
        return ApiClient::Create<IUserService>().RecoveryVoltageAsync({{DryCell, 1}});
    }
};

TEST_F(RepliesTest, AReplyIsAppliedEvenIfItsCallerIsDestroyed)
{
    const int cells = Player::GetStockNum(DryCell);
    const auto caller = Make<Caller>();
    const Task<> call = caller->RecoverAsync();
    Destroy(caller->GetNode());
    StepSeconds(1);
    EXPECT_TRUE(call.IsCancelled());
    EXPECT_EQ(Player::GetStockNum(DryCell), cells - 1);
    EXPECT_EQ(Player::Data->Voltage.GetCurrentValue(), 3);
}

TEST_F(RepliesTest, ARefusalIsExplainedToThePlayerOnlyOnce)
{
    const std::vector<Refusal> refusals{{ApiStatusCode::LimitExceed, "滿了"}};
    EXPECT_TRUE(Await(UnlessRefused(Recover(), refusals)));
    EXPECT_THROW(Await(UnlessRefused(FailedTask(std::make_exception_ptr(std::runtime_error("no"))))),
                 std::runtime_error);

    // For status 108, the call itself shows a popup, so UnlessRefused() shows none. Status 125 is explained by
    // UnlessRefused().
    for (const auto& [status, text] : {std::pair("108 水位太高", "水位太高"), {"125", "道具不足。"}}) {
        _server.Command(fmt::format("fail RecoveryVoltageAsync {}", status));
        const auto recovery = UnlessRefused(Recover(), refusals);
        Acknowledge(text);
        EXPECT_FALSE(Await(recovery));
        EXPECT_FALSE(Shows("確認"));
    }

    const auto refuse = [](ApiStatusCode code) {
        return FailedTask(std::make_exception_ptr(RpcError(static_cast<RpcStatus>(code), "")));
    };
    const auto changeOfScreen = InputBlockController::BlockWithUsing();
    const Task<bool> refused = UnlessRefused(refuse(ApiStatusCode::LimitExceed), refusals);
    AwaitText("滿了");
    Press("OK");
    EXPECT_FALSE(Await(refused));
    EXPECT_TRUE(InputBlockController::IsBlocking());
}

TEST_F(RepliesTest, ACallRefusedByAFullDiskCostsNothing)
{
    rlimit usual{};
    ASSERT_EQ(prlimit(_server.ProcessId(), RLIMIT_FSIZE, nullptr, &usual), 0);
    const rlimit full{1, usual.rlim_max};
    const int cells = Player::GetStockNum(DryCell);

    ASSERT_EQ(prlimit(_server.ProcessId(), RLIMIT_FSIZE, &full, nullptr), 0);
    const auto recovery = Merged(Recover());
    Acknowledge("磁碟");
    EXPECT_THROW(Await(recovery), RpcError);
    ASSERT_EQ(prlimit(_server.ProcessId(), RLIMIT_FSIZE, &usual, nullptr), 0);
    Await(Merged(Recover()));
    EXPECT_EQ(Player::GetStockNum(DryCell), cells - 1);
    Await(Player::InitializeAsync());
    EXPECT_EQ(Player::GetStockNum(DryCell), cells - 1);
}

TEST_F(RepliesTest, IfAButtonsCallFailsThePlayerSeesTheReason)
{
    const auto button = Show("<Button><Text>回復</Text></Button>")->Get<Button>();
    OnPress(button.Get(), button, [] { return Recover(); });
    _server.Command("fail RecoveryVoltageAsync 125");
    Press("回復");
    Acknowledge("道具不足。");
    ExpectError("125");
}

TEST_F(RepliesTest, BackgroundRefusalsAreLoggedButNotShown)
{
    const auto refuse = [] {
        const auto status = static_cast<RpcStatus>(ApiStatusCode::StockNotEnough);
        return FailedTask(std::make_exception_ptr(RpcError(status, "")));
    };
    refuse().RunInBackground();
    std::ignore = refuse();
    StepSeconds(1);
    ExpectError("125");
    EXPECT_FALSE(Shows("確認"));

    refuse().Forget();
    ExpectError("125");
    Acknowledge("道具不足。");
}

TEST_F(RepliesTest, AFailedDownloadIsReportedUnlessCancelled)
{
    using Orvel::Network::RequestException;
    for (const bool isGivenUp : {true, false}) {
        const RequestException failure(RequestException::NotFound, "no file");
        if (isGivenUp)
            failure.MarkTold();
        FailedTask(std::make_exception_ptr(failure)).Forget();
        Step();
        ExpectError("no file");
        EXPECT_EQ(ToastStandIn::Instance().Requests().size(), isGivenUp ? 0 : 1);
    }
}

TEST(ApiStatusCodeTest, EveryCodeHasAMessageForThePlayer)
{
    for (const ApiStatusCode code : EnumValues<ApiStatusCode>())
        EXPECT_NE(StatusCodeMessageHelper::GetMessage(code), EnumName(code));
}

TEST_F(RepliesTest, TheNextEventStartsWithTheFirstReplyAfterTheOldOneEnds)
{
    const EventMaster* event = EventMaster::GetCurrent();
    _server.Command("clock " + event->EndDate.AddSeconds(1).ToString("yyyy-MM-dd HH:mm"));
    Await(Player::InitializeAsync());
    ASSERT_TRUE(EventMaster::GetCurrent());
    EXPECT_NE(EventMaster::GetCurrent()->Id, event->Id);
    EXPECT_EQ(EventMaster::GetCurrent()->StartDate, event->EndDate.AddSeconds(1));
}

} // namespace
