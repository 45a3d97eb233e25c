#pragma once

#include "net/hub/MultiLiveHubCalls.h"

namespace Shared::StreamingHub {

struct MultiLiveHubReceiver;

// Takes the place of a lost connection to a room, so that the player can finish the live alone. Every call completes at
// once. The player's stamps and scores are sent back to them, and their result ends the live for all members.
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
