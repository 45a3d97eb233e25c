#include "features/music/widgets/DifficultyLabel.h"

#include "engine/testing/WidgetTest.h"

namespace {

using DifficultyLabelTest = WidgetTest;

// Some players cannot tell the colours of Easy and Expert apart.
TEST_F(DifficultyLabelTest, AMedleyLabelShowsDifficultiesAsTextNotOnlyAsColours)
{
    using enum ChartDifficulty;
    Show("<Node><DifficultyMedleyLabel/></Node>")->Find<DifficultyMedleyLabel>()->SetData({Easy, Normal, Hard, Expert});
    EXPECT_TRUE(Shows("EZ") && Shows("NM") && Shows("HD") && Shows("EX"));
}

} // namespace
