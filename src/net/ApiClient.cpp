#include "net/ApiClient.h"

#include "assets/downloads/RevisionManager.h"
#include "core/Files.h"
#include "engine/base/OnExit.h"
#include "engine/net/RpcChannel.h"
#include "engine/net/TrustedRoots.h"
#include "engine/services/Device.h"
#include "framework/scene/SceneManager.h"
#include "net/GrpcConsts.h"
#include "net/InitServer.h"
#include "net/filters/CommonFilter.h"
#include "net/filters/ConnectingDisplayFilter.h"
#include "net/filters/ErrorHandlingFilter.h"
#include "net/filters/SequentialFilter.h"
#include "shared/api/IInitService.h"

class TitlePresenter;

namespace Services = Shared::Services;

namespace {

struct Connection {
    Services::DeviceRequest device{Device::Get().OSVersion(), Device::Get().Model(), Device::Get().Id()};
    std::shared_ptr<CommonFilter> commonFilter = std::make_shared<CommonFilter>(device.DeviceId);

    // Each call passes through these filters in this order. ErrorHandlingFilter, which sends a failed call again, comes
    // last. So the other filters do not run again for the same call.
    std::array<std::shared_ptr<CallFilter>, 4> filters{
        std::make_shared<SequentialFilter>(), std::make_shared<ConnectingDisplayFilter>(), commonFilter,
        std::make_shared<ErrorHandlingFilter>([] { return SceneManager::LoadSceneAsync<TitlePresenter>(); })};

    std::optional<std::string> roots;
    std::string initTarget;
    std::shared_ptr<const Services::InitializeResponse> initializeResponse;
    std::shared_ptr<RpcChannel> mainChannel;
};

Connection& TheConnection()
{
    static Connection connection;
    return connection;
}

// What AttemptAsync needs to send a call to the server, in addition to the CallContext. Filters only get the
// CallContext.
struct Exchange {
    // Null means the main channel. That channel is looked up for each attempt, because it may have been replaced while
    // the call was waiting for its turn.
    std::shared_ptr<RpcChannel> channel;
    Bytes argument;
    const Codec* resultType;
    std::shared_ptr<void> result;
};

Task<> AttemptAsync(std::shared_ptr<CallContext> context, std::shared_ptr<const Exchange> exchange)
{
    const auto channel = exchange->channel ? exchange->channel : TheConnection().mainChannel;
    if (!channel)
        throw std::logic_error(fmt::format("{} was called before ApiClient::InitializeAsync", context->Method.Path));

    RpcReply reply = co_await channel->CallAsync(fmt::format("/{}", context->Method.Path), context->RequestHeaders,
                                                 context->TransformRequest(exchange->argument));
    Deserialize(context->TransformReply(reply.Body), *exchange->resultType, exchange->result.get());
    context->ReplyHeaders = std::move(reply.Headers);
}

Task<> SendThroughFilters(Services::MethodInfo method, Exchange exchange)
{
    const auto context = std::make_shared<CallContext>(CallContext{.Method = method});
    CallFilter::Next next =
        std::bind_front(AttemptAsync, context, std::make_shared<const Exchange>(std::move(exchange)));
    const auto& filters = TheConnection().filters;
    for (auto filter = filters.rbegin(); filter != filters.rend(); ++filter)
        next = std::bind_front(&CallFilter::SendAsync, *filter, context, std::move(next));
    return next();
}

} // namespace

Task<> ApiClient::InitializeAsync(std::function<void()> onInitialize)
{
    Connection& connection = TheConnection();
    if (std::exchange(connection.initTarget, InitServer::Address()) != InitServer::Address())
        connection.commonFilter->ForgetSession();

    const auto initChannel = CreateChannel(connection.initTarget, true);
    const OnExit closeInitChannel([&] { initChannel->CloseAsync().Forget(); });

    const auto response = std::make_shared<Services::InitializeResponse>();
    co_await SendThroughFilters(
        Services::IInitService::InitializeAsync,
        {initChannel, Serialize(connection.device), &CodecOf<Services::InitializeResponse>(), response});
    connection.initializeResponse = response;
    if (onInitialize)
        onInitialize();

    if (const auto former = std::exchange(connection.mainChannel, CreateChannel(response->MainServerBaseUrl, true)))
        former->CloseAsync().Forget();

    const auto revisions = RevisionManager::Create([response](const std::string&, std::uint32_t) {
        return fmt::format("{}/{}/", response->ResourceBaseUrl, TheConnection().commonFilter->RevisionHash());
    });
    // Until the login sets a filter of its own, no files are downloaded for a new revision.
    revisions->UpdateFilter([](const std::string&) { return false; });
}

std::shared_ptr<RpcChannel> ApiClient::CreateChannel(std::string target, bool isApi)
{
    auto& roots = TheConnection().roots;
    if (!roots)
        roots = ReadTextFile(TrustedRootsFile(), IfMissing::Silent);
    if (!roots)
        throw std::runtime_error(fmt::format(
            "{} is missing. The game needs it to check the server's certificate; copy it from the server's data folder",
            TrustedRootsFile().string()));

    using namespace Shared::Consts::GrpcConsts;
    return std::make_shared<RpcChannel>(std::move(target), *roots, isApi ? ApiChannelOptions : RoomChannelOptions);
}

std::shared_ptr<const Services::InitializeResponse> ApiClient::InitializeResponse()
{
    return TheConnection().initializeResponse;
}

const Services::DeviceRequest& ApiClient::DeviceRequest()
{
    return TheConnection().device;
}

Task<> ApiClient::SendAsync(Services::MethodInfo method, Bytes argument, const Codec& resultType,
                            std::shared_ptr<void> result)
{
    return SendThroughFilters(method, {nullptr, std::move(argument), &resultType, std::move(result)});
}
