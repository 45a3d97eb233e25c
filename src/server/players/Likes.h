#pragma once

#include "shared/services/LikeRecords.h"

namespace Server {

class Call;

// The likes that the caller sends and receives. A player can like each other player once in a game day.
class Likes {
public:
    explicit Likes(Call& call) : _call(call) {}

    Shared::Services::LikeAvailable Availability(std::int64_t targetUserId) const;
    void Send(std::int64_t targetUserId);
    // Stores a like that the caller has received at the time `at`, without any check. Does nothing if the caller has
    // already received a like at exactly this time.
    void Enter(std::int64_t sender, Date at);

    // Returns the newest likes, sent and received. All received likes count as seen from then on.
    Shared::Services::LikeResponse Show();
    int UnseenCount() const;

private:
    int SentToday() const;

    Call& _call;
};

} // namespace Server
