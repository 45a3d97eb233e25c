#include "framework/appbase/Popup.h"
#include "master/events/EventMaster.h"
#include "net/ApiClient.h"
#include "net/Merged.h"
#include "net/UnlessRefused.h"
#include "net/testing/LoggedInTest.h"
#include "shared/api/IUserService.h"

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

TEST_F(RepliesTest, AReplyIsMergedWhenItsCallerHasGone)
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

TEST_F(RepliesTest, ARefusalIsExplainedThroughABlockAndOtherErrorsPass)
{
    const std::vector<Refusal> refusals{{ApiStatusCode::LimitExceed, "滿了"}};
    EXPECT_TRUE(Await(UnlessRefused(Recover(), refusals)));

    const auto refuse = [](ApiStatusCode code) {
        return FailedTask(std::make_exception_ptr(RpcError(static_cast<RpcStatus>(code), "")));
    };
    EXPECT_THROW(Await(UnlessRefused(refuse(ApiStatusCode::TermsNotValid), refusals)), RpcError);

    const auto changeOfScreen = InputBlockController::BlockWithUsing();
    const Task<bool> refused = UnlessRefused(refuse(ApiStatusCode::LimitExceed), refusals);
    AwaitText("滿了");
    Press("OK");
    EXPECT_FALSE(Await(refused));
    EXPECT_TRUE(InputBlockController::IsBlocking());
}

TEST_F(RepliesTest, TheFirstReplyOfAWeekBringsItsEvent)
{
    const EventMaster* event = EventMaster::GetCurrent();
    _server.Command("clock " + event->EndDate.AddSeconds(1).ToString("yyyy-MM-dd HH:mm"));
    Await(Player::InitializeAsync());
    ASSERT_TRUE(EventMaster::GetCurrent());
    EXPECT_NE(EventMaster::GetCurrent()->Id, event->Id);
    EXPECT_EQ(EventMaster::GetCurrent()->StartDate, event->EndDate.AddSeconds(1));
}

} // namespace
