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

// Counts what players do, by the names of events.
class Analytics {
public:
    // Events and parameters that the service itself knows.
    static constexpr const char* TutorialCompleteEvent = "tutorial_complete";
    static constexpr const char* PurchaseEvent = "purchase";
    static constexpr const char* TransactionIdParameter = "transaction_id";
    static constexpr const char* CurrencyParameter = "currency";
    static constexpr const char* PriceParameter = "price";

    static Analytics& Get();
    virtual ~Analytics() = default;

    // Whether the service can be used on this device; the answer takes some frames.
    virtual Task<bool> StartAsync() = 0;
    virtual void LogEvent(std::string_view name, const std::vector<AnalyticsParameter>& parameters = {}) = 0;

    // The token by which the service reaches this device, some time after the start.
    Event<std::string> OnMessagingToken;
};

} // namespace Engine
