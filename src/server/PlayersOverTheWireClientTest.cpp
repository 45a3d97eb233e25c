// Tests the real server process on good and on bad connections, and with many players at once. The server uses the
// master tables of the real game.

#include "core/Cipher.h"
#include "core/Places.h"
#include "core/Strings.h"
#include "master/live/VoltageRecoverMaster.h"
#include "master/music/ChartMaster.h"
#include "master/testing/FillTable.h"
#include "net/ApiClient.h"
#include "net/hub/MultiLiveHubClient.h"
#include "net/testing/CuttingProxy.h"
#include "net/testing/LoggedInTest.h"
#include "net/testing/OpenSockets.h"
#include "net/testing/RecordingReceiver.h"
#include "net/testing/WireTest.h"
#include "server/ServerOptions.h"
#include "server/store/Database.h"
#include "shared/Config.h"
#include "shared/api/IHomeService.h"
#include "shared/api/IInitService.h"
#include "shared/api/ILiveService.h"
#include "shared/api/ILoginService.h"
#include "shared/api/IMatchingService.h"
#include "shared/api/IUserService.h"
#include "shared/resources/testing/TestResources.h"

namespace Server {
namespace {

using namespace Shared::Services;
using namespace Shared::StreamingHub;
using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::SizeIs;

constexpr int Chart = 1100011;
constexpr float SecondsOfSong = 150;
constexpr int DryCell = 501;

class PlayersOverTheWireTest : public WireTest {
protected:
    static ScoreData ClearOfChart()
    {
        UsePackedTables();
        const int notes = ChartNoteCountMaster::Get({Chart, ChartSectionType::Full})->Count;
        return {.Hp = 1000, .Score = 1000, .MaxCombo = notes, .PerfectCount = notes};
    }

    // Plays from the first start of the game to the end of the first live. Then checks that the server has carried out
    // each call exactly once, no matter how often the device had to send it.
    void PlayFirstEvening(TestDevice device)
    {
        device.Call(IInitService::InitializeAsync, {});
        const LoginResponse account = device.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
        device.Call(ILoginService::LoginAsync, {}, account.UserToken, "");
        const int cells = device.Call(IUserService::GetFullUserInfoAsync)->Inventory.Stocks.at(DryCell);
        device.Call(IUserService::RecoveryVoltageAsync, {{DryCell, 1}});
        const auto started =
            device.Call(ILiveService::StartSoloLiveAsync, {.ChartIds = {Chart}, .VoltageUseCount = 2, .DeckId = 1});
        StepSeconds(SecondsOfSong);
        const LiveResult result = device.Call(ILiveService::FinishAsync, {started.PlayIdx, _cleared});

        const auto user = device.Call(IUserService::GetFullUserInfoAsync);
        EXPECT_EQ(user->Profile->PlayerId, account.PlayerId);
        EXPECT_EQ(user->Inventory.Stocks.at(DryCell), cells - 1);
        EXPECT_EQ(user->Voltage.LastModifiedValue, 10 + 1 - 2);
        EXPECT_EQ(user->Profile->Level.Exp, result.UserExp);
        EXPECT_EQ(user->ChartClearInfos.at(Chart)->ClearCount, 1);

        _server.Kill();
        Database store(PrivateFolderIn(Places::Data()) / "game.sqlite");
        EXPECT_EQ(store.Find<int>("SELECT count(*) FROM accounts"), 1);
        EXPECT_EQ(store.Find<int>("SELECT count(*) FROM plays"), 1);
    }

    static Task<RpcReply> Send(const std::shared_ptr<RpcChannel>& channel, const CallHead& head, const Bytes& body)
    {
        return channel->CallAsync("/" + head.Path, head.Headers, body);
    }

