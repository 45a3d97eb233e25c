#include "net/filters/ErrorHandlingFilter.h"

#include "core/testing/LogCapture.h"
#include "engine/net/RpcError.h"
#include "engine/services/standins/AddressOpenerStandIn.h"
#include "framework/appbase/Popup.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/testing/PopupTest.h"
#include "shared/api/ILiveService.h"
#include "shared/api/IQuestService.h"
#include "shared/api/ITowerService.h"

namespace {

using namespace Shared::Services;
using testing::DoubleNear;
using testing::Pointwise;

const RpcError NoConnection(RpcStatus::Unavailable, "Socket closed");
const RpcError Reset(RpcStatus::Unavailable, "Connection reset by peer");

class ErrorHandlingFilterTest : public PopupTest {
protected:
    ErrorHandlingFilterTest()
    {
        AddressOpenerStandIn::Instance().OnOpened.Add(&_listener, [this](const std::string& url) { _opened = url; });
    }

    // Makes a call. Its first attempts fail with these errors, one after another, and the next attempt succeeds.
    Task<> Call(std::vector<RpcError> failures, MethodInfo method = ILiveService::StartSoloLiveAsync)
    {
        _attempts.clear();
        _opened.clear();
        _titleCount = 0;
        return _filter->SendAsync(std::make_shared<CallContext>(CallContext{.Method = method}), [this, failures] {
            EXPECT_TRUE(InputBlockController::IsBlocking());
            _attempts.push_back(Clock::RealTime());
            return _attempts.size() > failures.size()
                       ? NextFrame()
                       : FailedTask(std::make_exception_ptr(failures[_attempts.size() - 1]));
        });
    }

    static void AwaitText(std::string_view text)
    {
        StepUntil([&] { return Shows(text); });
    }

