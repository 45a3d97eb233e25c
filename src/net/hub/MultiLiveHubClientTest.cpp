#include "net/hub/MultiLiveHubClient.h"

#include "core/Files.h"
#include "core/Places.h"
#include "core/testing/LogCapture.h"
#include "engine/net/RpcChannel.h"
#include "engine/net/TrustedRoots.h"
#include "engine/testing/EngineTest.h"
#include "net/testing/RecordingReceiver.h"
#include "server/system/MainLoop.h"
#include "server/transport/CallListener.h"
#include "server/transport/Certificates.h"

#include <thread>

namespace Shared::StreamingHub {
namespace {

using Objects::RoomUser;
using Services::ApiStatusCode;
using testing::ElementsAre;
using testing::ElementsAreArray;

// A room server that says only what the test tells it to. It runs on a thread of its own until the process ends.
class ScriptedRoom {
public:
    static ScriptedRoom& Start() { return *new ScriptedRoom; }

    std::string Address() const { return fmt::format("127.0.0.1:{}", _port); }

    std::vector<std::string> Heard()
    {
        return _loop.Ask([this] { return _heard; });
    }

    void Say(const Bytes& message)
    {
        _loop.Post([=, this] { _stream->Write(message); });
    }
    void Say(const HubMessage& message) { Say(message.Write()); }
    void DropConnection()
    {
        _loop.Post([this] { _stream->ResetConnection(); });
    }

private:
    ScriptedRoom()
    {
        const auto certificates = Server::Certificates::LoadOrMake(TrustedRootsFile(), Places::Temporary());
        _port = Server::ListenForCalls(_loop, certificates, 0, [this](auto stream) {
            _stream = std::move(stream);
            Listen();
        });
        std::thread([this] { _loop.Run(); }).detach();
    }

    void Listen()
    {
        _stream->Read([this](std::optional<Bytes> message) {
            _heard.push_back(message ? ToHex(*message) : "end");
            if (message)
                Listen();
        });
    }

    Server::MainLoop _loop;
    int _port = 0;
    std::shared_ptr<Server::IncomingCall> _stream;
    std::vector<std::string> _heard;
};

class MultiLiveHubClientTest : public EngineTest {
protected:
    std::vector<std::string> AwaitHeard(std::size_t count)
    {
        StepUntilArrived([&] { return _room.Heard().size() >= count; });
        return _room.Heard();
    }

    template <class... Parameters>
    void Push(const HubMethod<void(Parameters...)>& push, const std::type_identity_t<Parameters>&... arguments)
    {
        _room.Say(HubMessage{.MethodId = push.Id, .Value = push.Pack(arguments...)});
    }

