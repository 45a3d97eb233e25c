#include "framework/analytics/EventTracker.h"

#include "core/ServiceSettings.h"
#include "engine/services/PurchaseStore.h"
#include "engine/services/standins/SilentStandIns.h"
#include "engine/testing/EngineTest.h"

using EventTrackerTest = EngineTest;

TEST_F(EventTrackerTest, EventsAreSentOnlyWhenTheServiceIsReady)
{
    EventTracker::Initialize();
    AnalyticsStandIn::Instance().TakeRequests();
    EventTracker::SendEvent("T1_DOWNLOAD");
    StepSeconds(1);
    EventTracker::SendEvent("T3_TUTORIAL_COMPLETE");
    EventTracker::SendEvent("token", "");
    EventTracker::SendRevenue(nullptr);
    EventTracker::SendRevenue(
        std::make_shared<StoreProduct>(StoreProduct{.Price = 30, .CurrencyCode = "TWD", .TransactionId = "t1"}));

    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(),
                testing::ElementsAre("LogEvent tutorial_complete",
                                     "LogEvent purchase transaction_id=t1 currency=TWD price=30"));
}

TEST_F(EventTrackerTest, AttributionGetsEventsOnlyIfItsAppTokenIsSet)
{
    const auto requestsWith = [](std::string appToken) {
        ServiceSettings::Instance().AttributionAppToken = std::move(appToken);
        EventTracker::Initialize();
        EventTracker::SendEvent("GACHA_10");
        EventTracker::SendEvent("WITHOUT_A_TOKEN");
        return EventAttributionStandIn::Instance().TakeRequests();
    };
    EXPECT_THAT(requestsWith(""), testing::ElementsAre("Configure"));
    EXPECT_THAT(requestsWith("account"), testing::ElementsAre("Configure", "Start", "TrackEvent z8f3oj"));
}

TEST_F(EventTrackerTest, NoEventsAreSentIfTheServiceIsUnavailable)
{
    AnalyticsStandIn::Instance().IsAvailable = false;
    EventTracker::Initialize();
    StepSeconds(1);
    ExpectError("not available");
    AnalyticsStandIn::Instance().TakeRequests();
    EventTracker::SendEvent("GACHA_1");
    EXPECT_THAT(AnalyticsStandIn::Instance().Requests(), testing::IsEmpty());
}
