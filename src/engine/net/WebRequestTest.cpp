#include "engine/net/WebRequest.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/testing/EngineTest.h"

#include <httplib.h>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class WebRequestTest : public EngineTest {
protected:
    WebRequestTest()
    {
        _server.Get("/hello", [](const auto&, auto& response) { response.body = "hello"; });
        _server.Get("/empty", [](const auto&, auto& response) { response.body = ""; });
        _server.Get("/gone", [](const auto&, auto& response) {
            response.status = 410;
            response.body = "gone for good";
        });
        _server.Post("/echo", [](const auto& request, auto& response) {
            response.body = request.get_header_value("Greeting") + request.body;
        });
        _server.Get("/half", [](const auto&, auto& response) {
            response.set_content_provider(8, "text/plain",
                                          [](auto, auto, auto& sink) { return !sink.write("half", 4); });
        });
        _server.Get("/silent", [this](const auto&, auto&) { _ending.wait(false); });
        _server.Get("/to-a-file", [](const auto&, auto& response) { response.set_redirect("file:///etc/passwd"); });
        _server.set_keep_alive_max_count(1);
        _address = fmt::format("http://127.0.0.1:{}", _server.bind_to_any_port("127.0.0.1"));
        _thread = std::jthread([this] { _server.listen_after_bind(); });
        while (!_server.is_running())
            std::this_thread::yield();
    }

    ~WebRequestTest() override
    {
        _ending = true;
        _ending.notify_all();
        _server.stop();
    }

    WebResponse Send(WebRequest request)
    {
        if (request.Url.starts_with('/'))
            request.Url = _address + request.Url;
        return Await(SendAsync(std::move(request)));
    }

    static std::vector<std::string> DownloadedFiles()
    {
        std::vector<std::string> names;
        for (const auto& entry : std::filesystem::directory_iterator(Places::Persistent()))
            names.push_back(entry.path().filename());
        return names;
    }

    std::string _address;

private:
    httplib::Server _server;
    std::atomic<bool> _ending = false;
    std::jthread _thread;
};

TEST_F(WebRequestTest, TheStatusIsZeroIfNoCompleteReplyArrives)
{
    WriteTextFile(Places::Data() / "local.txt", "local");
    const struct {
        std::string url;
        int status;
        std::string body;
    } cases[] = {
        {"/hello", 200, "hello"},
        {"/gone", 410, "gone for good"},
        {"/half", 0, ""},
        {"/to-a-file", 0, ""},
        {"file://" + (Places::Data() / "local.txt").string(), 200, "local"},
        {"file:///no/such/file", 0, ""},
        {"http://127.0.0.1:1/nobody", 0, ""},
        {"gopher" + _address.substr(4) + "/hello", 0, ""},
        {"not an address", 0, ""},
    };
    for (const auto& [url, status, body] : cases) {
        SCOPED_TRACE(url);
        const WebResponse response = Send({.Url = url});
        EXPECT_EQ(response.Status, status);
        EXPECT_EQ(AsText(response.Body), body);
        EXPECT_EQ(response.Succeeded(), status == 200);
    }
}

TEST_F(WebRequestTest, PostsHeadersAndRawBytes)
{
    const Bytes body{1, 0, 255};
    const auto headers = Headers{{"Greeting", "A"}, {"Content-Type", "application/octet-stream"}};
    EXPECT_THAT(Send({.Url = "/echo", .Headers = headers, .Body = body}).Body, ElementsAre('A', 1, 0, 255));
    EXPECT_THROW(Send({.Url = "/echo", .Headers = {{"Greeting", "A\r\nSmuggled: yes"}}}), std::invalid_argument);
}

TEST_F(WebRequestTest, AFailedDownloadKeepsTheOldFile)
{
    const auto file = Places::Persistent() / "song";
    WriteTextFile(file, "old");
    for (const char* url : {"/gone", "/half"}) {
        EXPECT_FALSE(Send({.Url = url, .File = file}).Succeeded());
        EXPECT_EQ(ReadTextFile(file), "old");
    }

    std::vector<float> progress;
    const auto response = Send({.Url = "/hello", .File = file, .OnProgress = [&](float p) { progress.push_back(p); }});
    EXPECT_TRUE(response.Succeeded());
    EXPECT_EQ(ReadTextFile(file), "hello");
    EXPECT_THAT(progress, ElementsAre(1));
    EXPECT_THAT(DownloadedFiles(), ElementsAre("song"));
    EXPECT_TRUE(Send({.Url = "/empty", .File = file}).Succeeded());
    EXPECT_EQ(ReadTextFile(file), "");
}

TEST_F(WebRequestTest, ADownloadFailsIfItsFileCannotBeWritten)
{
    WriteTextFile(Places::Persistent() / "taken", "");
    EXPECT_FALSE(Send({.Url = "/hello", .File = Places::Persistent() / "taken" / "song"}).Succeeded());
}

TEST_F(WebRequestTest, GivesUpAtTheTimeLimit)
{
    const WebResponse response = Send({.Url = "/silent", .TimeLimit = 0.05f});
    EXPECT_EQ(response.Status, 0);
    EXPECT_FALSE(response.Succeeded());
}

TEST_F(WebRequestTest, CancellingTheTokenOrDestroyingTheOwnerEndsATransfer)
{
    CancelSource source;
    auto owner = std::make_unique<Owner>();
    const auto byToken =
        SendAsync({.Url = _address + "/silent", .File = Places::Persistent() / "a", .Token = source.Token()});
    const auto byOwner = SendAsync({.Url = _address + "/silent", .Owner = owner.get()});

    source.Cancel();
    owner.reset();
    EXPECT_TRUE(byToken.IsCancelled());
    EXPECT_TRUE(byOwner.IsCancelled());

    // Each step waits until all transfers have ended. The server never answers, so a transfer that was not cancelled
    // would block this step for half a minute.
    Step(1);
    EXPECT_THAT(DownloadedFiles(), IsEmpty());
}

} // namespace
