#include "server/lives/LiveContent.h"
#include "server/testing/OnePlayerTest.h"
#include "shared/api/ILiveService.h"

namespace Server {
namespace {

using namespace Shared::Services;

constexpr int Song = 110001;

class DJSimulatorServiceTest : public OnePlayerTest {
protected:
    std::int64_t Start(int stamina = 1)
    {
        return _device.Call(ILiveService::StartDJSimulatorAsync, stamina, 1, 0).PlayIdx;
    }
    ApiStatusCode StatusOfFinish(std::int64_t play, std::vector<int> songs = {Song})
    {
        return _device.StatusOf(ILiveService::FinishDJSimulatorAsync, play, songs);
    }
};

TEST_F(DJSimulatorServiceTest, ARefusedStartCostsNoStamina)
{
    _server.RunCommand("stamina 1 2");
    const std::tuple<int, int, int, ApiStatusCode> refused[] = {
        {1, 1, 99, ApiStatusCode::TermsNotValid}, // no such set list
        {1, 11, 0, ApiStatusCode::BadRequest},    // no such deck
        {1, 2, 0, ApiStatusCode::MainDeckSettingNotCorrect},
        {-1, 1, 0, ApiStatusCode::BadRequest},
        {3, 1, 0, ApiStatusCode::ValueNotEnough},
    };
    for (const auto& [stamina, deck, setlist, code] : refused)
        EXPECT_EQ(_device.StatusOf(ILiveService::StartDJSimulatorAsync, stamina, deck, setlist), code) << deck;
    EXPECT_EQ(_device.Call(ILiveService::StartDJSimulatorAsync, 2, 1, 1).Voltage->LastModifiedValue, 0);
}

TEST_F(DJSimulatorServiceTest, RewardsComeOnceAndOnlyAfterTwoMinutes)
{
    GiveSupporter(1);
    const std::int64_t play = Start(2);
    Pass(TimeSpan::FromSeconds(110));
    EXPECT_EQ(StatusOfFinish(play), ApiStatusCode::ConditionNotSatisfied);
    Pass(TimeSpan::FromSeconds(10));
    EXPECT_EQ(StatusOfFinish(play, {}), ApiStatusCode::BadRequest);

    const LiveResult result = _device.Call(ILiveService::FinishDJSimulatorAsync, play, {Song, Song});
    const LiveContent& content = ServerContent<LiveContent>();
    EXPECT_EQ(result.UserExp, 2 * content.YieldOf(content.DJTimeRank).UserExp);
    EXPECT_FALSE(result.Rewards.empty());
    EXPECT_EQ(result.Cards.size(), 5);
    EXPECT_EQ(StatusOfFinish(play), ApiStatusCode::LiveAlreadyEnded);
}

TEST_F(DJSimulatorServiceTest, AnAbandonedSessionGivesNoRewards)
{
    const std::int64_t play = Start();
    Pass(TimeSpan::FromSeconds(200));
    _device.Call(ILiveService::SaveDJSimulatorMusicAsync, play, {Song});
    _device.Call(ILiveService::SaveDJSimulatorMusicAsync, play, {Song});
    _device.Call(ILiveService::SaveDJSimulatorMusicAsync, 999, {});
    EXPECT_EQ(StatusOfFinish(play), ApiStatusCode::LiveAlreadyEnded);

    // Nobody can end another player's play.
    const std::int64_t mine = Start();
    Pass(TimeSpan::FromSeconds(200));
    TestDevice other = NewPlayer();
    other.Call(ILiveService::SaveDJSimulatorMusicAsync, mine, {Song});
    EXPECT_NE(other.StatusOf(ILiveService::FinishDJSimulatorAsync, mine, std::vector{Song}), TestDevice::Accepted);
    EXPECT_EQ(StatusOfFinish(mine), TestDevice::Accepted);
}

} // namespace
} // namespace Server
