#include "engine/widgets/Gauge.h"

#include "engine/canvas/Rect.h"
#include "engine/testing/WidgetTest.h"

#include <cmath>

namespace Engine {
namespace {

using GaugeTest = WidgetTest;

TEST_F(GaugeTest, TheBarGrowsFromADiscToTheWholeTrack)
{
    const auto gauge = Show(R"(<Node><Gauge style="gauge" size="420 20"/></Node>)")->Find<Gauge>();
    const auto bar = gauge->GetNode()->AtPath("bar");

    for (const auto [value, width] : {std::pair{0.001f, 20.4f}, {0.5f, 220.0f}, {7.0f, 420.0f}}) {
        gauge->SetValue(value);
        EXPECT_TRUE(bar->IsActive());
        EXPECT_NEAR(bar->GetRect()->Width(), width, 0.01f);
        EXPECT_NEAR(bar->GetRect()->WorldBounds().Left(), gauge->GetRect()->WorldBounds().Left(), 0.01f);
    }
    for (const float nothing : {0.0f, -1.0f, NAN}) {
        gauge->SetValue(nothing);
        EXPECT_FALSE(bar->IsActive());
    }
}

} // namespace
} // namespace Engine
