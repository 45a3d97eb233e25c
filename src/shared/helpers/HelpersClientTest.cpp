#include "engine/math/Color.h"
#include "engine/testing/EngineTest.h"
#include "shared/helpers/StringExtensions.h"
#include "shared/helpers/UnixTime.h"

namespace Orvel {
namespace {

using UnixTimeTest = EngineTest;

TEST_F(UnixTimeTest, TheClockContinuesFromTheSetTime)
{
    EXPECT_EQ(UnixTime::Now(), StartDate().UnixSeconds());
    UnixTime::SetNow(1000);
    StepSeconds(10.5f);
    EXPECT_EQ(UnixTime::Now(), 1010);
}

TEST(StringExtensions, SetColorLimitsAndRoundsItsValues)
{
    EXPECT_EQ(Extensions::SetColor("hot", {2, 0.25f, -1, 1}), "<color=#FF4000FF>hot</color>");
}

} // namespace
} // namespace Orvel