    Owner _listener;
    std::vector<double> _attempts;
    std::string _opened;
    int _titleCount = 0;
    std::shared_ptr<CallFilter> _filter = std::make_shared<ErrorHandlingFilter>([this] {
        ++_titleCount;
        return Delay(3600);
    });
};

TEST_F(ErrorHandlingFilterTest, EachErrorStatusShowsItsOwnMessageAndButton)
{
    const struct {
        int status;
        std::string detail, text, button;
        bool toTitle;
        std::string opened;
    } cases[] = {
        {13, "trace", "發生伺服器error", "回到標題", true},
        {14, "Socket closed", "伺服器連接失敗。", "回到標題", true},
        {101, "", "發生數據 error", "回到標題", true},
        {103, "", "發生數據 error", "回到標題", true},
        {112, "", "發生數據 error", "回到標題", true},
        {113, "", "階段中斷。", "回到標題", true},
        {114, "", "階段中斷。", "回到標題", true},
        {105, "請重新登入", "請重新登入", "回到標題", true},
        {106, "維護中", "維護中", "回到標題", true},
        {107, "https://example.org/store", "必須更新APP。", "更新", true, "https://example.org/store"},
        {107, "yeli://anything", "必須更新APP。", "更新", true},
        {108, "請稍候", "請稍候", "OK", false},
        {109, "https://example.org/store", "必須更新應用程式才能繼續。", "更新", false, "https://example.org/store"},
        {109, "https://example.org/store", "必須更新應用程式才能繼續。", "取消", false},
        {109, "file:///bin/sh", "必須更新應用程式才能繼續。", "更新", false},
    };
    for (const auto& [status, detail, text, button, toTitle, opened] : cases) {
        SCOPED_TRACE(fmt::format("{} {} {}", status, detail, button));
        const Task<> call = Call({RpcError(static_cast<RpcStatus>(status), detail)});
        AwaitText(text);
        EXPECT_TRUE(call.IsRunning());
        Press(button);

        EXPECT_THAT([&] { Await(call); }, testing::Throws<RpcError>(testing::Property(&RpcError::Detail, detail)));
        EXPECT_EQ(_titleCount, toTitle ? 1 : 0);
        EXPECT_EQ(_opened, opened);
        EXPECT_EQ(_attempts.size(), 1u);
    }
}

TEST_F(ErrorHandlingFilterTest, ExpectedErrorsReachTheCallerAtOnce)
{
    const LogCapture log(LogLevel::Warning);
    for (const int status : {2, 12, 102, 111, 115, 124, 1002, 7777}) {
        const auto screenChange = InputBlockController::BlockWithUsing();
        EXPECT_THROW(Call({RpcError(static_cast<RpcStatus>(status), "")}).Result(), RpcError) << status;
        EXPECT_FALSE(InputBlockController::IsBlocking());
        EXPECT_EQ(_titleCount, 0);
    }
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

TEST_F(ErrorHandlingFilterTest, InputBlockedForAnotherReasonStaysBlockedAfterAnError)
{
    const auto screenChange = InputBlockController::BlockWithUsing();
    const Task<> call = _filter->SendAsync(std::make_shared<CallContext>(), [] {
        return FailedTask(std::make_exception_ptr(std::invalid_argument("unreadable")));
    });
    EXPECT_THROW(call.Result(), std::invalid_argument);
    EXPECT_TRUE(InputBlockController::IsBlocking());
}

TEST_F(ErrorHandlingFilterTest, InputIsBlockedAgainWhenThePlayerRetriesACall)
{
    const LogCapture log(LogLevel::Warning);
    auto first = InputBlockController::BlockWithUsing();
    auto second = InputBlockController::BlockWithUsing();
    const Task<> call = Call({NoConnection, NoConnection});
    for (const std::size_t attempts : {2, 3}) {
        StepUntil([] { return Shows("重試") && !InputBlockController::IsBlocking(); });
        Press("重試");
        StepUntil([&] { return _attempts.size() == attempts; });
    }
    Await(call);

    first.Dispose();
    EXPECT_TRUE(InputBlockController::IsBlocking());
    second.Dispose();
    EXPECT_FALSE(InputBlockController::IsBlocking());
    const std::string line = "ILiveService/StartSoloLiveAsync: Server call failed with status 14: Socket closed";
    EXPECT_THAT(log.Lines(), testing::ElementsAre(line, line));
}

TEST_F(ErrorHandlingFilterTest, ErrorMessagesCanBeAnsweredWhileInputIsBlocked)
{
    const Task<> call = Call({NoConnection});
    AwaitText("重試");
    const auto screenChange = InputBlockController::BlockWithUsing();
    Press("重試");
    Await(call);
    EXPECT_TRUE(InputBlockController::IsBlocking())
        << "the input must still be blocked, because the screen change continues";
}

TEST_F(ErrorHandlingFilterTest, ErrorMessagesCanBeAnsweredWhileAnotherPopupCloses)
{
    Popup().ShowOkPopupAsync("往下一頁").Forget();
    Press("OK");
    const Task<> call = Call({NoConnection});
    StepUntil([] { return Shows("重試") && !Shows("往下一頁"); });
    const auto screenChange = InputBlockController::BlockWithUsing();
    Press("重試");
    Await(call);
}

TEST_F(ErrorHandlingFilterTest, ConnectionResetsAreSilentlyRetriedThreeTimes)
{
    Clock::SetScale(0);
    const Task<> call = Call({Reset, Reset, Reset, Reset});
    while (_attempts.size() < 4) {
        ASSERT_TRUE(InputBlockController::IsBlocking());
        ASSERT_FALSE(Shows("重試"));
        Step();
    }
    EXPECT_THAT(_attempts, Pointwise(DoubleNear(0.04), {0.0, 0.5, 1.5, 3.5}));
    Press("重試");
    Await(call);
}

TEST_F(ErrorHandlingFilterTest, DiscardingAFinishedLiveNeedsASecondConfirmation)
{
    const RpcError diskFull(static_cast<RpcStatus>(108), "磁碟空間不足");
    const std::tuple<MethodInfo, RpcError, const char*, int> cases[] = {
        {ILiveService::FinishAsync, NoConnection, "回到標題", 1},
        {ILiveService::FinishAsync, diskFull, "關閉", 0},
        {IQuestService::FinishAsync, diskFull, "關閉", 0},
        {ITowerService::FinishAsync2, diskFull, "關閉", 0},
        {ILiveService::FinishDJSimulatorAsync, NoConnection, "回到標題", 1},
    };
    for (const auto& [method, error, wayOut, titles] : cases) {
        SCOPED_TRACE(method.Path);
        const Task<> call = Call({error, error, error}, method);
        Press(wayOut);
        AwaitText("本次的遊玩紀錄不會儲存");
        Press("取消");
        StepUntil([&] { return _attempts.size() == 2; });
        Press("重試");
        StepUntil([&] { return _attempts.size() == 3; });
        EXPECT_EQ(_titleCount, 0);

        Press(wayOut);
        Press("OK");
        EXPECT_THROW(Await(call), RpcError);
        EXPECT_EQ(_titleCount, titles);
    }
}

TEST_F(ErrorHandlingFilterTest, ReturningToTheTitleCancelsOpenPopups)
{
    const Task<> question = Popup("名字").ShowOkPopupAsync("要改名嗎？");
    StepSeconds(1);
    const Task<> call = Call({RpcError(RpcStatus::Internal, "")});
    Press("回到標題");

    EXPECT_THROW(Await(call), RpcError);
    EXPECT_TRUE(question.IsCancelled());
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

} // namespace
