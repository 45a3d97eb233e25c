#include "framework/analytics/EventTracker.h"

#include "core/Log.h"
#include "core/ServiceSettings.h"
#include "engine/services/Analytics.h"
#include "engine/services/EventAttribution.h"
#include "engine/services/PurchaseStore.h"

namespace {

bool isAttributionReady = false;
bool isAnalyticsReady = false;

std::string_view TokenOf(std::string_view eventName)
{
    const std::vector<AttributionEvent>& events = ServiceSettings::Instance().AttributionEvents;
    const auto event = std::ranges::find(events, eventName, &AttributionEvent::Name);
    return event == events.end() ? std::string_view() : event->Token;
}

void SendToAttribution(std::string_view token, const std::optional<AttributedRevenue>& revenue = {})
{
    if (isAttributionReady && !token.empty())
        EventAttribution::Get().TrackEvent(token, revenue);
}

void SendToAnalytics(std::string_view name, const std::vector<AnalyticsParameter>& parameters = {})
{
    if (isAnalyticsReady && !name.empty())
        Analytics::Get().LogEvent(name == "T3_TUTORIAL_COMPLETE" ? Analytics::TutorialCompleteEvent : name, parameters);
}

Task<> StartAnalyticsAsync()
{
    if (!co_await Analytics::Get().StartAsync()) {
        LOG_ERROR("The analytics service is not available on this device");
        co_return;
    }
    isAnalyticsReady = true;
    Analytics::Get().OnMessagingToken.Add(
        Owner::Program(), [](const std::string& token) { EventAttribution::Get().SetPushToken(token); });
}

} // namespace

void EventTracker::Initialize()
{
    const std::string& appToken = ServiceSettings::Instance().AttributionAppToken;
    EventAttribution::Get().Configure({
        .AppToken = appToken,
        .IsProduction = true,
        .IsLogSuppressed = true,
        .SendsInBackground = true,
        .BuffersEvents = true,
        .OpensDeferredLinks = false,
    });
    isAttributionReady = !appToken.empty();
    if (isAttributionReady)
        EventAttribution::Get().Start();
    StartAnalyticsAsync().Forget();
}

void EventTracker::SendEvent(std::string_view eventName)
{
    SendToAnalytics(eventName);
    SendToAttribution(TokenOf(eventName));
}

void EventTracker::SendEvent(std::string_view token, std::string_view eventName)
{
    SendToAttribution(token);
    SendToAnalytics(eventName);
}

void EventTracker::SendRevenue(const std::shared_ptr<const StoreProduct>& product)
{
    if (!product)
        return;
    SendToAttribution(TokenOf("PURCHASE"),
                      AttributedRevenue{product->Price, product->CurrencyCode, product->TransactionId});
    const std::vector<AnalyticsParameter> parameters{
        {Analytics::TransactionIdParameter, product->TransactionId},
        {Analytics::CurrencyParameter, product->CurrencyCode},
        {Analytics::PriceParameter, product->Price},
    };
    SendToAnalytics(Analytics::PurchaseEvent, parameters);
}
