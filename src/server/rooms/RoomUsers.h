#pragma once

#include "shared/services/MatchingRecords.h"
#include "shared/streaminghub/MultiLiveRecords.h"

namespace Server {

class Call;

// Whether the caller's main deck is strong enough for a room with these settings.
bool HasEnoughPower(const Shared::Services::PrivateRoomInfo& info);

// Returns the caller as the other members of a room see them.
Shared::Objects::RoomUser DescribeCaller(Call& call);

} // namespace Server
