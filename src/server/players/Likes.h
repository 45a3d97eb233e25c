#pragma once

#include "shared/services/LikeRecords.h"

namespace Server {

class Call;

// The likes that the caller gives and gets. One player may like another once in a game day.
class Likes {
public:
    explicit Likes(Call& call) : _call(call) {}

    Shared::Services::LikeAvailable Availability(std::int64_t targetUserId) const;
    void Send(std::int64_t targetUserId);
    // What somebody else has given the caller at that time. Without any check; only one for each time is kept.
    void Enter(std::int64_t sender, Date at);

    // The newest of either direction. Those that were received count as seen from then on.
    Shared::Services::LikeResponse Show();
    int UnseenCount() const;

private:
    int SentToday() const;

    Call& _call;
};

} // namespace Server
