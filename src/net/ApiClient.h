#pragma once

#include "core/Serializer.h"
#include "engine/net/RpcError.h"
#include "engine/tasks/Task.h"
#include "shared/api/Method.h"
#include "shared/services/ApiStatusCode.h"

namespace Engine {
class RpcChannel;
}

namespace Shared::Services {
struct DeviceRequest;
struct InitializeResponse;
} // namespace Shared::Services

// All calls to the game server are made through this class.
//
//     auto started = co_await ApiClient::Create<ILiveService>().StartSoloLiveAsync(request);
//
// Calls are sent one at a time, in the order in which they were made, and cannot be cancelled. A call that the server
// refuses, or that does not reach it, throws RpcError. If the reason is a problem with the connection, the session or
// the server itself, the player first sees a popup: see ErrorHandlingFilter.
class ApiClient {
public:
    // Asks the init server for the addresses of the other servers, and opens the main channel, which leads to the game
    // server. The title screen calls this each time it opens. Until it has been called, all other calls fail.
    // `onInitialize` runs when the init server has answered, before the main channel is opened.
    static Task<> InitializeAsync(std::function<void()> onInitialize = {});

    // Returns an object for calls to the service. It has no state: each call uses the main channel that is open at that
    // moment.
    template <class Service> static Service Create() { return {}; }

    // Creates a TLS channel, with the keepalive settings for the game server or, if `isApi` is false, for a room
    // server.
    static std::shared_ptr<RpcChannel> CreateChannel(std::string target, bool isApi);

    // Null until the init server has answered.
    static std::shared_ptr<const Shared::Services::InitializeResponse> InitializeResponse();
    static const Shared::Services::DeviceRequest& DeviceRequest();

private:
    template <class> friend struct Shared::Services::RemoteCall;

    // Sends a call, and reads the reply into `result`. The result is shared, because the code that waits for the reply
    // may be gone when it arrives.
    static Task<> SendAsync(Shared::Services::MethodInfo method, Bytes argument, const Codec& resultType,
                            std::shared_ptr<void> result);
};

template <class Result> struct Shared::Services::RemoteCall {
    static Task<Result> Start(MethodInfo method, const auto& argument) { return RunAsync(method, Serialize(argument)); }

    static Task<Result> RunAsync(MethodInfo method, Bytes argument)
    {
        const auto result = std::make_shared<Result>();
        co_await ApiClient::SendAsync(method, std::move(argument), CodecOf<Result>(), result);
        co_return std::move(*result);
    }
};

template <> struct Shared::Services::RemoteCall<void> {
    static Task<> Start(MethodInfo method, const auto& argument)
    {
        return ApiClient::SendAsync(method, Serialize(argument), CodecOf<Nil>(), std::make_shared<Nil>());
    }
};
