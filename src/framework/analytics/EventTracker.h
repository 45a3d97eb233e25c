#pragma once

#include <string_view>

namespace Engine {
struct StoreProduct;
}

// Reports the player's actions to two services, one for analytics and one for attribution. An event that is sent before
// a service is ready is lost. The attribution service is only used when ServiceSettings contains an app token for it.
class EventTracker {
public:
    static void Initialize();

    static void SendEvent(std::string_view eventName);
    // For events whose attribution token comes from a game table and not from ServiceSettings.
    static void SendEvent(std::string_view token, std::string_view eventName);
    // Reports a completed purchase. Null is ignored.
    static void SendRevenue(const std::shared_ptr<const StoreProduct>& product);

    // Does nothing, because this platform has no device token.
    static Task<> SendDeviceTokenToAttributionAsync() { return {}; }
};
