#pragma once

#include <string_view>

namespace Engine {
struct StoreProduct;
}

// Tells the analytics service and the attribution service what players do. What is sent before a service is ready is
// lost, and the attribution service is made ready only when the settings name an account there.
class EventTracker {
public:
    static void Initialize();

    static void SendEvent(std::string_view eventName);
    // For events whose attribution token comes from a table.
    static void SendEvent(std::string_view token, std::string_view eventName);
    // Of a completed purchase; null sends nothing.
    static void SendRevenue(const std::shared_ptr<const StoreProduct>& product);

    // This platform has no such token to hand over.
    static Task<> SendDeviceTokenToAttributionAsync() { return {}; }
};
