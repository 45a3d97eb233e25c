#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IDebugService.h"
#include "shared/api/ISystemService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::Objects::TutorialPhase;

using SystemServiceTest = ServiceTest;

TEST_F(SystemServiceTest, ALinkIsEmptyUntilTheConsoleSetsItsAddress)
{
    auto device = NewDevice();
    EXPECT_EQ(device.Call(ISystemService::GetRedirectUrlAsync, "review-survey"), "");
    _server.RunCommand("redirect review-survey https://example.org/?id={0}");
    EXPECT_EQ(device.Call(ISystemService::GetRedirectUrlAsync, "review-survey"), "https://example.org/?id={0}");
    EXPECT_EQ(device.Call(ISystemService::GetRedirectUrlAsync, "' OR ''='"), "");
}

TEST_F(SystemServiceTest, TheStoryAfterTheFirstDrawEndsTheMainTutorial)
{
    using enum TutorialPhase;
    const struct {
        TutorialPhase before;
        ActionLogType type;
        std::int64_t id;
        TutorialPhase after;
    } cases[] = {
        {FinishGacha, ActionLogType::TutorialActions, 1'400'000'000, FinishBeginning},
        {FinishGacha, ActionLogType::TutorialActions, 1'300'000'000, FinishGacha},
        {FinishGacha, ActionLogType::Information, 1'400'000'000, FinishGacha},
        {StartClub, ActionLogType::TutorialActions, 1'400'000'000, StartClub},
        {None, ActionLogType::TutorialActions, 1'400'000'000, None},
    };
    auto device = DeviceOf(1);
    for (const auto& [before, type, id, after] : cases) {
        AsUser(1, [&](Call&) { Player::Data->TutorialPhase = before; });
        device.Call(ISystemService::SendActionLogAsync, type, id);
        AsUser(1, [&](Call&) { EXPECT_EQ(Player::Data->TutorialPhase, after); });
    }
    EXPECT_EQ(_server.Store().Find<int>("SELECT count(*) FROM action_logs WHERE user = 1"), std::size(cases));
}

TEST_F(SystemServiceTest, OnlyADeveloperServerLetsClientsChangeItsClock)
{
    auto device = DeviceOf(1);
    EXPECT_EQ(device.StatusOf(IDebugService::UpdateTimeShiftAsync, Date(2030, 1, 1)),
              ApiStatusCode::UserAccessDisabled);
    _server.Settings().Developer = true;
    device.Call(IDebugService::UpdateTimeShiftAsync, Date(2030, 1, 1));
    Pass(TimeSpan::FromHours(1));
    EXPECT_EQ(_server.RunCommand("clock"), "2030-01-01 01:00:00\n");
}

TEST_F(SystemServiceTest, TheConsoleRefusesInvalidCommands)
{
    for (const char* line : {"dance", "fail PingAsync", "fail PingAsync 0", "fail PingAsync NoSuchCode", "delay * -1",
                             "drop * sideways", "file * slow", "clock tomorrow"})
        EXPECT_THROW(_server.RunCommand(line), std::invalid_argument) << line;
    EXPECT_FALSE(_server.PlannedFaults().TakeForCall("ISystemService/PingAsync"));
}

} // namespace
} // namespace Server
