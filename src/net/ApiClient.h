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

// The one way to the game server.
//
//     auto started = co_await ApiClient::Create<ILiveService>().StartSoloLiveAsync(request);
//
// Calls go out one at a time and cannot be cancelled. One that fails throws RpcError, after the player has seen the
// popup that belongs to its status, if there is one (see ErrorHandlingFilter).
class ApiClient {
public:
    // Asks the init server where the others are, and connects. The title screen runs it each time it opens; every
    // other call comes after it. `onInitialize` runs when the answer is known, before the main channel stands.
    static Task<> InitializeAsync(std::function<void()> onInitialize = {});

    // A client holds nothing: each of its calls takes the main channel of that moment.
    template <class Service> static Service Create() { return {}; }

    // A TLS channel with the keepalive of the game server, or else that of a room server.
    static std::shared_ptr<RpcChannel> CreateChannel(std::string target, bool isApi);

    // Null until the init server has answered.
    static std::shared_ptr<const Shared::Services::InitializeResponse> InitializeResponse();
    static const Shared::Services::DeviceRequest& DeviceRequest();

private:
    template <class> friend struct Shared::Services::RemoteCall;

    // Reads the reply into `result`, which the call keeps alive whoever stops waiting.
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
