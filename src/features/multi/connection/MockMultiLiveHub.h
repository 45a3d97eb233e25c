#pragma once

#include "net/hub/MultiLiveHubCalls.h"

namespace Shared::StreamingHub {

struct MultiLiveHubReceiver;

// Takes the place of a room that was lost, so that the player can finish alone. Every call is done at once: stamps and
// scores come back to their sender, and a result ends the live for all.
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
