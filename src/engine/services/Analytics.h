#pragma once

#include "engine/streams/Event.h"
#include "engine/tasks/Task.h"

#include <string>
#include <variant>
#include <vector>

namespace Engine {

struct AnalyticsParameter {
    std::string Name;
    std::variant<std::string, double> Value;
};

// Reports to an analytics service what players do. Each report is an event with a name.
class Analytics {
public:
    // Names of events and parameters that have a fixed meaning for the service.
    static constexpr const char* TutorialCompleteEvent = "tutorial_complete";
    static constexpr const char* PurchaseEvent = "purchase";
    static constexpr const char* TransactionIdParameter = "transaction_id";
    static constexpr const char* CurrencyParameter = "currency";
    static constexpr const char* PriceParameter = "price";

    static Analytics& Get();
    virtual ~Analytics() = default;

    // Starts the service. The result comes after some frames, and tells whether the service can be used on this device.
    virtual Task<bool> StartAsync() = 0;
    virtual void LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters = {}) = 0;

    // Raised some time after the start, with the token by which the service can send messages to this device.
    Event<std::string> OnMessagingToken;
};

} // namespace Engine
