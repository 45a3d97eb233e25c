#pragma once

#include <string_view>

namespace Engine {
struct StoreProduct;
}

// Reports the player's actions to two services. One is for statistics. The other one, for attribution, finds out which
// advertisement has brought a player to the game. It is only used when ServiceSettings contains an app token for it.
// Events that are sent before a service is ready are lost.
class EventTracker {
public:
    static void Initialize();

    static void SendEvent(std::string_view eventName);
    // Sends an event that comes from a game table. `token` identifies the event at the attribution service. For all
    // other events, the token comes from ServiceSettings.
    static void SendEvent(std::string_view token, std::string_view eventName);
    // Reports a completed purchase. Null is ignored.
    static void SendRevenue(const std::shared_ptr<const StoreProduct>& product);

    // Does nothing, because Initialize() already makes sure that the attribution service gets the token.
    static Task<> SendDeviceTokenToAttributionAsync() { return {}; }
};
