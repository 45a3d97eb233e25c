#include "assets/requests/Request.h"

#include "assets/downloads/RevisionManager.h"
#include "assets/testing/LocalResources.h"
#include "core/Hash.h"
#include "core/RecordTable.h"
#include "engine/testing/EngineTest.h"
#include "shared/Config.h"
#include "shared/helpers/UnixTime.h"

#include <httplib.h>

namespace Orvel::Network {
namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::Property;
using testing::StrEq;
using testing::Throws;
using testing::ThrowsMessage;

struct GreetResponse : Response {
    std::string Greeting;

    static const RecordTable<GreetResponse>& Describe()
    {
        static const RecordTable<GreetResponse> table{
            "GreetResponse", BaseRecord<Response>(), {1, "Greeting", &GreetResponse::Greeting}};
        return table;
    }
};

struct GreetRequest : Request {
    std::string Name = "江茉";

    Task<GreetResponse> Send(std::string api) { return ConnectAsync<GreetRequest, GreetResponse>(std::move(api)); }

    static const RecordTable<GreetRequest>& Describe()
    {
        static const RecordTable<GreetRequest> table{
            "GreetRequest", BaseRecord<Request>(), {1, "Name", &GreetRequest::Name}};
        return table;
    }
};

class RequestTest : public EngineTest {
protected:
    RequestTest()
    {
        _server.Post("/greet", [](const httplib::Request& request, httplib::Response& response) {
            const Bytes plain = Settings().NetworkCipher().Decrypt(AsBytes(request.body));
            EXPECT_EQ(request.get_header_value("Orvel-Hash"), Sign(plain));
            const auto asked = Deserialize<GreetRequest>(plain);
            const GreetResponse answer{{{77, asked.Common.UnixTime + 3600}}, "晚安，" + asked.Name};
            Reply(response, 200, Serialize(answer), Sign(Serialize(answer)));
        });
        const Bytes error = Serialize(Error{10, "維護中"});
        _server.Post("/refuse", [=](const auto&, auto& response) { Reply(response, 400, error, Sign(error)); });
        _server.Post("/forge/(.*)", [=](const auto& request, auto& response) {
            Reply(response, std::stoi(request.matches[1]), error, Sign({}));
        });
        _server.Post("/break", [](const auto&, auto& response) {
            response.status = 503;
            response.body = "later";
        });
        _server.set_keep_alive_max_count(1);
        Settings().Network.BaseURL = fmt::format("http://127.0.0.1:{}/", _server.bind_to_any_port("127.0.0.1"));
        _thread = std::jthread([this] { _server.listen_after_bind(); });
        while (!_server.is_running())
            std::this_thread::yield();
    }

    ~RequestTest() override { _server.stop(); }

    static Orvel::Config& Settings() { return Orvel::Config::Instance(); }

    static std::string Sign(ByteView plain)
    {
        return ToBase64(HmacSha256(FromBase64(Settings().Network.HmacKey).value(), plain));
    }

    static void Reply(httplib::Response& response, int status, const Bytes& plain, const std::string& signature)
    {
        response.status = status;
        response.body = AsText(Settings().NetworkCipher().Encrypt(plain));
        response.set_header("Orvel-Hash", signature);
    }

    static auto Call(std::string api)
    {
        return [api] { Await(GreetRequest().Send(api)); };
    }

private:
    httplib::Server _server;
    std::jthread _thread;
};

TEST_F(RequestTest, TheServersReplySetsClockAndRevision)
{
    const LocalResources resources;
    UnixTime::SetNow(1000);
    EXPECT_EQ(Await(GreetRequest().Send("greet")).Greeting, "晚安，江茉");
    EXPECT_NEAR(UnixTime::Now(), 4600, 1);
    EXPECT_EQ(RevisionManager::Instance()->ServerRevision(), 77u);
}

TEST_F(RequestTest, AFailedRequestThrowsTheServersCodeAndText)
{
    const std::tuple<const char*, std::uint32_t, const char*> cases[] = {
        {"refuse", 10, "維護中"},
        {"forge/200", 1, "InvalidHash"},
        {"forge/400", 1, "InvalidHash"},
        {"break", 503, "later"},
    };
    for (const auto& [api, code, text] : cases) {
        EXPECT_THAT(Call(api), Throws<RequestException>(AllOf(Property(&RequestException::Code, code),
                                                              Property(&RequestException::what, StrEq(text)))))
            << api;
    }
}

TEST_F(RequestTest, AnErrorHandlerReceivesOnlyErrorsOfItsCode)
{
    std::vector<std::string> handled;
    Request::AddErrorHandler(10, [&](const auto&) { handled.push_back("replaced"); });
    Request::AddErrorHandler(10, [&](const RequestException& error) { handled.push_back(error.what()); });

    EXPECT_THAT(Call("refuse"), ThrowsMessage<CompletedException>("維護中"));
    EXPECT_THAT(Call("break"), Throws<RequestException>());
    EXPECT_THAT(handled, ElementsAre("維護中"));
}

TEST_F(RequestTest, IsConnectingStaysTrueDuringOverlappingRequests)
{
    Owner owner;
    std::vector<bool> told;
    Request::IsConnecting().Subscribe(&owner, [&](bool isConnecting) { told.push_back(isConnecting); });

    const auto first = GreetRequest().Send("greet");
    EXPECT_ANY_THROW(Call("break")());
    Await(first);
    EXPECT_THAT(told, ElementsAre(false, true, false));
}

} // namespace
} // namespace Orvel::Network
