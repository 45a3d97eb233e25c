#include "server/testing/ServiceTest.h"
#include "shared/api/IMissionService.h"

namespace Server {
namespace {

using Shared::Services::IMissionService;
using Shared::Services::MissionTarget;

using MissionServiceTest = ServiceTest;

TEST_F(MissionServiceTest, ReportedActionsAreCountedAndUnknownOnesPassedOver)
{
    auto device = NewPlayer();
    device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::Assist, MissionTarget{99}});
    device.Call(IMissionService::ProcessMissionAsync, {MissionTarget::Assist});
    EXPECT_THAT((_server.Store().Select<MissionTarget, int>("SELECT target, count FROM reported_actions")),
                testing::ElementsAre(std::tuple(MissionTarget::Assist, 2)));
}

} // namespace
} // namespace Server
