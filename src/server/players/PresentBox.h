#pragma once

#include "shared/objects/Reward.h"

namespace Server {

class Call;

// The caller's presents, both unclaimed and claimed.
class PresentBox {
public:
    explicit PresentBox(Call& call) : _call(call) {}

    // Adds a present and returns its id. It can be claimed from `due` on. For another user's box, see Call::OnBehalfOf.
    std::int64_t Put(const Shared::Objects::Reward& reward, std::string_view message, Date due);
    // Adds items for which the player has no room.
    void PutSurplus(const Shared::Objects::Reward& reward);

    // How many presents can be claimed now.
    int UnclaimedCount() const;

    // Returns the unclaimed presents, including those that are not due yet, and the presents that were claimed since
    // this date. The oldest come first.
    std::vector<Shared::Objects::Present> List(Date claimedSince) const;
    // Stores that the caller has claimed `amount` of the present, and returns the claimed present. If this was only a
    // part, the rest becomes a new present, which is returned too.
    std::vector<Shared::Objects::Present> MarkClaimed(Shared::Objects::Present present, int amount);

private:
    Call& _call;
};

} // namespace Server
