#pragma once

#include "shared/objects/Reward.h"

namespace Server {

class Call;

// What waits for the caller to claim it.
class PresentBox {
public:
    explicit PresentBox(Call& call) : _call(call) {}

    // It can be claimed from `due` on. Gives its id. For somebody else's box, see Call::OnBehalfOf.
    std::int64_t Put(const Shared::Objects::Reward& reward, std::string_view message, Date due);
    // Items that the player had no room for.
    void PutSurplus(const Shared::Objects::Reward& reward);

    // Of those that are due.
    int UnclaimedCount() const;

    // Those that are not claimed, due or not, and those that were claimed since then. The oldest come first.
    std::vector<Shared::Objects::Present> List(Date claimedSince) const;
    // Notes that the caller has got that much of it, and gives it as it is then. A rest goes on waiting, as a present
    // of its own that is given too.
    std::vector<Shared::Objects::Present> MarkClaimed(Shared::Objects::Present present, int amount);

private:
    Call& _call;
};

} // namespace Server
