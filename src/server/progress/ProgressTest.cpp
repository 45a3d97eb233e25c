#include "server/progress/Progress.h"

#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "server/players/Passes.h"
#include "server/players/PresentBox.h"
#include "server/testing/ServiceTest.h"
#include "shared/Player.h"
#include "shared/api/IHomeService.h"
#include "shared/api/ILiveService.h"
#include "shared/consts/Consts.h"
#include "shared/resources/PublishedRevision.h"

namespace Server {
namespace {

using namespace Shared::Objects;
using namespace Shared::Services;
using testing::ElementsAre;
using testing::IsEmpty;

class ProgressTest : public ServiceTest {
protected:
    static constexpr int Chart = 1100011;
    static constexpr int Prize = 906;
    static constexpr int Mission = 77;

    ProgressTest() : ServiceTest(WithListeners(), Orvel::AssetManagement::PublishedRevision::TestFolder())
    {
        FillTable<ChartNoteCountMaster>({{.ChartId = Chart, .Section = ChartSectionType::Full, .Count = 100}});
        Heard.clear();
    }

    static Routes WithListeners()
    {
        Routes routes = Service::RoutesOfAll();
        routes.OnProgress<Progress::DayBegun>([](Call&, const auto&) { Heard.push_back("day"); });
        routes.OnProgress<Progress::StaminaSpent>(
            [](Call&, const auto& spent) { Heard.push_back(fmt::format("stamina {}", spent.Amount)); });
        routes.OnProgress<Progress::UserLevelReached>([](Call&, const auto&) { Heard.push_back("level"); });
        routes.OnProgress<Progress::LiveFinished>([](Call&, const auto& live) {
            Heard.push_back(fmt::format("{} {}", EnumName(live.Clear), live.Played.ChartIds.at(0)));
            live.Gains.GrantStock(Prize, 1);
        });
        routes.OnProgress<Progress::CardGained>([](Call& call, const auto& gained) {
            Heard.push_back(fmt::format("card {} for {}", gained.CardId, call.UserId()));
            call.AnnounceMission(Mission);
        });
        return routes;
    }

    inline static std::vector<std::string> Heard;
    TestDevice _device = NewPlayer();
    TestDevice _other = NewPlayer();
};

TEST_F(ProgressTest, ListenersAreToldOfProgressAndCanAddRewards)
{
    _device.Call(IHomeService::GetHomeDataAsync, {});
    _device.Call(IHomeService::GetHomeDataAsync, {});
    const auto start =
        _device.Call(ILiveService::StartSoloLiveAsync, {.ChartIds = {Chart}, .VoltageUseCount = 3, .DeckId = 1});
    _server.RunCommand("curtain");
    const LiveResult result =
        _device.Call(ILiveService::FinishAsync,
                     {start.PlayIdx, {.Hp = 1000, .Score = 100'000, .MaxCombo = 100, .PerfectCount = 100}});

    EXPECT_THAT(Heard, ElementsAre("day", "stamina 3", "level", "PerfectFullCombo 1100011"));
    EXPECT_EQ(result.Inventory->Stocks.at(Prize), 1);
}

TEST_F(ProgressTest, ActingForAnotherPlayerChangesOnlyThatPlayer)
{
    AsUser(2, [](Call& call) { Passes::Extend(call, Shared::Consts::PurchaseConsts::LivePassId, 30); });
    EXPECT_FALSE(Player::LivePassExpireAt);

    AsUser(1, [](Call& call) {
        Ledger own(call);
        call.OnBehalfOf(2, [&] {
            EXPECT_EQ(Player::LivePassExpireAt, StartTime.AddDays(30));
            EXPECT_THROW(own.GrantStock(Prize, 1), std::logic_error);
            Ledger(call).Grant({RewardCategory::Card, 213001, 1});
            PresentBox(call).Put({RewardCategory::Stock, Prize, 1}, "明天見", StartTime.AddDays(1));
        });
        EXPECT_EQ(Player::Data->Profile->Id, 1);
        EXPECT_FALSE(Player::LivePassExpireAt);
        EXPECT_THAT(call.Header().ClearedMissions, IsEmpty());
    });

    EXPECT_THAT(Heard, ElementsAre("card 213001 for 2"));
    EXPECT_FALSE(RecordOf(1)->Inventory.Cards.contains(213001));
    EXPECT_TRUE(RecordOf(2)->Inventory.Cards.contains(213001));
    for (const int waiting : {0, 1}) {
        AsUser(2, [&](Call& call) { EXPECT_EQ(PresentBox(call).UnclaimedCount(), waiting); });
        Pass(TimeSpan::FromHours(24));
    }
}

} // namespace
} // namespace Server
