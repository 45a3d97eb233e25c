#include "features/events/EventTermFilters.h"

#include "framework/popup/testing/PopupTest.h"
#include "shared/helpers/DateTimeHelper.h"
#include "shared/testing/SampleWorld.h"

using namespace EventMasterExtensions;
using SampleWorld::Now;

namespace {

class EventTermFiltersTest : public PopupTest {
protected:
    EventTermFiltersTest() { DateTimeHelper::SetServerTime(Now); }

    const EventMaster _event{.StartDate = Now, .ReceptionCloseDate = Now.AddDays(1), .EndDate = Now.AddDays(2)};
    std::string _heard;
};

TEST_F(EventTermFiltersTest, AButtonThatEarnsPointsStopsWorkingWhenTheEventCloses)
{
    Event<> click;
    PointAggregateTermFilter(click, &_event, [this] { _heard += "refused "; }).Subscribe(Owner::Program(), [this] {
        _heard += "play ";
    });
    TermFilter(click, &_event).Subscribe(Owner::Program(), [this] { _heard += "look "; });

    click.Invoke();
    EXPECT_EQ(std::exchange(_heard, ""), "play look ");

    DateTimeHelper::SetServerTime(_event.ReceptionCloseDate.AddSeconds(1));
    click.Invoke();
    EXPECT_EQ(_heard, "refused look ");
    Settle();
    EXPECT_TRUE(Shows("活動已結束。"));
}

TEST_F(EventTermFiltersTest, AnActionAfterTheEndOfItsEventOnlyShowsAMessage)
{
    const Subject<int> values;
    TermFilter(values, &_event, {}, "Too late").Subscribe(Owner::Program(), [this] { _heard += "guarded "; });
    TermFilter(values, nullptr).Subscribe(Owner::Program(), [this](int value) { _heard += std::to_string(value); });

    DateTimeHelper::SetServerTime(_event.EndDate.AddSeconds(1));
    values.Emit(7);
    EXPECT_EQ(_heard, "7");
    Settle();
    EXPECT_TRUE(Shows("Too late"));
}

} // namespace
