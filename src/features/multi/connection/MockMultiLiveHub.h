#pragma once

#include "net/hub/MultiLiveHubCalls.h"

namespace Shared::StreamingHub {

struct MultiLiveHubReceiver;

// Replaces a lost connection to a room, so that the player can finish the live alone. Every call completes at once.
// Stamps and scores come back to the player who has sent them. When the player's result is sent, the live counts as
// finished by all members.
class MockMultiLiveHub final : public MultiLiveHubCalls {
public:
    MockMultiLiveHub(std::int64_t myUserId, std::shared_ptr<MultiLiveHubReceiver> receiver)
        : _myUserId(myUserId), _receiver(std::move(receiver))
    {
    }

private:
    Task<Bytes> SendAsync(std::int32_t methodId, Bytes argument) override;

    std::int64_t _myUserId;
    std::shared_ptr<MultiLiveHubReceiver> _receiver;
};

} // namespace Shared::StreamingHub
