#pragma once

#include "engine/streams/Property.h"
#include "features/multi/connection/MultiLiveHubReceiver.h"
#include "framework/scene/ModuleBase.h"

#include <set>

struct ChartMaster;

// Knows who is in a room, and what the members choose and play. It learns this from the room's messages. The connection
// that receives them belongs to the derived class.
class RoomMembersModule : public ModuleBase {
public:
    using UserId = std::int64_t;
    using RoomUser = Shared::Objects::RoomUser;

    struct MemberPlay {
        Shared::Services::ScoreData Score;
        Shared::Objects::ClearRank ClearRank{};
        bool HasFinished = false;
    };

    Shared::StreamingHub::MultiLiveHubReceiver& Receiver() const { return *_receiver; }

    // All members, with the player first. Once the room is complete, members who leave stay in this list, so that the
    // others keep their place and colour.
    const std::vector<RoomUser>& Users() const { return _users; }
    // The places of members who have left since the room was complete. The others play on without them.
    std::vector<int> LeftPlaces() const;
    const RoomUser* GetUser(UserId userId) const;
    // -1 if the user is not in Users().
    int GetUserIndex(UserId userId) const;
    // The member who joined first, or null if there are no members.
    const RoomUser* Owner() const;
    bool IsRoomOwner() const;
    // Emits the number of members on subscribing, and after every change to a member, even if the number is still the
    // same.
    const Stream<int>& OnUserChanged() const { return _userCount; }

    // The following functions can still be used when the connection has ended.
    const std::map<UserId, MemberPlay>& PlayData() const { return _playData; }
    // The charts of each member, in the order of play.
    const std::map<UserId, std::vector<const ChartMaster*>>& Charts() const { return _charts; }
    // The songs in the order of play. Empty from the start of the choice of songs until all have chosen their charts.
    const std::vector<int>& SortedMusicIds() const { return _sortedMusicIds; }
    const OrderedMap<UserId, int>& AssistStatuses() const { return _assistStatuses; }

protected:
    enum class Phase { Joined, Choosing, Live, FinishLive };

    RoomMembersModule() = default;
    void OnWake() override;

    Phase CurrentPhase() const { return _phase; }
    // Forgets who left and what was chosen, so that the same members can play another live. The scores of the last live
    // are kept until the next choice of songs begins.
    void BeginAnew();
    void SetUsers(std::vector<RoomUser> users);

    const std::shared_ptr<Shared::StreamingHub::MultiLiveHubReceiver> _receiver =
        std::make_shared<Shared::StreamingHub::MultiLiveHubReceiver>();

private:
    void AddOrUpdateUser(const RoomUser& user);
    void RemoveUser(UserId userId);
    void SetAllPlaying(bool isPlaying);
    void CollectCharts(const std::vector<int>& sortedMusicIds);

    Phase _phase = Phase::Joined;
    std::vector<RoomUser> _users;
    std::set<UserId> _leavers;
    Property<int> _userCount;
    std::map<UserId, MemberPlay> _playData;
    std::map<UserId, std::vector<const ChartMaster*>> _charts;
    std::vector<int> _sortedMusicIds;
    Subscription _chartPicks;
    OrderedMap<UserId, int> _assistStatuses;
};

namespace RoomUserExtensions {
bool IsMe(const Shared::Objects::RoomUser& user);
// Returns the card with which the member takes part in the live. If the tables of this client do not have that card
// yet, returns a card of the player at this device instead.
std::shared_ptr<Shared::Objects::Card> CardInLive(const Shared::Objects::RoomUser& user);
} // namespace RoomUserExtensions
