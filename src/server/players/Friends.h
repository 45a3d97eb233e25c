#pragma once

#include "shared/objects/UserProfile.h"

namespace Server {

class Call;

// The caller's friends, and the friend requests that the caller has sent and received. When something is not allowed,
// the method refuses the call with the reason.
class Friends {
public:
    using FriendStatus = Shared::Objects::FriendStatus;

    // Returns the caller's friends. First lets residents accept the caller's requests, if they have had enough time to
    // think.
    static Friends UpToDate(Call& call);

    // All friends, sorted by user id. Each status is Friend or FavoriteFriend.
    std::vector<std::pair<std::int64_t, FriendStatus>> All() const;
    // Like All(), but with the sent and received requests, and with the date when each friendship or request began.
    std::vector<std::tuple<std::int64_t, FriendStatus, Date>> WithRequests() const;
    FriendStatus StatusOf(std::int64_t other) const;

    // Whether the caller has ended a friendship with the other user, or has turned down or taken back a request. False
    // if the two are friends again, or if there is a new request between them.
    bool HasPartedFrom(std::int64_t other) const;
    // Whether the other user could send the caller a request now, and the caller could accept it.
    bool IsOpenTo(std::int64_t other) const;

    // Sends a request. If the other user has already sent one to the caller, the two become friends at once.
    void Request(std::int64_t other);
    void Accept(std::int64_t other);
    // Takes back the request that the caller has sent to the other user, or turns down the one that the other has sent.
    void Withdraw(std::int64_t other);
    void Release(std::int64_t other);
    // Only the caller sees who is a favorite. The friend is not told.
    void SetFavorite(std::int64_t other, bool isFavorite);

    // Sets the status of both users without any check. `status` is what the caller sees beside the other user. The
    // other user gets its counterpart: Pending if `status` is Sent, for example.
    void Set(std::int64_t other, FriendStatus status);

private:
    explicit Friends(Call& call) : _call(call) {}

    void LetResidentsAccept();
    bool HasRoomForFriend(std::int64_t userId) const;
    bool HasRoomForRequest(std::int64_t userId, FriendStatus direction) const;

    Call& _call;
};

} // namespace Server