    const ScoreData _cleared = ClearOfChart();
    TestServer _server;
};

TEST_F(PlayersOverTheWireTest, ANewPlayerCanFinishTheirFirstLive)
{
    PlayFirstEvening(DeviceOn(ConnectTo(_server.Address())));
}

TEST_F(PlayersOverTheWireTest, ARepeatedCallCountsOnceWhereverTheConnectionBreaks)
{
    CuttingProxy proxy(_server.Address());
    const auto sendUntilAnswered = [&](const CallHead& head, const Bytes& body) {
        int arrivals = 0;
        // Each attempt makes a new connection. The proxy cuts it, but each time lets one TLS record more through. So
        // the first cuts come in the middle of the TLS handshake.
        for (int records = 0;; ++records) {
            proxy.CutConnectionsAfter(records);
            const CallReply reply = ReplyTo(Send(ConnectTo(proxy.Address()), head, body));
            arrivals += _server.Command("calls").contains(head.Path);
            // Every call must reach the server at least twice. So if the server has answered the first time, the answer
            // is ignored, as if it had been lost.
            if (reply.Status != std::to_underlying(RpcStatus::Unavailable) && arrivals > 1)
                return reply;
        }
    };
    PlayFirstEvening({"phone", sendUntilAnswered});
}

// During every second call, the server is killed: it has carried out the call, but has not answered it. When the device
// then sends the call again, the server must not carry it out twice. It must also remember all earlier calls.
TEST_F(PlayersOverTheWireTest, AKilledServerLosesNothingAndDoesNothingTwice)
{
    int calls = 0;
    const auto sendAcrossADeath = [&](const CallHead& head, const Bytes& body) {
        if (++calls % 2 == 0) {
            _server.Command("drop * after");
            EXPECT_NE(ReplyTo(Send(ConnectTo(_server.Address()), head, body)).Status, 0);
            _server.Kill();
            _server.Start();
        }
        return ReplyTo(Send(ConnectTo(_server.Address()), head, body));
    };
    PlayFirstEvening({"phone", sendAcrossADeath});
}

TEST_F(PlayersOverTheWireTest, RoomMembersSeeEachOtherJoinAndLeave)
{
    struct Guest {
        std::shared_ptr<RpcChannel> Channel;
        std::shared_ptr<RecordingReceiver> Heard = std::make_shared<RecordingReceiver>();
        std::shared_ptr<MultiLiveHubClient> Hub;
        RoomUsers Met;
    };
    const auto enter = [&](const std::string& name) {
        auto device = DeviceOn(ConnectTo(_server.Address()), name);
        device.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
        device.Call(IUserService::EditNicknameAsync, name);
        const MatchingResponse matching = device.Call(IMatchingService::PublicMatchingAsync, 1, 0);

        Guest guest{ApiClient::CreateChannel(matching.RoomServerUrl, false)};
        guest.Hub = MultiLiveHubClient::Connect(*guest.Channel, guest.Heard);
        const Task<RoomUsers> joining = guest.Hub->JoinPublicRoomAsync(matching.Token);
        StepUntilArrived([&] { return !joining.IsRunning(); });
        guest.Met = Await(joining);
        return guest;
    };
    const Guest first = enter("阿晚");
    const Guest second = enter("阿桃");
    ASSERT_THAT(second.Met, SizeIs(2));
    EXPECT_EQ(second.Met[0].Name, "阿晚");

    first.Hub->SendStampAsync(3).Forget();
    StepUntilArrived([&] { return !second.Heard->notes.empty(); });
    second.Hub->SendStampAsync(4).Forget();
    StepUntilArrived([&] { return second.Heard->notes.size() == 2; });
    second.Hub->DisposeAsync().Forget();
    StepUntilArrived([&] { return first.Heard->notes.size() == 4; });
    EXPECT_THAT(first.Heard->notes, ElementsAre("join 2", "stamp 1 3", "stamp 2 4", "leave 2"));
    EXPECT_THAT(second.Heard->notes, ElementsAre("stamp 1 3", "stamp 2 4"));
}

// A hundred players, each on a connection of their own, who all make the same kind of call at the same moment.
class CrowdTest : public PlayersOverTheWireTest {
protected:
    static constexpr int Players = 100;

    CrowdTest()
    {
        for (int number = 0; number < Players; ++number) {
            _channels.push_back(ConnectTo(_server.Address()));
            auto device = DeviceOn(_channels.back(), fmt::to_string(number));
            device.Call(ILoginService::CreateUserAndLoginAsync, {}, "");
            _requests.push_back(device.Request);
        }
    }

