#pragma once

#include "shared/services/MatchingRecords.h"
#include "shared/streaminghub/MultiLiveRecords.h"

namespace Server {

class Call;

// Whether the caller's main deck is strong enough for such a room.
bool HasEnoughPower(const Shared::Services::PrivateRoomInfo& info);

// The caller, as the members of a room see one another.
Shared::Objects::RoomUser DescribeCaller(Call& call);

} // namespace Server
