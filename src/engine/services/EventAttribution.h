#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

struct AttributionSettings {
    std::string AppToken;
    bool IsProduction = true;
    bool IsLogSuppressed = false;
    bool SendsInBackground = false;
    bool BuffersEvents = false;
    bool OpensDeferredLinks = true;
};

struct AttributedRevenue {
    double Amount = 0;
    std::string Currency;
    std::string TransactionId;
};

enum class TrackingAuthorization { NotDetermined = 0, Restricted = 1, Denied = 2, Authorized = 3 };

// Reports events to a service that finds out which advertisement has brought the player. The service knows each kind of
// event by a token that it has issued.
class EventAttribution {
public:
    static EventAttribution& Get();
    virtual ~EventAttribution() = default;

    virtual void Configure(const AttributionSettings& settings) = 0;
    virtual void Start() = 0;
    virtual void TrackEvent(std::string_view token, const std::optional<AttributedRevenue>& revenue = {}) = 0;
    // Adds a parameter to everything that is sent from now on.
    virtual void SetSessionParameter(std::string_view name, std::string_view value) = 0;
    virtual void SetPushToken(std::string_view token) = 0;
    virtual TrackingAuthorization Authorization() = 0;
};

} // namespace Engine
