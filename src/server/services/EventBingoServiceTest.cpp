#include "server/testing/ServiceTest.h"
#include "shared/api/IEventBingoService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using enum ApiStatusCode;

using EventBingoServiceTest = ServiceTest;

TEST_F(EventBingoServiceTest, OnlyACardWithALineCanBeGivenUpAndOnlyWhileItsEventRuns)
{
    constexpr int Bingo = 2, Raid = 3;
    _server.RunCommand("clock 2024-06-10 12:00");
    auto player = NewPlayer();
    EXPECT_EQ(player.StatusOf(IEventBingoService::GetBingoCardAsync, Raid), BadRequest);

    _server.RunCommand("bingo 1 2 4");
    EXPECT_EQ(player.StatusOf(IEventBingoService::UpdateBingoCardAsync, Bingo), BadRequest);
    _server.RunCommand("bingo 1 2 5");
    EXPECT_EQ(player.Call(IEventBingoService::UpdateBingoCardAsync, Bingo).CardNumber, 2);
    EXPECT_EQ(player.Call(IEventBingoService::GetBingoCardAsync, Bingo).CardNumber, 2);

    _server.RunCommand("clock 2024-06-05 12:00");
    EXPECT_EQ(player.StatusOf(IEventBingoService::GetBingoCardAsync, Bingo), TermsNotValid);
}

} // namespace
} // namespace Server
