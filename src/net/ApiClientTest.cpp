#include "net/ApiClient.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/canvas/Canvas.h"
#include "engine/layout/Layouts.h"
#include "engine/net/TrustedRoots.h"
#include "engine/testing/EngineTest.h"
#include "framework/input/InputBlockController.h"
#include "net/InitServer.h"
#include "net/testing/CuttingProxy.h"
#include "net/testing/LoggedInTest.h"
#include "net/testing/OpenSockets.h"
#include "net/testing/TestServer.h"
#include "shared/api/IInitService.h"
#include "shared/api/ISystemService.h"
#include "shared/api/IUserService.h"
#include "shared/helpers/DateTimeHelper.h"

namespace {

using namespace Shared::Services;
using testing::ElementsAre;

class ApiClientTest : public EngineTest {
protected:
    static Task<> PingAsync() { return ApiClient::Create<ISystemService>().PingAsync(); }
    static Ref<Canvas> Indicator() { return Canvas::Named("ConnectingCanvas"); }

    void ExpectOpenSockets(std::size_t count)
    {
        StepUntilArrived([&] { return OpenSocketsTo(_server.Address()).size() == count; });
    }

    TestServer _server{Places::Data() / "resources"};
};

TEST_F(ApiClientTest, CallsWorkOnlyAfterInitialization)
{
    EXPECT_THROW(Await(PingAsync()), std::logic_error);
    EXPECT_EQ(ApiClient::InitializeResponse(), nullptr);

    _server.Command("clock 2031-05-05 10:00");
    _server.Command("redirect review-survey https://example.org/{0}");
    bool knewTheAnswer = false;
    Await(ApiClient::InitializeAsync([&] { knewTheAnswer = ApiClient::InitializeResponse() != nullptr; }));

    EXPECT_TRUE(knewTheAnswer);
    EXPECT_EQ(DateTimeHelper::Now().ToString("yyyy-MM-dd HH"), "2031-05-05 10");
    EXPECT_EQ(Await(ApiClient::Create<ISystemService>().GetRedirectUrlAsync("review-survey")),
              "https://example.org/{0}");
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IInitService/InitializeAsync", "ISystemService/GetRedirectUrlAsync"));
}

TEST_F(ApiClientTest, ReturningToTheTitleLeavesNoOldConnectionsOpen)
{
    _server.Command("fail InitializeAsync 102");
    EXPECT_THROW(Await(ApiClient::InitializeAsync()), RpcError);
    ExpectOpenSockets(0);

    for (int visit = 0; visit < 3; ++visit) {
        const Task<> initialize = ApiClient::InitializeAsync();
        Await(PingAsync()); // this call must wait until InitializeAsync has ended, and then use the new channel
        ExpectOpenSockets(1);
    }
}

TEST_F(ApiClientTest, NothingIsSentWithoutTrustedCertificates)
{
    remove(TrustedRootsFile());
    EXPECT_THROW(Await(ApiClient::InitializeAsync()), std::runtime_error);
    EXPECT_THAT(_server.TakeCalls(), ElementsAre());
}

TEST_F(ApiClientTest, ACallShowsTheIndicatorAndBlocksInputUntilItEnds)
{
    Await(ApiClient::InitializeAsync());
    _server.Command("delay PingAsync 2");
    const Task<> ping = PingAsync();
    StepSeconds(1);
    EXPECT_TRUE(Indicator()->IsEnabled());
    EXPECT_TRUE(InputBlockController::IsBlocking());

    Await(ping);
    _server.Command("fail PingAsync 124");
    EXPECT_THROW(Await(PingAsync()), RpcError);
    EXPECT_FALSE(Indicator()->IsEnabled());
    EXPECT_FALSE(InputBlockController::IsBlocking());
}

TEST_F(ApiClientTest, CallsFailWhileNoConnectingIndicatorExists)
{
    Await(ApiClient::InitializeAsync());
    Destroy(Indicator()->GetNode());
    EXPECT_THROW(Await(PingAsync()), std::runtime_error);

    Instantiate(Layouts::Load("ConnectingCanvas"));
    Await(PingAsync());
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("IInitService/InitializeAsync", "ISystemService/PingAsync"));
}

TEST_F(ApiClientTest, ACancelledCallStillReachesTheServerBeforeTheNextOne)
{
    Await(ApiClient::InitializeAsync());
    _server.TakeCalls();
    _server.Command("delay GetRedirectUrlAsync 2");
    ApiClient::Create<ISystemService>().GetRedirectUrlAsync("key").Cancel();
    const Task<> ping = PingAsync();

    StepSeconds(1);
    EXPECT_THAT(_server.TakeCalls(), ElementsAre("ISystemService/GetRedirectUrlAsync"));
    Await(ping);
}

TEST_F(ApiClientTest, ADroppedConnectionIsMendedWithoutThePlayerNoticing)
{
    Await(ApiClient::InitializeAsync());
    _server.Command("redirect key first");
    _server.Command("drop * after");
    _server.Command("drop * before");
    auto call = ApiClient::Create<ISystemService>().GetRedirectUrlAsync("key");
    StepSeconds(0.25f);

    _server.Command("redirect key second");
    EXPECT_EQ(Await(std::move(call)), "first")
        << "the server must recognise the repeated call by its headers, and not run it again";
}

using ApiClientSessionTest = LoggedInTest;

TEST_F(ApiClientSessionTest, ASessionIsNeverSentToAnotherServer)
{
    const auto callAfterInitializing = [] {
        Await(ApiClient::InitializeAsync());
        return ApiClient::Create<IUserService>().GetMileageStatusAsync();
    };
    Await(callAfterInitializing());

    // The proxy leads to the same server under another address. The server would accept the session, so the call can
    // only fail because the client does not send the session to the new address.
    const CuttingProxy other(_server.Address());
    InitServer::SetAddress(other.Address());
    const auto call = callAfterInitializing();
    StepUntil([&] { return !call.IsRunning() || Shows("回到標題"); });
    EXPECT_TRUE(Shows("發生數據 error"));
}

} // namespace
