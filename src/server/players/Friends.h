#pragma once

#include "shared/objects/UserProfile.h"

namespace Server {

class Call;

// The caller's friends, and the requests that go to and fro. What cannot be done refuses the call with its reason.
class Friends {
public:
    using FriendStatus = Shared::Objects::FriendStatus;

    // Residents whose time to think is up have answered by then.
    explicit Friends(Call& call);

    // By user id, each as Friend or FavoriteFriend.
    std::vector<std::pair<std::int64_t, FriendStatus>> All() const;
    // The same with the requests in both directions, and since when each has stood so.
    std::vector<std::tuple<std::int64_t, FriendStatus, Date>> WithRequests() const;
    FriendStatus StatusOf(std::int64_t other) const;

    // Whether the caller has released the other, turned them down or taken back a request, and thought no better of it.
    bool HasPartedFrom(std::int64_t other) const;
    // Whether a request of the other would reach the caller and could be accepted.
    bool IsOpenTo(std::int64_t other) const;

    // Two who ask each other are friends.
    void Request(std::int64_t other);
    void Accept(std::int64_t other);
    // Takes back the caller's request, or turns down the other's.
    void Withdraw(std::int64_t other);
    void Release(std::int64_t other);
    // The friend learns nothing of it.
    void SetFavorite(std::int64_t other, bool isFavorite);

    // Without any check: `status` is how the caller then stands to the other, who gets its counterpart.
    void Set(std::int64_t other, FriendStatus status);

private:
    void HearFromResidents();
    bool HasRoomForFriend(std::int64_t userId) const;
    bool HasRoomForRequest(std::int64_t userId, FriendStatus direction) const;

    Call& _call;
};

} // namespace Server
