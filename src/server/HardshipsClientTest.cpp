// Tests the real server process with clients that break the rules, with damaged files, and with a full disk.

#include "core/Files.h"
#include "core/Places.h"
#include "engine/net/TrustedRoots.h"
#include "engine/net/WebRequest.h"
#include "net/testing/WireTest.h"
#include "server/ServerOptions.h"
#include "server/ServerProcess.h"
#include "server/store/Database.h"
#include "shared/api/ISystemService.h"

#include <csignal>
#include <netinet/in.h>
#include <openssl/ssl.h>
#include <sys/resource.h>
#include <thread>

namespace Server {
namespace {

using namespace Shared::Services;
using testing::AllOf;
using testing::HasSubstr;
using testing::StartsWith;
using testing::ThrowsMessage;

class HardshipsTest : public WireTest {
protected:
    HardshipsTest() { WriteTextFile(_resources / "song", "la la"); }

    static Descriptor Dial(const std::string& address)
    {
        Descriptor peer(socket(AF_INET, SOCK_STREAM, 0), "socket");
        const int port = std::stoi(address.substr(address.rfind(':') + 1));
        const sockaddr_in place{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}, {}};
        EXPECT_EQ(connect(peer.Number(), reinterpret_cast<const sockaddr*>(&place), sizeof place), 0);
        return peer;
    }

    // Sends the request to the file server, and returns everything that the server sends until it closes the
    // connection.
    std::string AnswerTo(const std::string& request)
    {
        std::signal(SIGPIPE, SIG_IGN);
        const Descriptor peer = Dial(_server.WebAddress());
        const std::unique_ptr<SSL_CTX, void (*)(SSL_CTX*)> context(SSL_CTX_new(TLS_client_method()), SSL_CTX_free);
        const std::unique_ptr<SSL, void (*)(SSL*)> tls(SSL_new(context.get()), SSL_free);
        SSL_set_fd(tls.get(), peer.Number());
        EXPECT_EQ(SSL_connect(tls.get()), 1);
        SSL_write(tls.get(), request.data(), static_cast<int>(request.size()));
        std::string answer;
        char piece[4096];
        for (int count; (count = SSL_read(tls.get(), piece, sizeof piece)) > 0;)
            answer.append(piece, count);
        return answer;
    }

    std::string Song()
    {
        return std::string(AsText(Await(SendAsync({.Url = _server.WebAddress() + "/resources/song"})).Body));
    }
    ApiStatusCode Ping() { return DeviceOn(ConnectTo(_server.Address())).StatusOf(ISystemService::PingAsync); }

    void Limit(decltype(RLIMIT_NOFILE) what, rlim_t value)
    {
        rlimit limit{};
        ASSERT_EQ(prlimit(_server.ProcessId(), what, nullptr, &limit), 0);
        limit.rlim_cur = std::min(value, limit.rlim_max);
        ASSERT_EQ(prlimit(_server.ProcessId(), what, &limit, nullptr), 0);
    }

