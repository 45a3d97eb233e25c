#include "debug/gallery/testing/GalleryTest.h"

using MotionPagesTest = GalleryTest;

TEST_F(MotionPagesTest, ARestartedAnimationEndsAtItsUsualPlace)
{
    OpenPage("Motion");
    StepSeconds(2);
    const auto places = [] {
        return std::vector{CenterOf(Named("Shake")), CenterOf(Named("Jump")), CenterOf(Named("headline"))};
    };
    const auto resting = places();
    Press("again");
    StepSeconds(0.25f);
    EXPECT_NE(places(), resting);
    Press("again");
    StepSeconds(2);
    EXPECT_EQ(places(), resting);
}

TEST_F(MotionPagesTest, BothListsCanBeDragged)
{
    OpenPage("LoopList");
    Drag(CenterOf(Named("round")), {380, 0});
    Drag(CenterOf(Named("upright")), {0, 140});
    StepSeconds(0.5f);
    EXPECT_TRUE(Labelled("round: 6, upright: 3"));
}
