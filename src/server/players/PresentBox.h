#pragma once

#include "shared/objects/Reward.h"

namespace Server {

class Call;

// What waits for the caller to claim it.
class PresentBox {
public:
    explicit PresentBox(Call& call) : _call(call) {}

    // Items that the player had no room for.
    void PutSurplus(const Shared::Objects::Reward& reward);

    int UnclaimedCount() const;

private:
    Call& _call;
};

} // namespace Server
