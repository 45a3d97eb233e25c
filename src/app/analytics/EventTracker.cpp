#include "app/analytics/EventTracker.h"

#include "core/Log.h"
#include "engine/services/Analytics.h"
#include "engine/services/EventAttribution.h"
#include "engine/services/PurchaseStore.h"

namespace {

constexpr std::string_view AttributionAppToken;
constexpr bool IsAttributionReady = !AttributionAppToken.empty();

constexpr std::pair<std::string_view, std::string_view> EventTokens[]{
    {"T1_DOWNLOAD", "k3v8qa"},
    {"T2_REGISTER", "p7m2xd"},
    {"T3_TUTORIAL_COMPLETE", "w9c4hn"},
    {"LOGIN_BONUS", "b5r1te"},
    {"GACHA_1", "g2y6lu"},
    {"GACHA_10", "z8f3oj"},
    {"RARE4_GET_03", "n4d7si"},
    {"RARE4_GET_05", "e6k9wb"},
    {"RARE4_GET_10", "u1h5cr"},
    {"PURCHASE", "m0t8vy"},
    {"REGIST_SUBSCRIPTION", "x7a2gp"},
};

bool isAnalyticsReady = false;

std::string_view TokenOf(std::string_view eventName)
{
    const auto entry = std::ranges::find(EventTokens, eventName, [](const auto& pair) { return pair.first; });
    return entry == std::end(EventTokens) ? std::string_view() : entry->second;
}

void SendToAttribution(std::string_view token, const std::optional<AttributedRevenue>& revenue = {})
{
    if (IsAttributionReady && !token.empty())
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
    EventAttribution::Get().Configure({
        .AppToken = std::string(AttributionAppToken),
        .IsProduction = true,
        .IsLogSuppressed = true,
        .SendsInBackground = true,
        .BuffersEvents = true,
        .OpensDeferredLinks = false,
    });
    if (IsAttributionReady)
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