    // Calls the method for all players at once. `argumentOf` gets the index of a player, and returns the argument of
    // that player's call. Returns the results in the order of the players. For a method without a result, use Nil as
    // the Result.
    template <class Result, class Signature>
    std::vector<Result> AllCall(const Method<Signature>& method, const auto& argumentOf)
    {
        std::vector<Task<RpcReply>> calls;
        for (int number = 0; number < Players; ++number) {
            CallHead head{.Path = method.Path};
            head.Headers[HeaderKeys::Base] = AsText(_cipher.Encrypt(Serialize(_requests[number])));
            calls.push_back(Send(_channels[number], head, _cipher.Encrypt(Serialize(argumentOf(number)))));
        }
        std::vector<Result> results;
        for (Task<RpcReply>& call : calls)
            results.push_back(Deserialize<Result>(_cipher.Decrypt(Await(std::move(call)).Body)));
        return results;
    }

    const Cipher _cipher = Orvel::Config::Instance().NetworkCipher();
    std::vector<std::shared_ptr<RpcChannel>> _channels;
    std::vector<RequestBase> _requests;
};

// Makes 500 calls, or more if YELI_CROWD_CALLS asks for more. The time of each 500 calls is printed, but not checked,
// because other programs may slow the machine down.
TEST_F(CrowdTest, TheServerAnswersAndStoresAHundredSimultaneousCalls)
{
    constexpr int CallsPerRound = 5 * Players;
    const char* wanted = std::getenv("YELI_CROWD_CALLS");
    const int calls = wanted ? ParseInt(wanted).value() : CallsPerRound;

    for (int round = 1; (round - 1) * CallsPerRound < calls; ++round) {
        const auto start = std::chrono::steady_clock::now();
        const auto commentOf = [&](int number) { return fmt::format("{} in round {}", number, round); };
        AllCall<HomeDataResponse>(IHomeService::GetHomeDataAsync, [](int) { return std::vector<std::int64_t>(); });
        AllCall<Nil>(IUserService::EditCommentAsync, commentOf);
        const auto starts = AllCall<LiveStartResponse>(
            ILiveService::StartSoloLiveAsync, [](int) { return LiveStartRequest{.ChartIds = {Chart}, .DeckId = 1}; });
        StepSeconds(SecondsOfSong);
        AllCall<LiveResult>(ILiveService::FinishAsync,
                            [&](int number) { return LiveFinishRequest{starts[number].PlayIdx, _cleared}; });
        const auto users = AllCall<UserResponse>(IUserService::GetFullUserInfoAsync, [](int) { return Nil(); });

        for (int number = 0; number < Players; ++number) {
            ASSERT_EQ(users[number].Profile->Comment, commentOf(number));
            ASSERT_EQ(users[number].ChartClearInfos.at(Chart)->ClearCount, round);
        }
        fmt::print("{} calls: {} ms\n", CallsPerRound, (std::chrono::steady_clock::now() - start) / 1ms);
    }
    EXPECT_THAT(OpenSocketsTo(_server.Address()), SizeIs(Players));
}

// The resources must exist before the constructor of LoggedInTest starts the server. So they are in a base class, which
// is constructed first.
struct OwnResources {
    TestResources _resources;
};

class NewRevisionTest : protected OwnResources, public LoggedInTest {
protected:
    NewRevisionTest() : LoggedInTest({.Resources = _resources.Folder()}) {}
};

TEST_F(NewRevisionTest, AChangedPriceAppliesFromTheNextCall)
{
    ASSERT_EQ(VoltageRecoverMaster::GetByCount(1)->DiamondAmount, 0);
    _resources.PublishTable<VoltageRecoverMaster>(
        {{.Id = 1, .MinRecoveredCount = 1, .DiamondAmount = 7, .VoltageRecoverAmount = 2}});

    Await(ApiClient::Create<IUserService>().GetTodayVoltageDiamondCountAsync());
    const int price = VoltageRecoverMaster::GetByCount(1)->DiamondAmount;
    const auto answer = Await(ApiClient::Create<IUserService>().RecoveryVoltageAsync({{1, price}}));
    EXPECT_EQ(answer.Stocks.at(1), Player::GetFreeDiamondNum() - 7);
    EXPECT_EQ(answer.Voltage.GetCurrentValue(), 12);
}

} // namespace
} // namespace Server
