#include "net/testing/WireTest.h"

#include "core/Files.h"
#include "engine/net/TrustedRoots.h"

std::shared_ptr<RpcChannel> WireTest::ConnectTo(std::string address, std::span<const RpcOption> options)
{
    return std::make_shared<RpcChannel>(std::move(address), ReadTextFile(TrustedRootsFile()).value(), options);
}

Server::CallReply WireTest::ReplyTo(Task<RpcReply> call)
{
    try {
        RpcReply reply = Await(std::move(call));
        return {.Headers = std::move(reply.Headers), .Body = std::move(reply.Body)};
    } catch (const RpcError& error) {
        return {.Status = error.As<int>(), .Detail = error.Detail()};
    }
}

Server::TestDevice WireTest::DeviceOn(std::shared_ptr<RpcChannel> channel, std::string id)
{
    return {std::move(id), [channel](const Server::CallHead& head, const Bytes& body) {
                return ReplyTo(channel->CallAsync("/" + head.Path, head.Headers, body));
            }};
}