    ScriptedRoom& _room = ScriptedRoom::Start();
    std::shared_ptr<RpcChannel> _channel = std::make_shared<RpcChannel>(
        _room.Address(), ReadTextFile(TrustedRootsFile()).value(), std::span<const RpcOption>());
    std::shared_ptr<RecordingReceiver> _receiver = std::make_shared<RecordingReceiver>();
    std::shared_ptr<MultiLiveHubClient> _hub = MultiLiveHubClient::Connect(*_channel, _receiver);
};

TEST_F(MultiLiveHubClientTest, RepliesReachTheirCallsInAnyOrder)
{
    const Task<> select = _hub->SelectMusicAsync(5, true);
    const Task<RoomUsers> refused = _hub->JoinPrivateRoomAsync("key", {1});
    const Task<RoomUsers> joined = _hub->JoinPublicRoomAsync({1});
    EXPECT_THAT(AwaitHeard(3),
                ElementsAre("9301ce09c488b092d46203c600000004309205c3", testing::StartsWith("9302ce3419c8c5"),
                            testing::StartsWith("9303d2de420761")));

    _room.Say(HubMessage{99, IMultiLiveHub::PingAsync.Id, Serialize(Nil())});
    _room.Say(HubMessage{3, IMultiLiveHub::JoinPublicRoomAsync.Id, Serialize(RoomUsers(2))});
    _room.Say(HubMessage{.MessageId = 2, .Error = HubMessage::Failure{1002, "no such room"}});
    StepUntilArrived([&] { return !refused.IsRunning(); });

    EXPECT_EQ(joined.Result().size(), 2u);
    EXPECT_THAT([&] { refused.Result(); },
                testing::Throws<RpcError>(testing::Property(&RpcError::Status, static_cast<RpcStatus>(1002))));
    EXPECT_TRUE(select.IsRunning());
}

TEST_F(MultiLiveHubClientTest, EveryServerMessageReachesItsHandlerInOrder)
{
    _hub->PingAsync().Forget();
    AwaitHeard(1);

    using P = MultiLivePushes;
    Push(P::OnJoin, {});
    Push(P::OnLeave, 1);
    Push(P::OnReceiveStamp, 2, 30);
    Push(P::OnPrivateRoomOpened);
    Push(P::OnBeginMusicSelect, Date(2030, 1, 1), {{3, {}}});
    Push(P::OnSelectMusic, 4, 50, true);
    Push(P::OnBeginDifficultySelect, P::MusicInfos(1), {}, P::MusicInfos(2));
    Push(P::OnSelectDifficulty, 5, {60, 61});
    Push(P::OnAllUserDifficultySelected, {70});
    Push(P::OnBeginLive, {});
    Push(P::OnReceiveLiveInfo, 6, {.Score = 800});
    Push(P::OnReceiveFeverAvailable, 7);
    Push(P::OnAllUserFeverAvailable);
    Push(P::OnFinishLive, 8, {});
    Push(P::OnAllUserLiveEnded);
    Push(P::OnHandleError, ApiStatusCode::PrivateRoomCannotOpen);

    StepUntilArrived([&] { return _receiver->notes.size() == 16; });
    EXPECT_THAT(_receiver->notes,
                ElementsAreArray({"join 0", "leave 1", "stamp 2 30", "opened", "songs 2030 1", "song 4 50 true",
                                  "charts 1 2", "chart 5 [60, 61]", "chosen [70]", "live", "score 6 800", "fever 7",
                                  "all fever", "finish 8", "ended", "error 1003"}));
}

TEST_F(MultiLiveHubClientTest, AnUnreadableReplyFailsOnlyItsOwnCall)
{
    const LogCapture log(LogLevel::Warning);
    const Task<> wrongMethod = _hub->PingAsync();
    const Task<> brokenOff = _hub->PingAsync();
    const Task<RoomUsers> wrongResult = _hub->ReJoinPrivateRoomAsync();
    AwaitHeard(3);

    _room.Say(HubMessage{1, 12345, Serialize(Nil())});
    _room.Say(Bytes{0x93, 0x02, 0xA1, 'x', 0xC0});
    _room.Say(HubMessage{3, IMultiLiveHub::ReJoinPrivateRoomAsync.Id, Serialize(5)});
    _room.Say(Bytes{0xC1});
    _room.Say(HubMessage{.MethodId = 12345, .Value = Serialize(1)});
    _room.Say(HubMessage{.MethodId = MultiLivePushes::OnLeave.Id, .Value = Serialize(std::string("one"))});
    Push(MultiLivePushes::OnLeave, 2);
    StepUntilArrived([&] { return !_receiver->notes.empty(); });

    EXPECT_THAT(_receiver->notes, ElementsAre("leave 2"));
    EXPECT_THROW(wrongMethod.Result(), SerializationError);
    EXPECT_THROW(brokenOff.Result(), SerializationError);
    EXPECT_THROW(wrongResult.Result(), SerializationError);
}

TEST_F(MultiLiveHubClientTest, ALostConnectionCancelsPendingCalls)
{
    const LogCapture log(LogLevel::Warning);
    const Task<RoomUsers> join = _hub->JoinPublicRoomAsync({1});
    const Task<> disconnected = _hub->WaitForDisconnect();
    AwaitHeard(1);
    _room.DropConnection();

    StepUntilArrived([&] { return disconnected.IsDone(); });
    EXPECT_TRUE(join.IsCancelled());
    EXPECT_THROW(_hub->PingAsync().Result(), HubDisposedError);
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr("Connection reset by peer")));
}

TEST_F(MultiLiveHubClientTest, DisposingTheClientCancelsCallsAndClosesTheConnection)
{
    const LogCapture log(LogLevel::Warning);
    const Task<> stamp = _hub->SendStampAsync(3);
    _hub->DisposeAsync().Forget();
    EXPECT_TRUE(stamp.IsCancelled());
    EXPECT_TRUE(_hub->WaitForDisconnect().IsDone());
    EXPECT_THAT(AwaitHeard(2), ElementsAre("9301ce694f544203", "end"));
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

} // namespace
} // namespace Shared::StreamingHub
