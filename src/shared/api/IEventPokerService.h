#pragma once

#include "shared/api/Method.h"
#include "shared/services/EventRecords.h"

namespace Shared::Services {

// The player's hand in a poker event.
struct IEventPokerService {
    static constexpr Method<EventPokerFoldResponse(int eventId)> PokerFoldAsync{"IEventPokerService/PokerFoldAsync"};
};

using EventPokerServiceClient = IEventPokerService;

} // namespace Shared::Services
