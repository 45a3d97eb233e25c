#pragma once

#include "engine/net/RpcChannel.h"
#include "engine/testing/EngineTest.h"
#include "server/testing/TestDevice.h"

// The fixture for tests that talk to a real server over TLS, without the game's filters and popups in between.
class WireTest : public EngineTest {
protected:
    static std::shared_ptr<RpcChannel> ConnectTo(std::string address, std::span<const RpcOption> options = {});

    // Waits for a call, and returns its reply. If the call fails, the reply has the status of the failure.
    static Server::CallReply ReplyTo(Task<RpcReply> call);

    static Server::TestDevice DeviceOn(std::shared_ptr<RpcChannel> channel, std::string id = "phone");
};
