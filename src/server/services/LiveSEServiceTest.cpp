#include "server/testing/OnePlayerTest.h"
#include "shared/api/IClubService.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;
using enum LiveSECategory;

class LiveSEServiceTest : public OnePlayerTest {};

TEST_F(LiveSEServiceTest, AnOwnedOrUnavailableSoundPackCannotBeBought)
{
    EXPECT_EQ(_device.Call(IClubService::BuyLiveSEAsync, 2).Stocks.at(9901), 10000);
    for (const auto& [packId, code] : {std::pair(2, ApiStatusCode::BadRequest),
                                       {1, ApiStatusCode::TermsNotValid},
                                       {7, ApiStatusCode::TermsNotValid},
                                       {999, ApiStatusCode::TermsNotValid},
                                       {4, ApiStatusCode::StockNotEnough}})
        EXPECT_EQ(_device.StatusOf(IClubService::BuyLiveSEAsync, packId), code) << packId;
    EXPECT_THAT(_device.Call(IClubService::GetLiveSEInfoAsync).LiveSEPackIds, ElementsAre(1, 2));
}

TEST_F(LiveSEServiceTest, APresetTakesOnlyOwnedSoundsThatFitTheirSlots)
{
    const std::pair<LiveSE, ApiStatusCode> cases[] = {
        {{1, "", {}}, ApiStatusCode::StringLengthNotCorrect}, {{11, "a", {}}, ApiStatusCode::BadRequest},
        {{1, "a", {{Tap1, 201}}}, ApiStatusCode::BadRequest}, {{1, "a", {{Tap1, 5}}}, ApiStatusCode::BadRequest},
        {{1, "a", {{Tap1, 107}}}, ApiStatusCode::BadRequest}, {{1, "a", {{LongLoop, 101}}}, ApiStatusCode::BadRequest},
        {{1, "a", {{None, 101}}}, ApiStatusCode::BadRequest}, {{2, "a", {{Tap1, 104}}, true}, TestDevice::Accepted},
    };
    for (const auto& [preset, code] : cases)
        EXPECT_EQ(_device.StatusOf(IClubService::SetLiveSEPresetAsync, preset), code);

    EXPECT_EQ(RecordOf(1)->LiveSEs.at(Tap1), 101);
    _device.Call(IClubService::SetLiveSEAsync, 2);
    EXPECT_EQ(RecordOf(1)->LiveSEs.at(Tap1), 104);
    EXPECT_FALSE(_device.Call(IClubService::GetLiveSEInfoAsync).LiveSEs[0].IsActive);
    _device.Call(IClubService::SetLiveSEPresetAsync, {2, "a", {}});
    EXPECT_EQ(RecordOf(1)->LiveSEs.at(Tap1), 101);
}

TEST_F(LiveSEServiceTest, PresetsLoseTheSoundsOfAnExpiredPack)
{
    _server.RunCommand("clock 2024-08-10 12:00");
    _device = DeviceOf(1);
    _device.Call(IClubService::BuyLiveSEAsync, 7);
    _device.Call(IClubService::SetLiveSEPresetAsync, {1, "a", {{Tap1, 701}, {Tap2, 104}}});

    _server.RunCommand("clock 2024-09-03 12:00");
    _device = DeviceOf(1);
    const LiveSEResponse info = _device.Call(IClubService::GetLiveSEInfoAsync);
    EXPECT_THAT(info.LiveSEPackIds, ElementsAre(1));
    EXPECT_THAT(info.LiveSEs[0].LiveSEIds.Keys(), ElementsAre(Tap2));
    EXPECT_EQ(RecordOf(1)->LiveSEs.at(Tap1), 101);
}

} // namespace
} // namespace Server
