#include "engine/testing/EngineTest.h"
#include "net/ApiClient.h"
#include "net/testing/TestServer.h"
#include "shared/objects/Tutorial.h"

using namespace Shared::Objects;
using ActionLogTest = EngineTest;

TEST_F(ActionLogTest, AFailureToSendTheLogReportsNoError)
{
    TestServer server;
    Await(ApiClient::InitializeAsync());
    server.TakeCalls();
    server.Command("fail SendActionLogAsync 102");

    TutorialActionId::SendTutorialAction(TutorialActionType::SelectTutorialMusic, 7);
    StepSeconds(1);
    EXPECT_THAT(server.TakeCalls(), testing::ElementsAre("ISystemService/SendActionLogAsync"));
    EXPECT_THAT(TakeErrors(), testing::IsEmpty());
}
