#include "assets/requests/Request.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Hash.h"
#include "core/Log.h"
#include "core/RecordTable.h"
#include "core/Strings.h"
#include "engine/net/WebRequest.h"
#include "shared/Config.h"
#include "shared/helpers/UnixTime.h"

namespace Orvel::Network {

namespace {

constexpr int StatusOk = 200;
constexpr int StatusRefused = 400;

struct SharedState {
    std::map<std::uint32_t, ErrorHandler> errorHandlers;
    int connectingCount = 0;
    Property<bool> isConnecting;
};

SharedState& TheState()
{
    static SharedState state;
    return state;
}

const Orvel::Config& Settings()
{
    return Orvel::Config::Instance();
}

void CountConnecting(int change)
{
    TheState().connectingCount += change;
    TheState().isConnecting.Set(TheState().connectingCount > 0);
}

std::string SignatureOf(ByteView plain)
{
    return ToBase64(HmacSha256(FromBase64(Settings().Network.HmacKey).value(), plain));
}

Task<WebResponse> SendCountedAsync(WebRequest request)
{
    CountConnecting(1);
    const OnExit uncount([] { CountConnecting(-1); });
    co_return co_await SendAsync(std::move(request));
}

Bytes OpenReply(const WebResponse& reply)
{
    if (reply.Status != StatusOk && reply.Status != StatusRefused)
        throw RequestException(reply.Status, std::string(AsText(reply.Body)));

    Bytes plain = Settings().NetworkCipher().Decrypt(reply.Body);
    const auto signature = reply.Headers.find(ToLower(Settings().Network.HmacName));
    if (signature == reply.Headers.end() || !SecretsEqual(AsBytes(signature->second), AsBytes(SignatureOf(plain))))
        throw RequestException(std::to_underlying(ErrorCode::InvalidHash), "InvalidHash");
    if (reply.Status == StatusRefused) {
        const auto error = Deserialize<Error>(plain);
        throw RequestException(error.Code, error.Message);
    }
    return plain;
}

} // namespace

CompletedException::CompletedException(std::exception_ptr inner) : std::runtime_error(MessageOf(inner)), _inner(inner)
{
}

void Request::AddErrorHandler(std::uint32_t code, ErrorHandler handler)
{
    TheState().errorHandlers[code] = std::move(handler);
}

Stream<bool> Request::IsConnecting()
{
    return TheState().isConnecting;
}

CommonRequest Request::StampedCommonRequest()
{
    return {.UnixTime = UnixTime::Now()};
}

Task<Bytes> Request::PostAsync(std::string apiName, Bytes body)
{
    const Config& network = Settings().Network;
    const WebResponse reply = co_await SendCountedAsync({
        .Url = network.BaseURL + apiName,
        .Headers = {{network.HmacName, SignatureOf(body)}},
        .Body = Settings().NetworkCipher().Encrypt(body),
        .TimeLimit = static_cast<float>(network.Timeout),
    });
    try {
        co_return OpenReply(reply);
    } catch (const RequestException& error) {
        const auto registered = TheState().errorHandlers.find(error.Code());
        if (registered == TheState().errorHandlers.end())
            throw;
        // A copy, because the handler may call AddErrorHandler() and so replace itself while it runs.
        const ErrorHandler handler = registered->second;
        handler(error);
        throw CompletedException(std::current_exception());
    }
}

Task<> Request::ApplyAsync(CommonResponse common)
{
    UnixTime::SetNow(common.UnixTime);
    const auto revisions = RevisionManager::Instance();
    return revisions ? revisions->UpdateServerRevisionAsync(common.ResourceVersion) : Task<>();
}

const RecordTable<Request>& Request::Describe()
{
    static const RecordTable<Request> table{
        "Request",
        {0, "Common", &Request::Common},
    };
    return table;
}

} // namespace Orvel::Network
