#include "server/testing/ServiceTest.h"
#include "shared/api/IPurchaseService.h"

namespace Server {
namespace {

using namespace Shared::Services;
using PurchaseServiceTest = ServiceTest;

TEST_F(PurchaseServiceTest, TheAgeRisesOnTheBirthday)
{
    const std::pair<Date, int> cases[] = {
        {Date(2009, 4, 1), 16}, {Date(2009, 4, 2), 15}, {Date(2025, 4, 1), 0}, {Date(1903, 1, 1), 122}};
    for (const auto& [birth, age] : cases)
        EXPECT_EQ(NewPlayer().Call(IPurchaseService::SendDateOfBirthAsync, birth).Age, age) << birth;
}

TEST_F(PurchaseServiceTest, TakesOnePossibleDateOfBirth)
{
    TestDevice player = NewPlayer();
    const std::pair<Date, ApiStatusCode> tries[] = {{Date(2025, 4, 2), ApiStatusCode::TermsNotValid},
                                                    {Date(), ApiStatusCode::TermsNotValid},
                                                    {Date(2012, 1, 2), TestDevice::Accepted},
                                                    {Date(2000, 1, 2), ApiStatusCode::LimitExceed}};
    for (const auto& [birth, status] : tries)
        EXPECT_EQ(player.StatusOf(IPurchaseService::SendDateOfBirthAsync, birth), status) << birth;
}

} // namespace
} // namespace Server
