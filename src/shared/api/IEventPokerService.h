#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// Lets the player give up the hand in a poker event, and get a new one.
struct IEventPokerService {
    static constexpr Method<EventPokerFoldResponse(int eventId)> PokerFoldAsync{"IEventPokerService/PokerFoldAsync"};
};

using EventPokerServiceClient = IEventPokerService;

} // namespace Shared::Services
