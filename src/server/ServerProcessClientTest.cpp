// Tests the real server process through the engine's channels and web requests.

#include "server/ServerProcess.h"

#include "core/Cipher.h"
#include "core/Files.h"
#include "core/Places.h"
#include "core/testing/LogCapture.h"
#include "engine/net/RpcChannel.h"
#include "engine/net/RpcStream.h"
#include "engine/net/TrustedRoots.h"
#include "engine/net/WebRequest.h"
#include "net/testing/BarePings.h"
#include "net/testing/OpenSockets.h"
#include "net/testing/WireTest.h"
#include "server/ServerOptions.h"
#include "server/system/ServerClock.h"
#include "server/transport/Certificates.h"
#include "server/transport/ConsoleSocket.h"
#include "shared/api/IInitService.h"
#include "shared/api/ISystemService.h"
#include "shared/streaminghub/IMultiLiveHub.h"

#include <csignal>
#include <netinet/in.h>
#include <sys/wait.h>

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::StreamingHub::HubMessage;
using Shared::StreamingHub::IMultiLiveHub;
using testing::AllOf;
using testing::ElementsAre;
using testing::Field;
using testing::Throws;

constexpr auto Unavailable = static_cast<ApiStatusCode>(RpcStatus::Unavailable);

bool IsFreeForOthers(const std::string& address)
{
    const Descriptor other(socket(AF_INET, SOCK_STREAM, 0), "socket");
    const sockaddr_in place{
        AF_INET, htons(std::stoi(address.substr(address.rfind(':') + 1))), {htonl(INADDR_LOOPBACK)}};
    return bind(other.Number(), reinterpret_cast<const sockaddr*>(&place), sizeof place) == 0;
}

class ServerProcessTest : public WireTest {
protected:
    std::shared_ptr<RpcChannel> Connect(std::span<const RpcOption> options = {})
    {
        return ConnectTo(_server.Address(), options);
    }

    static auto FailsWith(auto status, std::string_view detail)
    {
        return Throws<Refusal>(
            AllOf(Field(&Refusal::Code, static_cast<ApiStatusCode>(status)), Field(&Refusal::Detail, detail)));
    }

    void Ping() { _device.Call(ISystemService::PingAsync); }

    WebResponse Download(const std::string& path) { return Await(SendAsync({.Url = _server.WebAddress() + path})); }

    const std::filesystem::path _resources = Places::Data() / "resources";
    ServerProcess _server{{.DataFolder = Places::Data(), .Resources = _resources, .Developer = true}};
    std::shared_ptr<RpcChannel> _channel = Connect();
    TestDevice _device = DeviceOn(_channel);
};

TEST_F(ServerProcessTest, TheInitServerGivesTheOtherServersAddresses)
{
    WriteTextFile(_resources / "abc" / "plain" / "song", "la la");
    const Date sent = Clock::UtcNow();
    const auto answer = _device.Call(IInitService::InitializeAsync, {});

    EXPECT_EQ(_device.LastReplyHeader.NowServerTime, sent + ServerClock::RegionOffset);
    EXPECT_EQ(answer.MainServerBaseUrl, _server.Address());
    EXPECT_TRUE(answer.IsAppleReview);
    EXPECT_EQ(AsText(Await(SendAsync({.Url = answer.ResourceBaseUrl + "/abc/plain/song"})).Body), "la la");
}

TEST_F(ServerProcessTest, AServerWithAnUnknownCertificateIsNotTrusted)
{
    remove(TrustedRootsFile());
    Certificates::LoadOrMake(TrustedRootsFile(), Places::Temporary());
    EXPECT_EQ(DeviceOn(Connect()).StatusOf(ISystemService::PingAsync), Unavailable);
    EXPECT_EQ(Download("/").Status, 0);
    EXPECT_EQ(_server.Command("calls"), "");
}

TEST_F(ServerProcessTest, UnsafeCharactersInACallsPathAreShownAsQuestionMarks)
{
    ReplyTo(_channel->CallAsync("/A\n\x1b[2J\xd0\xb1", {}, {}));
    EXPECT_EQ(_server.Command("calls"), "A??[2J??\n");
}

TEST_F(ServerProcessTest, AnErrorStatusReachesTheClientUnchanged)
{
    for (const int status : {13, 14, 124, 1002}) {
        _server.Command(fmt::format("fail PingAsync {} 維護中 100%", status));
        EXPECT_THAT([&] { Ping(); }, FailsWith(status, "維護中 100%"));
    }
    Ping();
}