    const std::filesystem::path _resources = Places::Data() / "resources";
    const std::filesystem::path _folder = PrivateFolderIn(Places::Data());
    ServerProcess _server{{.DataFolder = Places::Data(), .Resources = _resources}};
};

TEST_F(HardshipsTest, TheFileServerRefusesOversizedRequests)
{
    EXPECT_EQ(AnswerTo("POST /sign-in HTTP/1.1\r\nContent-Length: 500000000\r\n\r\n"), "");
    EXPECT_EQ(AnswerTo("GET /" + std::string(20'000, 'a')), "");

    const auto withRange = [&](const std::string& range) {
        return AnswerTo("GET /resources/song HTTP/1.1\r\nRange: bytes=" + range + "\r\nConnection: close\r\n\r\n");
    };
    EXPECT_THAT(withRange("0-,0-,0-"), AllOf(StartsWith("HTTP/1.1 200"), HasSubstr("Content-Length: 5\r\n")));
    EXPECT_THAT(withRange("3-"), AllOf(StartsWith("HTTP/1.1 206"), testing::EndsWith("\r\nla")));
}

TEST_F(HardshipsTest, TheServerClosesIdleConnectionsToServeNewRequests)
{
    std::vector<Descriptor> silent;
    for (int count = 0; count < 200; ++count)
        silent.push_back(Dial(_server.WebAddress()));
    EXPECT_EQ(Song(), "la la");
    EXPECT_EQ(silent.front().ReadAll(), "") << "the server must close the oldest silent connection";
}

TEST_F(HardshipsTest, TheServerRecoversFromTooManyConnections)
{
    Limit(RLIMIT_NOFILE, 200);
    std::vector<Descriptor> flood;
    for (int count = 0; count < 250; ++count)
        flood.push_back(Dial(_server.Address()));
    EXPECT_EQ(flood.back().ReadAll(), "");
    EXPECT_EQ(_server.Command("calls"), "");
    flood.clear();

    // The server needs a moment to notice that the connections were closed.
    for (int attempt = 0; attempt < 200 && Ping() != TestDevice::Accepted; ++attempt)
        std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_EQ(Ping(), TestDevice::Accepted);
}

TEST_F(HardshipsTest, TheServerReplacesDamagedCertificates)
{
    EXPECT_EQ(status(_folder).permissions(), std::filesystem::perms::owner_all);
    const std::string formerRoots = ReadTextFile(TrustedRootsFile()).value();
    const std::pair<std::filesystem::path, std::string> damages[] = {
        {_folder / "key.pem", ""},
        {_folder / "certificate.pem", "-----BEGIN CERT"},
        {TrustedRootsFile(), "?"},
        {TrustedRootsFile(), formerRoots},
    };
    for (const auto& [file, content] : damages) {
        WriteTextFile(file, content);
        _server.Start();
        EXPECT_EQ(Ping(), TestDevice::Accepted) << file;
    }
}

TEST_F(HardshipsTest, TheServerRefusesToStartWithADamagedDatabase)
{
    const auto file = _folder / "game.sqlite";
    _server.Command("redirect key kept");
    _server.Stop();
    copy_file(file, Places::Temporary() / "copy");
    EXPECT_EQ(Database(Places::Temporary() / "copy").Find<std::string>("SELECT url FROM redirects"), "kept");

    const std::string whole = ReadTextFile(file).value();
    for (const std::string& damaged :
         {std::string(), whole.substr(0, whole.size() / 2), std::string(whole.size(), '?')}) {
        WriteTextFile(file, damaged);
        EXPECT_THAT([&] { _server.Start(); },
                    ThrowsMessage<std::runtime_error>(AllOf(HasSubstr(file.string()), HasSubstr("backup"))));
    }
}

TEST_F(HardshipsTest, TheServerReportsAFullDiskAndRecovers)
{
    Limit(RLIMIT_FSIZE, 1);
    EXPECT_THAT([&] { DeviceOn(ConnectTo(_server.Address())).Call(ISystemService::PingAsync); },
                testing::Throws<Refusal>(AllOf(testing::Field(&Refusal::Code, ApiStatusCode::TemporaryUnavailable),
                                               testing::Field(&Refusal::Detail, HasSubstr("磁碟")))));
    Limit(RLIMIT_FSIZE, RLIM_INFINITY);
    EXPECT_EQ(Ping(), TestDevice::Accepted);
}

TEST_F(HardshipsTest, ACallCanBeRetriedAfterADatabaseLock)
{
    Database other(_folder / "game.sqlite");
    std::optional<Transaction> lock(std::in_place, other);
    other.Run("DELETE FROM replies");
    EXPECT_EQ(Ping(), ApiStatusCode::TemporaryUnavailable);
    lock.reset();
    EXPECT_EQ(Ping(), TestDevice::Accepted);
}

TEST_F(HardshipsTest, AServerThatHasDiedIsStartedAgain)
{
    const pid_t first = _server.ProcessId();
    _server.KeepAlive();
    EXPECT_EQ(_server.ProcessId(), first);

    kill(first, SIGKILL);
    while (_server.ProcessId() == first)
        _server.KeepAlive();
    EXPECT_EQ(Ping(), TestDevice::Accepted);
}

} // namespace
} // namespace Server
