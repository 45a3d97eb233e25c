#include "server/testing/ServiceTest.h"
#include "shared/api/ISupportService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::Objects::Information;

using SupportServiceTest = ServiceTest;

TEST_F(SupportServiceTest, AQuestionCountsEachReaderOnceADayAndForAMonth)
{
    auto first = NewPlayer();
    auto second = NewPlayer();
    const SupportData data = first.Call(ISupportService::GetSupportDataAsync);
    ASSERT_FALSE(data.Topics.empty());
    EXPECT_TRUE(std::ranges::all_of(data.Topics, &Information::IsTopic));
    const auto count = [&] { return first.Call(ISupportService::GetSupportDataAsync).FAQs.at(0).RecentAccessCount; };

    for (TestDevice* device : {&first, &first, &second})
        device->Call(ISupportService::CountFAQAccessAsync, data.FAQs.at(0).Id);
    EXPECT_EQ(first.StatusOf(ISupportService::CountFAQAccessAsync, -5), TestDevice::Accepted);
    EXPECT_EQ(count(), 2);
    Pass(TimeSpan::FromDays(30));
    EXPECT_EQ(count(), 0);
}

TEST_F(SupportServiceTest, HelpsAlsoWhoCannotLogIn)
{
    auto stranger = NewDevice();
    const SupportData data = stranger.Call(ISupportService::GetSupportDataAsync);
    stranger.Call(ISupportService::CountFAQAccessAsync, data.FAQs.at(0).Id);
    EXPECT_EQ(NewPlayer().Call(ISupportService::GetSupportDataAsync).FAQs.at(0).RecentAccessCount, 0);
}

} // namespace
} // namespace Server
