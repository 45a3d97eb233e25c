#include "server/testing/ServiceTest.h"
#include "shared/api/ISupportService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using Shared::Objects::FAQ;
using Shared::Objects::Information;

class SupportServiceTest : public ServiceTest {
protected:
    static FAQ MostAsked(TestDevice& device)
    {
        return std::ranges::max(device.Call(ISupportService::GetSupportDataAsync).FAQs, {}, &FAQ::RecentAccessCount);
    }
};

TEST_F(SupportServiceTest, EachPlayerCountsOncePerDayAsAReaderOfAHelpQuestion)
{
    auto first = NewPlayer();
    auto second = NewPlayer();
    const SupportData data = first.Call(ISupportService::GetSupportDataAsync);
    ASSERT_FALSE(data.Topics.empty());
    EXPECT_TRUE(std::ranges::all_of(data.Topics, &Information::IsTopic));

    const FAQ question = MostAsked(first);
    ASSERT_GT(question.RecentAccessCount, 0);
    for (TestDevice* device : {&first, &first, &second})
        device->Call(ISupportService::CountFAQAccessAsync, question.Id);
    EXPECT_EQ(first.StatusOf(ISupportService::CountFAQAccessAsync, -5), TestDevice::Accepted);
    EXPECT_EQ(MostAsked(first).RecentAccessCount, question.RecentAccessCount + 2);
    Pass(TimeSpan::FromDays(30));
    EXPECT_EQ(MostAsked(first).RecentAccessCount, question.RecentAccessCount);
}

TEST_F(SupportServiceTest, APlayerCanReadTheHelpWithoutLoggingIn)
{
    auto stranger = NewDevice();
    const FAQ question = MostAsked(stranger);
    stranger.Call(ISupportService::CountFAQAccessAsync, question.Id);
    EXPECT_EQ(MostAsked(stranger).RecentAccessCount, question.RecentAccessCount);
}

} // namespace
} // namespace Server
