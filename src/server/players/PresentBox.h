#pragma once

#include "shared/objects/Reward.h"

namespace Server {

class Call;

// What waits for the caller to claim it.
class PresentBox {
public:
    explicit PresentBox(Call& call) : _call(call) {}

    // It can be claimed from `due` on. For somebody else's box, see Call::OnBehalfOf.
    void Put(const Shared::Objects::Reward& reward, std::string_view message, Date due);
    // Items that the player had no room for.
    void PutSurplus(const Shared::Objects::Reward& reward);

    // Of those that are due.
    int UnclaimedCount() const;

private:
    Call& _call;
};

} // namespace Server