TEST_F(ServerProcessTest, ADroppedCallSucceedsWhenRepeated)
{
    for (const std::string when : {"before", "after"}) {
        _server.Command("redirect key first");
        _server.Command("drop ISystemService/GetRedirectUrlAsync " + when);
        EXPECT_THAT([&] { _device.Call(ISystemService::GetRedirectUrlAsync, "key"); },
                    FailsWith(Unavailable, "Connection reset by peer"));

        _server.Command("redirect key second");
        EXPECT_EQ(_device.Repeat(ISystemService::GetRedirectUrlAsync), when == "after" ? "first" : "second");
    }
}

TEST_F(ServerProcessTest, ARestartedServerRemembersTheCallsItHadAnswered)
{
    _server.Command("redirect key first");
    _device.Call(ISystemService::GetRedirectUrlAsync, "key");
    _server.Command("redirect key second");

    _server.Kill();
    EXPECT_FALSE(IsFreeForOthers(_server.Address()));
    EXPECT_FALSE(IsFreeForOthers(_server.WebAddress()));
    for (int attempt = 0; attempt < 3; ++attempt)
        EXPECT_EQ(DeviceOn(_channel, "other").StatusOf(ISystemService::PingAsync), Unavailable);
    _server.Start();

    EXPECT_EQ(_device.Repeat(ISystemService::GetRedirectUrlAsync), "first");
    EXPECT_EQ(_device.Call(ISystemService::GetRedirectUrlAsync, "key"), "second");
}

TEST_F(ServerProcessTest, FrequentPingsDoNotCloseTheConnection)
{
    // By default, gRPC closes a connection if pings come often. Clients in a room would lose their connection, because
    // they ping every two seconds. So the server accepts any number of pings.
    EXPECT_EQ(CountAnsweredPings(_server.Address(), 20), 20);
}

TEST_F(ServerProcessTest, RepliesMayBeLargerThanFourMegabytes)
{
    // The text is random, so that it stays large when the message is compressed.
    const std::string large = ToBase64(SecureRandom((3 << 20) + 30'000));
    _server.Command("redirect key " + large);
    EXPECT_TRUE(_device.Call(ISystemService::GetRedirectUrlAsync, "key") == large);
}

TEST_F(ServerProcessTest, CallsAndDownloadsTakeAsLongAsTheDelaySetForThem)
{
    WriteTextFile(_resources / "song", "la la");
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"delay PingAsync 20", [&] { Ping(); }},
        {"delay * 20", [&] { _device.StatusOf(ISystemService::SendActionLogAsync, ActionLogType::Information, 1); }},
        {"file song slow 20", [&] { EXPECT_TRUE(Download("/resources/song").Succeeded()); }},
    };
    for (const auto& [command, request] : cases) {
        _server.Command(command);
        const double start = Clock::RealTime();
        request();
        EXPECT_NEAR(Clock::RealTime() - start, 20, 0.1) << command;
    }
}

TEST_F(ServerProcessTest, TheFileServerSendsOnlyFilesFromTheResourcesFolder)
{
    WriteTextFile(_resources / "abc" / "song", "la la la");
    _server.Command("file song missing");
    _server.Command("file * cut");
    EXPECT_EQ(Download("/resources/abc/song").Status, 404);
    EXPECT_EQ(Download("/resources/abc/song").Status, 0);
    EXPECT_EQ(Download("/resources/abc/song").Status, 200);

    const std::string key = (PrivateFolderIn(Places::Data()) / "key.pem").string();
    for (const std::string& path : {std::string("abc"), std::string("%2e%2e%2fserver/key.pem"), key})
        EXPECT_EQ(Download("/resources/" + path).Status, 404) << path;
}

TEST_F(ServerProcessTest, MessagesOfAStreamArriveInOrder)
{
    const std::pair<std::function<void(RpcStream&)>, RpcStatus> endings[] = {
        {[](RpcStream& stream) { stream.Close(); }, RpcStatus::Ok},
        {[](RpcStream& stream) { stream.Write({0xC1}); }, static_cast<RpcStatus>(ApiStatusCode::BadRequest)},
        {[&](RpcStream&) { _server.Kill(); }, RpcStatus::Unavailable},
    };
    for (const auto& [end, status] : endings) {
        Owner owner;
        int answered = 0;
        std::vector<RpcStatus> told;
        std::string detail;
        const auto stream = _channel->OpenStream("/IMultiLiveHub/Connect");
        stream->OnMessage.Add(&owner, [&](const Bytes& bytes) {
            HubMessage reply;
            reply.Read(bytes);
            EXPECT_EQ(reply.MessageId, ++answered);
        });
        stream->OnEnd.Add(&owner, [&](const RpcError& error) {
            told.push_back(error.Status());
            detail = error.Detail();
        });

        for (int number = 1; number <= 200; ++number)
            stream->Write(HubMessage{number, IMultiLiveHub::PingAsync.Id, Serialize(Nil())}.Write());
        StepUntilArrived([&] { return answered == 200; });
        end(*stream);
        StepUntilArrived([&] { return !told.empty(); });
        stream->Write({0xC0});
        Step(2);
        EXPECT_THAT(told, ElementsAre(status));
        // The error's detail is always the same, no matter how the socket has reported the lost connection.
        if (status == RpcStatus::Unavailable)
            EXPECT_EQ(detail, RpcError::ConnectionReset);
    }
}

