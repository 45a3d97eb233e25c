#include "features/music/widgets/DifficultyLabel.h"

#include "engine/testing/WidgetTest.h"

namespace {

using DifficultyLabelTest = WidgetTest;

// To some eyes the colours of Easy and Expert are the same.
TEST_F(DifficultyLabelTest, TheDifficultiesOfAMedleyCanBeRead)
{
    using enum ChartDifficulty;
    Show("<Node><DifficultyMedleyLabel/></Node>")->Find<DifficultyMedleyLabel>()->SetData({Easy, Normal, Hard, Expert});
    EXPECT_TRUE(Shows("EZ") && Shows("NM") && Shows("HD") && Shows("EX"));
}

} // namespace