TEST_F(ServerProcessTest, ClosingAChannelEndsItsStreamsAndItsSocket)
{
    Ping();
    Owner owner;
    std::optional<RpcStatus> told;
    const auto stream = _channel->OpenStream("/IMultiLiveHub/Connect");
    stream->OnEnd.Add(&owner, [&](const RpcError& error) { told = error.Status(); });

    const Task<> closing = _channel->CloseAsync();
    StepUntilArrived([&] { return closing.IsDone() && OpenSocketsTo(_server.Address()).empty(); });
    EXPECT_EQ(told, RpcStatus::Cancelled);
    EXPECT_THAT([&] { Ping(); }, FailsWith(RpcStatus::Cancelled, "The channel is closed"));
}

TEST(ServerLifeTest, ADamagedCertificateIsReplacedAndLogged)
{
    const LogCapture log(LogLevel::Warning);
    const auto load = [] { return Certificates::LoadOrMake(TrustedRootsFile(), Places::Temporary()); };
    const std::filesystem::path key = load().PrivateKey;
    load();
    EXPECT_THAT(log.Lines(), testing::IsEmpty());

    WriteTextFile(key, "");
    load();
    load();
    EXPECT_THAT(log.Lines(), ElementsAre(testing::HasSubstr(TrustedRootsFile().string())));
}

TEST(ServerLifeTest, TheServerEndsWhenItsGameIsKilled)
{
    const auto data = Places::Data();
    const pid_t game = fork();
    if (game == 0) {
        const ServerProcess server({.DataFolder = data});
        server.Command("redirect key kept");
        raise(SIGKILL);
    }
    int status = 0;
    waitpid(game, &status, 0);
    ASSERT_EQ(WTERMSIG(status), SIGKILL);

    // Only one server at a time can use the folder. If the first server were still running, the second one could not
    // start, and the constructor of ServerProcess would throw an exception.
    const ServerProcess next({.DataFolder = data});
    EXPECT_THROW(next.Command("no such command"), std::runtime_error);
}

TEST(ServerLifeTest, PressingCtrlCDoesNotStopTheServer)
{
    const auto data = Places::Data();
    const pid_t game = fork();
    if (game == 0) {
        setpgid(0, 0);
        std::signal(SIGINT, [](int) {});
        const ServerProcess server({.DataFolder = data});
        kill(0, SIGINT);
        std::this_thread::sleep_for(std::chrono::milliseconds(500));
        server.Command("redirect key kept");
        _exit(0);
    }
    int status = -1;
    waitpid(game, &status, 0);
    EXPECT_EQ(status, 0);
}

TEST(ServerLifeTest, AStoppedServersFolderIsAValidBackup)
{
    const std::filesystem::path folder = PrivateFolderIn(Places::Data());
    const pid_t server = fork();
    if (server == 0)
        _exit(execl(ServerProcess::Executable().c_str(), "yeli-server", "--data", Places::Data().c_str(), nullptr));

    bool isKept = false;
    for (int tries = 0; !isKept && tries < 6000; ++tries) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        try {
            SendCommand(folder, "redirect key kept");
            isKept = true;
        } catch (const std::runtime_error&) { // the server is not listening yet
        }
    }
    EXPECT_GT(file_size(folder / "game.sqlite-wal"), 0);

    kill(server, SIGTERM);
    int status = -1;
    waitpid(server, &status, 0);
    EXPECT_EQ(status, 0);
    EXPECT_EQ(file_size(folder / "game.sqlite-wal"), 0)
        << "game.sqlite-wal must be empty, or SQLite would write it into a restored backup";
    EXPECT_FALSE(exists(folder / "console")) << "the socket must be gone, because backup programs cannot copy it";
}

} // namespace
} // namespace Server
